#include "game/shell/hud/UnitDisplay.h"

#include "engine/ui/Localise.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

std::string UnitLevelText(int level)
{
    return Localisation::Substitute(Localisation::Translate("level_short"),
                                    [level](const std::string&) { return std::to_string(level); });
}

void UnitDisplay::Describe(TypeBuilder<UnitDisplay>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("image", &UnitDisplay::UnitImage)
        .Field("level", &UnitDisplay::LevelNumber)
        .Field("levelTag", &UnitDisplay::LevelTag)
        .Field("levelPrefix", &UnitDisplay::LevelPrefix);
}

void UnitDisplay::DisplayUnit(int level)
{
    game::GameMode& mode = GameMode ? *GameMode : *game::GameMode::Current();
    UnitImage->SetSprite(mode.GameModeSkin()->GetUnitSkinByLevel(level)->SpriteFront());
    LevelNumber->SetText(LevelPrefix + std::to_string(level));
    if (LevelTag)
        LevelTag->SetSprite(GameModeSkinIDs::LevelTagOf(level));
}

void LastDiscoveredUnitDisplay::OnGameModeLinked()
{
    ListenInMode(MergerGame::Events<EventNewUnitLevelDiscovered>(), &LastDiscoveredUnitDisplay::Refresh);
    Refresh();
}

void LastDiscoveredUnitDisplay::Refresh()
{
    DisplayUnit(GameMode->Economy().CurrentLastUnitLevelDiscovered());
}

void LastUnitLayout::Describe(TypeBuilder<LastUnitLayout>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("next", &LastUnitLayout::_next)
        .Field("best", &LastUnitLayout::_best);
}

void LastUnitLayout::OnGameModeLinked()
{
    ListenInMode(MergerGame::Events<EventNewUnitLevelDiscovered>(), &LastUnitLayout::Refresh);
    Refresh();
}

void LastUnitLayout::Refresh()
{
    const bool isLast =
        GameMode->Economy().CurrentLastUnitLevelDiscovered() >= GameMode->Definition()->GetMaxUnitLevel();
    const glm::vec3 place = _best->AnchoredPosition();
    if (!_bestBeside)
        _bestBeside = place.x;
    _best->SetAnchoredPosition({isLast ? 0.f : *_bestBeside, place.y, place.z});
    _next->SetActive(!isLast);
}

void OffsetUnitDisplay::Describe(TypeBuilder<OffsetUnitDisplay>& type)
{
    type.Base<LastDiscoveredUnitDisplay>().Field("offset", &OffsetUnitDisplay::LevelOffset);
}

void OffsetUnitDisplay::Refresh()
{
    // Beyond the last one it stays at that, also when the mode begins there.
    const int level = GameMode->Economy().CurrentLastUnitLevelDiscovered() + LevelOffset;
    DisplayUnit(std::min(level, GameMode->Definition()->GetMaxUnitLevel()));
}

} // namespace game
