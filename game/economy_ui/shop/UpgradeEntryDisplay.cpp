#include "game/economy_ui/shop/UpgradeEntryDisplay.h"

#include "engine/ui/Canvas.h"
#include "framework/core/scene/TweenShortcuts.h"
#include "framework/data/currency/Currency.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/sound/SoundModel.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void UpgradeEntryDisplay::Describe(TypeBuilder<UpgradeEntryDisplay>& type)
{
    using Self = UpgradeEntryDisplay;
    type.Base<ListCell>()
        .Field("image", &Self::_image)
        .Field("name", &Self::_name)
        .Field("currentValue", &Self::_currentLevelValue)
        .Field("nextValue", &Self::_nextLevelValue)
        .Field("button", &Self::_purchaseButton)
        .Field("graphic", &Self::_purchaseGraphic)
        .Field("affordable", &Self::_affordable)
        .Field("unaffordable", &Self::_unaffordable)
        .Field("price", &Self::_priceDisplay)
        .Field("whileUpgradable", &Self::_whileUpgradable)
        .Field("whenMaxedOut", &Self::_whenMaxedOut);
}

ShopUpgradeDefinition& UpgradeEntryDisplay::Definition() const
{
    return *Economy->GetShopUpgradeDefinition(Data->UpgType);
}

std::string UpgradeEntryDisplay::ValueAt(int level) const
{
    return Definition().ValueFormatter.FormatValue(
        level > 0 ? Economy->GetShopUpgradeValueAtLevel(Data->UpgType, level) : 0.f);
}

void UpgradeEntryDisplay::RefreshCellView()
{
    if (!Data)
        return;
    _image->SetSprite(GameMode::Current()->GameModeSkin()->GetUpgradeIconByType(Data->UpgType));
    _name->SetText(Definition().NameTerm.GetTranslation());
    _currentLevelValue->SetText(ValueAt(CurrentLevel()));

    const bool isMaxedOut = IsMaxedOut();
    for (const Ref<SceneObject>& object : _whileUpgradable)
        object->SetActive(!isMaxedOut);
    for (const Ref<SceneObject>& object : _whenMaxedOut)
        object->SetActive(isMaxedOut);
    if (isMaxedOut)
        return;
    _nextLevelValue->SetText(ValueAt(CurrentLevel() + 1));
    UpdatePurchasableState();
}

void UpgradeEntryDisplay::UpdatePurchasableState()
{
    const CurrencyAmount price = Economy->GetShopUpgradePrice(Data->UpgType, CurrentLevel() + 1);
    _priceDisplay->SetCurrency(price);
    _purchaseGraphic->SetSprite(Currency::Instance()->HasEnoughCurrency(price) ? _affordable : _unaffordable);
}

void UpgradeEntryDisplay::OnEnable()
{
    if (Ref<Currency> wallet = Currency::Instance())
        wallet->SignalOnCurrencyChange.Add({this, &UpgradeEntryDisplay::OnCurrencyChanged});
    _purchaseButton->OnClick.Add({this, &UpgradeEntryDisplay::OnPurchaseClicked});
}

void UpgradeEntryDisplay::OnDisable()
{
    if (Ref<Currency> wallet = Currency::Instance())
        wallet->SignalOnCurrencyChange.Remove({this, &UpgradeEntryDisplay::OnCurrencyChanged});
    if (_purchaseButton)
        _purchaseButton->OnClick.Remove({this, &UpgradeEntryDisplay::OnPurchaseClicked});
}

void UpgradeEntryDisplay::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (Data && currency == GameMode->PrimaryCurrency() && !IsMaxedOut())
        UpdatePurchasableState();
}

void UpgradeEntryDisplay::OnPurchaseClicked()
{
    if (!Data || IsMaxedOut())
        return;
    const int level = CurrentLevel() + 1;
    if (Economy->PurchaseShopUpgrade(Data->UpgType) != PurchaseUpgradeResult::Success)
    {
        HintMessagesManager::Refuse(_purchaseButton->Owner(), HintMessagesManager::InsufficientFundsTerm());
        return;
    }
    SoundModel::Play(&SoundModel::CashRegister);
    Tween::CompleteOf(&_image->Owner());
    BlendablePunchScale(_image->Owner(), glm::vec3(0.25f), 0.3f);
    EventAggregator& events = *MergerGame::EventAggregator();
    events.Trigger(EventShopUpgradePurchase(Data->UpgType, level, 0, 0));
    events.Trigger(EventRefreshUpgrades());
}

} // namespace game
