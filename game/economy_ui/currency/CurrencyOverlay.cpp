#include "game/economy_ui/currency/CurrencyOverlay.h"

#include "engine/base/EnumNames.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Layout.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

constexpr float DelayBetweenIcons = 0.5f; // seconds

}

void CurrencyOverlay::Describe(TypeBuilder<CurrencyOverlay>& type)
{
    type.Base<Component>()
        .Implements<ICurrencyOverlay>()
        .Field("item", &CurrencyOverlay::_currencyItemTemplate)
        .Field("flyIn", &CurrencyOverlay::_currencyFlyInTemplate)
        .Field("itemParent", &CurrencyOverlay::_itemParentTransform)
        .Field("flyInsParent", &CurrencyOverlay::_flyInsParentTransform);
}

CurrencyOverlay* CurrencyOverlay::Current()
{
    const Ref<WindowExtensions> extensions = MergerGame::WindowExt(); // null while the game quits
    return extensions ? dynamic_cast<CurrencyOverlay*>(extensions->CurrencyOverlay()) : nullptr;
}

void CurrencyOverlay::OnStart()
{
    ListenToWallet();
    if (Ref<EventAggregator> events = MergerGame::EventAggregator())
        events->Register<EventGameModeTransition>({this, &CurrencyOverlay::OnGameModeTransition});
}

// Icons still in flight would cross the picture between two worlds.
void CurrencyOverlay::OnGameModeTransition(const EventGameModeTransition& transition)
{
    FlyInsParent().GetOrAdd<CanvasGroup>().SetAlpha(transition.Finished ? 1.f : 0.f);
}

void CurrencyOverlay::OnEnable()
{
    Component::OnEnable();
    ListenToWallet();
}

// The wallet may be created after the bar.
void CurrencyOverlay::ListenToWallet()
{
    StopListening();
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &CurrencyOverlay::OnCurrencyChange);
}

// ---- Items --------------------------------------------------------------------------------------

bool CurrencyOverlay::IsDisplayedInBar(GameModeCurrencyID id)
{
    Ref<Currency> wallet = Currency::Instance();
    Ref<CurrencyDefinition> definition =
        wallet ? wallet->GetCurrencyDefinition(GameMode::GetGameModeCurrency(id)) : nullptr;
    return definition && definition->DisplayInBar;
}

void CurrencyOverlay::SetWindowCurrencies(const std::optional<std::vector<GameModeCurrencyID>>& currencies)
{
    _windowCurrencies.clear();
    for (GameModeCurrencyID id : currencies.value_or(std::vector<GameModeCurrencyID>()))
        if (IsDisplayedInBar(id) && std::ranges::find(_windowCurrencies, id) == _windowCurrencies.end())
            _windowCurrencies.push_back(id);
    ShowCurrencies();
}

void CurrencyOverlay::ShowCurrencies()
{
    while (CurrencyItems.size() < _windowCurrencies.size())
        AddCurrencyOverlayItem();
    for (size_t i = 0; i < CurrencyItems.size(); ++i)
    {
        CurrencyItems[i]->Owner().SetActive(i < _windowCurrencies.size());
        if (i < _windowCurrencies.size())
            CurrencyItems[i]->CurrencyController->SetCurrencyID(_windowCurrencies[i]);
    }
    Layout::RebuildNow(ItemParent());
    AimFlyIns();
}

void CurrencyOverlay::AnimateNotEnoughCurrency(GameModeCurrencyID currency)
{
    if (CurrencyOverlayItem* item =
            GetCurrencyOverlayItemByCurrencyID(GameMode::GetGameModeCurrency(currency)))
        item->AnimateNotEnoughCurrency();
}

CurrencyOverlayItem* CurrencyOverlay::GetCurrencyOverlayItemByCurrencyID(CurrencyID id) const
{
    for (const Ref<CurrencyOverlayItem>& item : CurrencyItems)
        if (item->Owner().IsActive() && item->WalletID() == id)
            return item;
    return nullptr;
}

CurrencyOverlayItem& CurrencyOverlay::GetCurrencyOverlayItemByCurrencyID(GameModeCurrencyID id)
{
    for (const Ref<CurrencyOverlayItem>& item : CurrencyItems)
        if (item->CurrencyController->GetCurrencyID() == id)
            return *item;
    CurrencyOverlayItem& item = AddCurrencyOverlayItem();
    item.CurrencyController->SetCurrencyID(id);
    item.Owner().SetName(std::string(EnumName(id)));
    return item;
}

