#pragma once

#include "game/economy_ui/shop/ScrollerEntry.h"

namespace game
{

enum class ShopItemType
{
    Units = 0,
    Upgrades = 1
};

// One of the shop's lists for one game mode.
class AShopTab : public Tracked
{
public:
    void SetGameMode(game::GameMode& mode);

    SceneObject& Template() const { return *_template; }
    int EntryCount() const { return _entryCount; }
    float EntryHeight() const { return _entryHeight; }

    virtual ShopItemType Type() const = 0;
    virtual Ref<AScrollerEntryData> GetData(int index) const = 0;

protected:
    virtual int GetEntryCount() const = 0;
    virtual Ref<SceneObject> GetTemplate() const = 0;

    Ref<game::GameMode> GameMode;

private:
    Ref<SceneObject> _template;
    int _entryCount = 0;
    float _entryHeight = 0;
};

class ShopTabUnits : public AShopTab
{
public:
    ShopItemType Type() const override { return ShopItemType::Units; }
    Ref<AScrollerEntryData> GetData(int index) const override;

protected:
    int GetEntryCount() const override;
    Ref<SceneObject> GetTemplate() const override;
};

class ShopTabUpgrades : public AShopTab
{
public:
    ShopItemType Type() const override { return ShopItemType::Upgrades; }
    Ref<AScrollerEntryData> GetData(int index) const override;

protected:
    int GetEntryCount() const override;
    Ref<SceneObject> GetTemplate() const override;
};

} // namespace game
