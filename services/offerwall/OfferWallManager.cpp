#include "services/offerwall/OfferWallManager.h"

#include <algorithm>

#include "framework/data/currency/Currency.h"
#include "services/ads/IAds.h"

namespace velk
{

void CurrencyIDTranslation::Describe(TypeBuilder<CurrencyIDTranslation>& type)
{
    type.Field("offerWall", &CurrencyIDTranslation::OfferWallID)
        .Field("game", &CurrencyIDTranslation::IngameID);
}

void OfferWallManager::Describe(TypeBuilder<OfferWallManager>& type)
{
    type.Base<Component>()
        .Implements<IOfferWallManager>()
        .Field("currencies", &OfferWallManager::TranslationEntries)
        .Field("payAsReported", &OfferWallManager::_allowAsyncCreditUpdates);
}

// ---- Outstanding credits ------------------------------------------------------------------------

CurrencyID OfferWallManager::TranslateId(const std::string& offerWallId) const
{
    const auto found =
        std::ranges::find(TranslationEntries, offerWallId, &CurrencyIDTranslation::OfferWallID);
    return found == TranslationEntries.end() ? CurrencyID::Undefined : found->IngameID;
}

std::optional<std::vector<Ref<CurrencyReward>>>
OfferWallManager::TryGetRewardDifference(const std::optional<OfferWallCurrencyUpdates>& updates)
{
    if (!updates)
        return {};
    std::vector<Ref<CurrencyReward>> rewards;
    for (const OfferWallCurrencyUpdate& update : *updates)
    {
        const CurrencyID currency = TranslateId(update.CurrencyID);
        if (currency == CurrencyID::Undefined)
            continue;
        // The first report of a currency pays what has just come, not what was earned before.
        const double previousTotal = std::max(0., double(update.Total) - double(update.Change));
        const double paid =
            Currency::Instance()->OfferWallHistory.try_emplace(currency, previousTotal).first->second;
        if (const double owed = double(update.Total) - paid; owed > 0)
            rewards.push_back(Make<CurrencyReward>(currency, owed));
    }
    return rewards;
}

bool OfferWallManager::ConfirmRewardsAsClaimed(const Ref<CurrencyReward>& reward)
{
    if (!reward)
        return false;
    const CurrencyAmount& amount = reward->GetCurrencyAmount();
    Currency::Instance()->OfferWallHistory[amount.ID] += amount.Value;
    Currency::Instance()->Save(DirtyFlag::OnEndOfFrame);
    return true;
}

// ---- Automatic payment --------------------------------------------------------------------------

void OfferWallManager::OnStart()
{
    AService::OnStart();
    if (_allowAsyncCreditUpdates)
        RegisterForCredits();
}

void OfferWallManager::SetAllowAsyncCreditUpdates(bool allow)
{
    if (std::exchange(_allowAsyncCreditUpdates, allow) != allow)
        allow ? RegisterForCredits() : UnregisterFromCredits();
}

void OfferWallManager::RegisterForCredits()
{
    if (!std::exchange(_isWaitingForAds, true))
        AGame::WhenService<IAds>()->Then({this, &OfferWallManager::OnAdsServiceRegistered});
}

void OfferWallManager::OnAdsServiceRegistered(const Ref<IAds>& ads)
{
    _isWaitingForAds = false;
    if (_allowAsyncCreditUpdates)
        ads->OnOfferWallCurrencyChangeSignal.Add({this, &OfferWallManager::OnCredits});
}

void OfferWallManager::UnregisterFromCredits()
{
    if (Ref<IAds> ads = AGame::Service<IAds>())
        ads->OnOfferWallCurrencyChangeSignal.Remove({this, &OfferWallManager::OnCredits});
}

void OfferWallManager::OnCredits(const OfferWallCurrencyUpdates& updates, const std::string&)
{
    if (const auto rewards = TryGetRewardDifference(updates))
        for (const Ref<CurrencyReward>& reward : *rewards)
            if (TryClaimReward(*reward))
                ConfirmRewardsAsClaimed(reward);
}

} // namespace velk
