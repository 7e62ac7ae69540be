#include "game/model/currency/ConvertGoldBarsToTools.h"

#include "framework/data/currency/Currency.h"

namespace game
{

void ConvertGoldBarsToTools::OnStart()
{
    Component::OnStart();
    Start(Convert());
}

Routine ConvertGoldBarsToTools::Convert()
{
    co_await Until([] { return Currency::Instance() && Currency::Instance()->IsLoaded(); });
    Currency& wallet = *Currency::Instance();
    if (const double goldBars = wallet.GetCurrency(CurrencyID::PrestigeGoldBars); goldBars > 0)
    {
        wallet.AddCurrency(CurrencyID::TownTools,
                           std::nearbyint(std::min(goldBars * ConversionRate, MaxTools)));
        wallet.SetCurrency(CurrencyID::PrestigeGoldBars, 0);
        wallet.Save(DirtyFlag::OnEndOfFrame);
    }
    Destroy(&Owner());
}

} // namespace game
