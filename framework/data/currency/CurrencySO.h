#pragma once

#include <map>

#include "framework/data/currency/CurrencyID.h"
#include "framework/data/storage/SaveObject.h"

namespace velk
{

struct CurrencyItem
{
    static void Describe(TypeBuilder<CurrencyItem>& type);

    std::string ID; // the save id, also of currencies that this version doesn't know
    double Value = 0;
};

// The saved wallet.
class CurrencySO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<CurrencySO>& type);
    void WriteDefaults() override;

    std::vector<CurrencyItem> Items; // in the order of their first use
    std::map<CurrencyID, double> OfferWallHistory;
};

} // namespace velk
