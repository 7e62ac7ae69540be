#include "game/shell/hud/AffordableShopUpgradesNumberAlert.h"

#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/ShopUpgradeTimer.h"

namespace game
{

void NumberAlertHintDisplay::Describe(TypeBuilder<NumberAlertHintDisplay>& type)
{
    type.Base<Component>()
        .Field("text", &NumberAlertHintDisplay::_numberText)
        .Field("canvasGroup", &NumberAlertHintDisplay::_canvasGroup);
}

void NumberAlertHintDisplay::SetAlertNumber(int number)
{
    _numberText->SetText(std::to_string(number));
    _canvasGroup->SetAlpha(number > 0 ? 1.f : 0.f);
}

void AffordableShopUpgradesNumberAlert::Describe(TypeBuilder<AffordableShopUpgradesNumberAlert>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field(
        "badge", &AffordableShopUpgradesNumberAlert::NumberAlertHintDisplay, Field::Main);
}

void AffordableShopUpgradesNumberAlert::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &AffordableShopUpgradesNumberAlert::OnCurrencyChanged);
    if (Ref<ITimerManager> timers = TimerManager::Service()) // an upgrade may be ready
        Listen(timers->OnRefreshSignal(), &AffordableShopUpgradesNumberAlert::Refresh);
    Listen(MergerGame::Events<EventRefreshUpgrades>(), &AffordableShopUpgradesNumberAlert::Refresh);
}

// Events have coins of their own.
void AffordableShopUpgradesNumberAlert::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (GameMode && currency == GameMode->PrimaryCurrency())
        Refresh();
}

void AffordableShopUpgradesNumberAlert::Refresh()
{
    if (!GameMode)
        return;
    const Economy& economy = GameMode->Economy();
    const double coins = Currency::Instance()->GetCurrency(GameMode->PrimaryCurrency());
    int count = economy.GetNumAffordableUpgradeTypes(coins);
    for (const Ref<ShopUpgradeDefinition>& upgrade : economy.GetDefinedShopUpgrades())
    {
        const Ref<TimerInfoSO> timer = ShopUpgradeTimer::Of(*GameMode, upgrade->Type);
        const int level = economy.GetShopUpgradeCurrentLevel(upgrade->Type);
        if (!timer || level >= upgrade->GetMaxLevel()) // a shorter remote list may have no level to claim
            continue;
        // While it is being built there is nothing to do for it.
        count -= economy.GetNumAffordableUpgradeLevels(upgrade->Type, coins) > 0 ? 1 : 0;
        count += timer->IsExpired ? 1 : 0;
    }
    NumberAlertHintDisplay->SetAlertNumber(count);
}

} // namespace game