CurrencyOverlayItem& CurrencyOverlay::AddCurrencyOverlayItem()
{
    if (!_currencyItemTemplate)
        throw Error("Unable to instantiate CurrecnyItemTemplate!");
    auto* item = Instantiate(*_currencyItemTemplate, &ItemParent()).Get<CurrencyOverlayItem>();
    if (!item)
        throw Error("CurrecnyItemTemplate does not contain CurrencyOverlayItem component!");
    CurrencyItems.push_back(item);
    return *item;
}

// ---- Single icons -------------------------------------------------------------------------------

SceneObject& CurrencyOverlay::FlyInsParent() const
{
    return _flyInsParentTransform ? *_flyInsParentTransform : *ItemParent().Parent();
}

void CurrencyOverlay::OnCurrencyChange(CurrencyID currency, double, double difference, glm::vec3 position)
{
    if (currency == CurrencyID::Undefined || difference == 0)
        return;
    Currency& wallet = *Currency::Instance();
    Ref<CurrencyDefinition> definition = wallet.GetCurrencyDefinition(currency);
    const bool isSingle = definition && definition->FlyInType == CurrencyFlyInType::Single;
    const bool canFly = difference > 0 && !std::isinf(position.x) && definition &&
                        definition->FlyInType != CurrencyFlyInType::None;
    if (!canFly || (isSingle && !definition->DisplayInBar))
        wallet.AddCurrencyDisplayValue(currency, difference);
    else if (isSingle)
        StartFlyIn({currency, difference}, position);
}

void CurrencyOverlay::StartFlyIn(const CurrencyAmount& amount, glm::vec3 position)
{
    if (!_currencyFlyInTemplate)
        throw Error("Unable to instantiate CurrencyFlyInTemplate!");
    SceneObject& object = Instantiate(*_currencyFlyInTemplate, &FlyInsParent());
    auto* flyIn = object.Get<CurrencyFlyInAnimator>();
    if (!flyIn)
        throw Error("CurrencyFlyInTemplate does not contain a CurrencyFlyInAnimator component!");
    const glm::vec3 middle = MergerGame::WindowMgr()->TopUI->Position();
    object.SetPosition(position == glm::vec3(0) ? middle : glm::vec3(position.x, position.y, middle.z));
    flyIn->CarriedAmount = amount;
    flyIn->Delay =
        DelayBetweenIcons *
        float(std::ranges::count_if(_activeFlyInAnimators, [](const Ref<CurrencyFlyInAnimator>& other) {
            return !other->DestinationReached();
        }));
    flyIn->SignalOnFinished.Add({this, &CurrencyOverlay::OnFlyInFinished});
    _activeFlyInAnimators.push_back(flyIn);
    AimFlyIns();
}

// Icons of a currency that the bar no longer shows deliver it at once.
void CurrencyOverlay::AimFlyIns()
{
    for (const Ref<CurrencyFlyInAnimator>& flyIn : std::vector(_activeFlyInAnimators))
    {
        if (CurrencyOverlayItem* item = GetCurrencyOverlayItemByCurrencyID(flyIn->CarriedAmount.ID))
            flyIn->SetTargetCurrencyOverlayItem(*item);
        else
            Drop(*flyIn);
    }
}

void CurrencyOverlay::Drop(CurrencyFlyInAnimator& flyIn)
{
    std::erase(_activeFlyInAnimators, &flyIn);
    flyIn.Deliver();
    Destroy(&flyIn.Owner());
}

void CurrencyOverlay::OnFlyInFinished(CurrencyFlyInAnimator& flyIn)
{
    std::erase(_activeFlyInAnimators, &flyIn);
    const CurrencyID currency = flyIn.CarriedAmount.ID;
    const bool isLast =
        std::ranges::none_of(_activeFlyInAnimators, [&](const Ref<CurrencyFlyInAnimator>& other) {
            return other->CarriedAmount.ID == currency;
        });
    if (Ref<Currency> wallet = Currency::Instance(); wallet && isLast)
        wallet->RefreshDisplayValue(currency);
}

} // namespace game
