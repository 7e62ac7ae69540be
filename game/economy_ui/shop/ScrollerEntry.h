#pragma once

#include "engine/ui/RecyclingList.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"

// Rows of long lists and what they show.
namespace game
{

class AScrollerEntryData : public Tracked
{
public:
    explicit AScrollerEntryData(game::GameMode& mode) : GameMode(&mode) {}
    const Ref<game::GameMode> GameMode;
};

class ShopUnitEntryData : public AScrollerEntryData
{
public:
    ShopUnitEntryData(game::GameMode& mode, int level) : AScrollerEntryData(mode), Level(level) {}
    const int Level;
};

class UpgradeEntryData : public AScrollerEntryData
{
public:
    UpgradeEntryData(game::GameMode& mode, UpgradeType type) : AScrollerEntryData(mode), UpgType(type) {}
    const UpgradeType UpgType;
};

class IShopEntryDisplay
{
public:
    virtual ~IShopEntryDisplay() = default;
    virtual void LinkData(AScrollerEntryData& data) = 0;
};

// A row that shows data of class T. Override `RefreshCellView` to fill it.
template <class T>
class AScrollerEntryDisplay : public ListCell, public IShopEntryDisplay
{
public:
    static void Describe(TypeBuilder<AScrollerEntryDisplay>& type) { type.template Base<ListCell>(); }

    Ref<game::GameMode> GameMode;
    Ref<game::Economy> Economy; // of that mode
    Ref<T> Data;

    void LinkData(AScrollerEntryData& data) override
    {
        GameMode = data.GameMode;
        Economy = &GameMode->Economy();
        if (T* typed = dynamic_cast<T*>(&data))
        {
            Data = typed;
            OnDataLinked();
        }
        RefreshCellView();
    }

protected:
    virtual void OnDataLinked() {}
};

} // namespace game
