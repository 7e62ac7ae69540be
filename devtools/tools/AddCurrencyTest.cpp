#include "devtools/tools/AddCurrencyTest.h"

#include <cmath>

#include "engine/base/Random.h"
#include "engine/ui/Canvas.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/data/currency/Currency.h"
#include "game/model/economy/Economy.h"

namespace devtools
{
namespace
{

constexpr double Diamonds = 123, Tools = 6, Keys = 1;

void AddXP(double amount)
{
    game::Economy& economy = GameMode::Current()->Economy();
    const double maxAmount = double(std::numeric_limits<int>::max()) - economy.PlayerLevelXP();
    economy.AddPlayerXP(int(std::min(std::ceil(amount), maxAmount)));
}

} // namespace

void AddCurrencyTest::Describe(TypeBuilder<AddCurrencyTest>& type)
{
    type.Base<ADebugButton>()
        .Field("id", &AddCurrencyTest::ID, Field::Main)
        .Field("fixedValueToAdd", &AddCurrencyTest::FixedValueToAdd)
        .Operation("AddFixedValue", &AddCurrencyTest::AddFixedValue)
        .Operation("AddMaxDouble", &AddCurrencyTest::AddMaxDouble);
}

void AddCurrencyTest::AddCurrency(GameModeCurrencyID id, double amount)
{
    if (id == GameModeCurrencyID::Undefined)
        return AddXP(amount);
    Currency::Instance()->AddCurrency(GameMode::GetGameModeCurrency(id), amount, true);
}

double AddCurrencyTest::GetCurrentCurrency(GameModeCurrencyID id)
{
    if (id == GameModeCurrencyID::Undefined)
        return GameMode::Current()->Economy().GetPlayerNextLevelXPRequirement();
    return Currency::Instance()->GetCurrency(GameMode::GetGameModeCurrency(id));
}

void AddCurrencyTest::OnClick()
{
    const Ref<Currency> wallet = Currency::Instance();
    const Ref<GameMode> mode = GameMode::Current();
    if (!wallet || !wallet->IsLoaded() || !mode)
        return;
    // Panels lie above everything and have their own coordinates; money flies in those of the game.
    const glm::vec3 from = GetCanvasPosition(Owner()) / Canvas::UnitsPerWorldUnit;
    switch (ID)
    {
    case GameModeCurrencyID::Undefined:
        return AddXP(random::Range(0.1f, 0.25f) * GetCurrentCurrency(ID));
    case GameModeCurrencyID::Primary:
        return wallet->AddCurrency(mode->PrimaryCurrency(), wallet->Coins() * random::Range(0.6f, 1.5f),
                                   from);
    case GameModeCurrencyID::Rare:
        return wallet->AddCurrency(mode->RareCurrency(), Diamonds, from);
    case GameModeCurrencyID::Special:
        return;
    case GameModeCurrencyID::Prestige:
        return wallet->AddCurrency(CurrencyID::TownTools, Tools, from, true);
    case GameModeCurrencyID::PrestigeKeys:
        return wallet->AddCurrency(CurrencyID::TownKeys, Keys, from, true);
    }
}

} // namespace devtools
