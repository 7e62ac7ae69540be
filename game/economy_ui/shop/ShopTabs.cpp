#include "game/economy_ui/shop/ShopTabs.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{

void AShopTab::SetGameMode(game::GameMode& mode)
{
    GameMode = &mode;
    _entryCount = GetEntryCount();
    _template = GetTemplate();
    _entryHeight = _template->Size().y;
}

int ShopTabUnits::GetEntryCount() const
{
    return GameMode->Definition()->GetMaxUnitLevel();
}

Ref<SceneObject> ShopTabUnits::GetTemplate() const
{
    return GameMode->GameModeSkin()->ShopUnitEntryTemplate;
}

Ref<AScrollerEntryData> ShopTabUnits::GetData(int index) const
{
    return Make<ShopUnitEntryData>(*GameMode, index + 1);
}

int ShopTabUpgrades::GetEntryCount() const
{
    return int(GameMode->Economy().GetDefinedShopUpgrades().size());
}

Ref<SceneObject> ShopTabUpgrades::GetTemplate() const
{
    return GameMode->GameModeSkin()->UpgradesEntryTemplate;
}

Ref<AScrollerEntryData> ShopTabUpgrades::GetData(int index) const
{
    return Make<UpgradeEntryData>(*GameMode,
                                  GameMode->Economy().GetDefinedShopUpgrades().at(size_t(index))->Type);
}

} // namespace game
