#pragma once

#include "framework/data/currency/Currency.h"
#include "game/Framework.h"

namespace game
{

// The game's wallet. It is set up once the remote values are loaded, because they may define what a new
// player starts with.
class MergerCurrency : public Currency
{
public:
    // Found in the scenes or created; null once the wallet has been destroyed.
    static Ref<MergerCurrency> MergerInstance();

    std::string GetDataStorageSaveName() const override { return "curr"; }
    void InitCurrency() override;
    int64_t GetDefaultValue(const CurrencyDefinition& definition) const override;
    void OnCreate() override;
    void OnDestroy() override;
};

} // namespace game
