#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "services/ads/AdFormats.h"

namespace velk
{

class IAds;

class IOfferWallManager
{
public:
    virtual ~IOfferWallManager() = default;
    // What the wall has credited and hasn't been paid out yet. `std::nullopt` without a report.
    virtual std::optional<std::vector<Ref<CurrencyReward>>>
    TryGetRewardDifference(const std::optional<OfferWallCurrencyUpdates>& updates) = 0;
    virtual bool ConfirmRewardsAsClaimed(const Ref<CurrencyReward>& reward) = 0;
};

// Maps a currency of the offer wall to one of the game's. Use one entry per currency of the game: two would
// share their history.
struct CurrencyIDTranslation
{
    static void Describe(TypeBuilder<CurrencyIDTranslation>& type);

    std::string OfferWallID;
    CurrencyID IngameID = CurrencyID::Undefined;
};

// Turns what offers outside the game have earned into rewards, each credit once: the wallet remembers what
// was paid in total.
class OfferWallManager : public AService<IOfferWallManager>, public IOfferWallManager
{
public:
    static void Describe(TypeBuilder<OfferWallManager>& type);

    std::vector<CurrencyIDTranslation> TranslationEntries;
    CurrencyID TranslateId(const std::string& offerWallId) const; // Undefined if it isn't one of the game's

    std::optional<std::vector<Ref<CurrencyReward>>>
    TryGetRewardDifference(const std::optional<OfferWallCurrencyUpdates>& updates) override;
    bool ConfirmRewardsAsClaimed(const Ref<CurrencyReward>& reward) override;
    static bool TryClaimReward(CurrencyReward& reward) { return reward.TryClaim(true); }

    // Whether credits are paid as soon as they are reported.
    bool AllowAsyncCreditUpdates() const { return _allowAsyncCreditUpdates; }
    void SetAllowAsyncCreditUpdates(bool allow);

    void OnStart() override;

private:
    void RegisterForCredits();
    void UnregisterFromCredits();
    void OnAdsServiceRegistered(const Ref<IAds>& ads);
    void OnCredits(const OfferWallCurrencyUpdates& updates, const std::string& walletId);

    bool _allowAsyncCreditUpdates = false;
    bool _isWaitingForAds = false;
};

} // namespace velk
