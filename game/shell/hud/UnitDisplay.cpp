#include "game/shell/hud/UnitDisplay.h"

#include "engine/core/Assets.h"
#include "game/board/slots/BoardRules.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/economy/Economy.h"
#include "game/shell/events/UnitEvents.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/skins/AGameModeSkin.h"
#include "game/track/skins/units/AUnitSkinDefinition.h"

namespace game
{

void AUnitDisplay::Describe(TypeBuilder<AUnitDisplay>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("image", &AUnitDisplay::_unitImage)
        .Field("level", &AUnitDisplay::_levelNumber)
        .Field("levelTag", &AUnitDisplay::_levelTag)
        .Field("levelPrefix", &AUnitDisplay::_levelPrefix);
}

void OffsetUnitDisplay::Describe(TypeBuilder<OffsetUnitDisplay>& type)
{
    type.Base<AUnitDisplay>().Field("offset", &OffsetUnitDisplay::_levelOffset);
}

void AUnitDisplay::OnGameModeLinked()
{
    MergerGame::EventAggregator()->Register<EventNewUnitLevelDiscovered>({this, &AUnitDisplay::Refresh});
    Refresh();
}

void AUnitDisplay::OnGameModeWillUnlink()
{
    if (Ref<EventAggregator> events = MergerGame::EventAggregator())
        events->Unregister<EventNewUnitLevelDiscovered>({this, &AUnitDisplay::Refresh});
}

void AUnitDisplay::DisplayUnit(int level)
{
    _unitImage->SetSprite(GameMode->GameModeSkin()->GetUnitSkinByLevel(level)->SpriteFront());
    _levelNumber->SetText(_levelPrefix + std::to_string(level));
    if (_levelTag)
        _levelTag->SetSprite(Assets::Load<Sprite>(BoardRules::LevelTagOf(level)));
}

void LastDiscoveredUnitDisplay::Refresh()
{
    DisplayUnit(GameMode->Economy().CurrentLastUnitLevelDiscovered());
}

void OffsetUnitDisplay::Refresh()
{
    const int level = GameMode->Economy().CurrentLastUnitLevelDiscovered() + _levelOffset;
    if (level <= GameMode->Definition()->GetMaxUnitLevel())
        DisplayUnit(level);
}

} // namespace game
