#include "game/shell/hud/UnitDisplay.h"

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
    return Localization::Substitute(Localization::Translate("level_short"),
                                    [level](const std::string&) { return std::to_string(level); });
}

void UnitDisplay::Describe(TypeBuilder<UnitDisplay>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Implements<ILocalizationParameters>()
        .Field("image", &UnitDisplay::UnitImage)
        .Field("level", &UnitDisplay::LevelNumber)
        .Field("levelTag", &UnitDisplay::LevelTag)
        .Field("levelPrefix", &UnitDisplay::LevelPrefix);
}

void UnitDisplay::DisplayUnit(int level)
{
    game::GameMode& mode = GameMode ? *GameMode : *game::GameMode::Current();
    const Ref<AUnitSkinDefinition> skin = mode.GameModeSkin()->GetUnitSkinByLevel(level);
    _unitName = skin->DisplayName;
    UnitImage->SetSprite(skin->SpriteFront());
    LevelNumber->SetText(LevelPrefix + std::to_string(level));
    if (LevelTag)
        LevelTag->SetSprite(GameModeSkinIDs::LevelTagOf(level));
}

std::optional<std::string> UnitDisplay::GetParameterValue(const std::string& name)
{
    return name == "PARAM1" ? std::optional(_unitName) : std::nullopt;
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
        .Field("ahead", &LastUnitLayout::_shownBeforeLastUnit)
        .Field("allFound", &LastUnitLayout::_shownAtLastUnit);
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
    for (const Ref<SceneObject>& object : _shownBeforeLastUnit)
        object->SetActive(!isLast);
    for (const Ref<SceneObject>& object : _shownAtLastUnit)
        object->SetActive(isLast);
}

void OffsetUnitDisplay::Describe(TypeBuilder<OffsetUnitDisplay>& type)
{
    type.Base<LastDiscoveredUnitDisplay>().Field("offset", &OffsetUnitDisplay::LevelOffset);
}

void OffsetUnitDisplay::Refresh()
{
    // Never goes beyond the last unit, even if the mode begins there.
    const int level = GameMode->Economy().CurrentLastUnitLevelDiscovered() + LevelOffset;
    DisplayUnit(std::min(level, GameMode->Definition()->GetMaxUnitLevel()));
}

} // namespace game
