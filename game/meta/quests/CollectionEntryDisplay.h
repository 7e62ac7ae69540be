#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/economy_ui/shop/ScrollerEntry.h"

namespace game
{

class CollectionUnitEntryData : public AScrollerEntryData
{
public:
    CollectionUnitEntryData(game::GameMode& mode, int level) : AScrollerEntryData(mode), Level(level) {}
    const int Level;
};

// Shows one unit of the collection; its name is hidden until it is discovered.
class CollectionUnitEntryDisplay : public AScrollerEntryDisplay<CollectionUnitEntryData>
{
public:
    static void Describe(TypeBuilder<CollectionUnitEntryDisplay>& type);
    void RefreshCellView() override;

private:
    Ref<AText> _itemLevel, _itemName;
    Ref<Image> _levelTag, _unitSprite;
    Ref<AToggleableBehaviour> _toggleState; // on: discovered
};

// A row of units.
class CollectionEntryDisplay : public ListCell
{
public:
    static void Describe(TypeBuilder<CollectionEntryDisplay>& type);

    int EntryCount() const { return int(_entryDisplays.size()); }
    void SetEntries(int row);

private:
    std::vector<Ref<CollectionUnitEntryDisplay>> _entryDisplays;
};

} // namespace game
