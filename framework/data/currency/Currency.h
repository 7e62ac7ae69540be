#pragma once

#include <limits>
#include <map>

#include <glm/vec3.hpp>

#include "engine/core/Component.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/currency/CurrencySO.h"
#include "framework/data/storage/JsonDataStorageDirty.h"

namespace velk
{

class CurrencyMultiReward;

// The player's wallet: one amount for each currency, saved in a store of its own. The game derives its own
// wallet class and names the store.
//
// Until it is loaded, every amount is 0 and changes do nothing. Spending doesn't check whether there is
// enough; callers must.
class Currency : public Component
{
public:
    static void Describe(TypeBuilder<Currency>& type);

    // The main wallet; null before its scene is loaded.
    static Ref<Currency> Instance();
    void SetMainInstance();
    bool IsLoaded() const { return _isLoaded; }

    // ---- Amounts ----------------------------------------------------------------------------------------
    // These throw for a currency that has neither a definition nor a saved amount.
    double GetCurrency(CurrencyID currency) const;
    bool HasEnoughCurrency(CurrencyID currency, double minimum) const
    {
        return minimum <= GetCurrency(currency);
    }
    bool HasEnoughCurrency(const CurrencyAmount& price) const
    {
        return HasEnoughCurrency(price.ID, price.Value);
    }

    // `position` is where on the screen the amount was earned, for the effect that flies from there to the
    // counter. With this value nothing flies.
    static constexpr glm::vec3 NoFlyIn{-std::numeric_limits<float>::infinity()};
    void AddCurrency(CurrencyID currency, double amount, glm::vec3 position = {}, bool save = false);
    void AddCurrency(CurrencyID currency, double amount, bool save)
    {
        AddCurrency(currency, amount, {}, save);
    }
    void AddCurrency(const CurrencyAmount& amount, glm::vec3 position = {}, bool save = false)
    {
        AddCurrency(amount.ID, amount.Value, position, save);
    }
    void AddCurrency(const CurrencyAmount& amount, bool save) { AddCurrency(amount, {}, save); }
    void AddCurrencies(const std::vector<CurrencyAmount>& amounts, bool save);

    // Never below 0.
    void SpendCurrency(CurrencyID currency, double amount, glm::vec3 position = {}, bool save = false);
    void SpendCurrency(CurrencyID currency, double amount, bool save)
    {
        SpendCurrency(currency, amount, {}, save);
    }
    void SpendCurrency(const CurrencyAmount& amount, glm::vec3 position = {}, bool save = false)
    {
        SpendCurrency(amount.ID, amount.Value, position, save);
    }
    void SpendCurrency(const CurrencyAmount& amount, bool save) { SpendCurrency(amount, {}, save); }

    // Sets the amount as given, without clamping.
    void SetCurrency(CurrencyID currency, double amount, glm::vec3 position = {}, bool save = false);
    void SetCurrency(CurrencyID currency, double amount, bool save)
    {
        SetCurrency(currency, amount, {}, save);
    }

    // Shortcuts for coins and diamonds. Before the wallet is loaded they return -1 and changes throw.
    double Coins() const { return _isLoaded ? GetCurrency(CurrencyID::Coins) : -1; }
    double Diamonds() const { return _isLoaded ? GetCurrency(CurrencyID::Diamonds) : -1; }
    void SetCoins(double amount, glm::vec3 position = {}, bool save = false);
    void SetDiamonds(double amount, glm::vec3 position = {}, bool save = false);
    void AddCoins(double amount, glm::vec3 position = {}, bool save = false); // may go below 0
    void AddDiamonds(double amount, glm::vec3 position = {}, bool save = false);

    // Only this writes the amounts to the store.
    void Save(DirtyFlag flag);

    // ---- Display values ---------------------------------------------------------------------------------
    // What counters on the screen show while gains fly in.
    double GetDisplayValue(CurrencyID currency) const;
    void SetCurrencyDisplayValue(CurrencyID currency, double amount);
    void AddCurrencyDisplayValue(CurrencyID currency, double amount);
    void RefreshDisplayValue(CurrencyID currency); // to the real amount
    void RefreshAllDisplayValues();

    Ref<CurrencyDefinition> GetCurrencyDefinition(CurrencyID currency) const;
    Ref<CurrencyMultiReward> GetFirstCurrencyMultiReward(const std::string& rewardId) const;
    Ref<CurrencyMultiReward> GetCurrencyMultiReward(const std::string& rewardId,
                                                    const std::string& specialId) const;

    // What offer walls have already paid, in total.
    std::map<CurrencyID, double> OfferWallHistory;

    // ---- Signals ---------------------------------------------------------------------------------------
    using ChangeSignal = Signal<double, double, glm::vec3>; // new amount, difference, position
    Signal<CurrencyID, double, double, glm::vec3> SignalOnCurrencyChange;
    ChangeSignal SignalOnCoinsChange, SignalOnDiamondsChange, SignalOnTownToolsChange,
        SignalOnPerkTokensChange, SignalOnUpgradeTokensChange;
    Signal<CurrencyID, double, double> SignalOnCurrencyDisplayValueChange; // new display value, difference
    Signal<double, double> SignalOnCoinsDisplayValueChange, SignalOnDiamondsDisplayValueChange;

    // ---- For the game's wallet ---------------------------------------------------------------------------
    // Builds the wallet once its store is loaded. A subclass may delay this.
    virtual void InitCurrency();
    virtual int64_t GetDefaultValue(const CurrencyDefinition& definition) const
    {
        return definition.DefaultValue;
    }
    virtual std::string GetDataStorageSaveName() const = 0;
    void OnCreate() override { Initialize(); }
    void Initialize();

private:
    struct CurrencySafeItem
    {
        CurrencyID ID = CurrencyID::Undefined; // for currencies that this version doesn't know
        double Value = 0;
    };

    const CurrencySafeItem& Item(CurrencyID currency) const;
    void AddItem(CurrencyID currency, double value);
    ChangeSignal* ChangeSignalOf(CurrencyID currency);
    Signal<double, double>* DisplaySignalOf(CurrencyID currency);
    void Change(CurrencyID currency, double newAmount, double difference, glm::vec3 position, bool save);
    void RequireLoaded(CurrencyID currency) const;

    bool _setAsMainInstance = false;
    std::string _storePassword = "moss";
    Ref<CurrencyDefinitions> _definitions;
    std::vector<Ref<CurrencyMultiReward>> _multiRewards;

    bool _isLoaded = false;
    std::vector<CurrencySafeItem> _safeItems; // one for each saved item, in its order
    std::map<CurrencyID, double> _displayValues;
    Ref<JsonDataStorageDirty<CurrencySO>> _storage;
};

} // namespace velk
