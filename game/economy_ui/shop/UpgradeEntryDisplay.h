#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/shop/ScrollerEntry.h"

namespace game
{

// A lasting improvement: what it does now, what the next level does, and its price.
class UpgradeEntryDisplay : public AScrollerEntryDisplay<UpgradeEntryData>
{
public:
    static void Describe(TypeBuilder<UpgradeEntryDisplay>& type);

    void RefreshCellView() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    ShopUpgradeDefinition& Definition() const;
    int CurrentLevel() const { return Economy->GetShopUpgradeCurrentLevel(Data->UpgType); }
    bool IsMaxedOut() const { return CurrentLevel() >= Definition().GetMaxLevel(); }
    std::string ValueAt(int level) const;

    void UpdatePurchasableState();
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void OnPurchaseClicked();

    Ref<Image> _image;
    Ref<AText> _name, _currentLevelValue, _nextLevelValue;
    Ref<Button> _purchaseButton;
    Ref<Image> _purchaseGraphic;
    Ref<Sprite> _affordable, _unaffordable; // looks of the button
    Ref<CurrencyDisplay> _priceDisplay;
    std::vector<Ref<SceneObject>> _whileUpgradable, _whenMaxedOut;
};

} // namespace game
