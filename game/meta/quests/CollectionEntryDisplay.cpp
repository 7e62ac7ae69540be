#include "game/meta/quests/CollectionEntryDisplay.h"

#include "engine/ui/Localize.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr const char* UndiscoveredName = "????";

} // namespace

void CollectionUnitEntryDisplay::Describe(TypeBuilder<CollectionUnitEntryDisplay>& type)
{
    using Self = CollectionUnitEntryDisplay;
    type.Base<ListCell>()
        .Field("level", &Self::_itemLevel)
        .Field("levelTag", &Self::_levelTag)
        .Field("name", &Self::_itemName)
        .Field("unit", &Self::_unitSprite)
        .Field("discovered", &Self::_toggleState);
}

void CollectionUnitEntryDisplay::RefreshCellView()
{
    if (!Data)
        return;
    const AGameModeSkin& theme = *GameMode->GameModeSkin();
    const AUnitSkinDefinition& unit = *theme.GetUnitSkinByLevel(Data->Level);
    const bool isDiscovered = Economy->CurrentLastUnitLevelDiscovered() >= Data->Level;
    _itemLevel->SetText(std::to_string(Data->Level));
    _levelTag->SetSprite(GameModeSkinIDs::LevelTagOf(Data->Level));
    _itemName->SetText(isDiscovered ? Localization::Translate(unit.DisplayName) : UndiscoveredName);
    _toggleState->SetState(isDiscovered);
    _unitSprite->SetSprite(unit.SpriteFront());
    theme.ApplyUnitCenterPivotOffset(*_unitSprite);
}

void CollectionEntryDisplay::Describe(TypeBuilder<CollectionEntryDisplay>& type)
{
    type.Base<ListCell>().Field("entries", &CollectionEntryDisplay::_entryDisplays);
}

void CollectionEntryDisplay::SetEntries(int row)
{
    const Ref<GameMode> mode = GameMode::Current();
    for (int i = 0; i < EntryCount(); ++i)
    {
        const int level = row * EntryCount() + i + 1;
        const bool exists = level <= mode->Definition()->GetMaxUnitLevel();
        CollectionUnitEntryDisplay& tile = *_entryDisplays[size_t(i)];
        tile.Owner().SetActive(exists);
        if (exists)
            tile.LinkData(*Make<CollectionUnitEntryData>(*mode, level));
    }
}

} // namespace game
