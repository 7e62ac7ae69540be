#pragma once

#include <optional>

#include "framework/core/Singleton.h"
#include "framework/data/timers/TimerController.h"
#include "game/meta/offers/SpecialOfferContext.h"
#include "game/shell/windows/ISpecialOffers.h"

namespace game
{

// Decides when the player gets a special offer, and which. One runs at a time, for its own duration; then a
// cooldown delays the next one. Offers that the player took before come more often.
//
// A new offer starts when the player is short of diamonds. The remote value "special_offers_v2" lists them
// all; without it there are none.
class SpecialOffersManager : public Singleton<SpecialOffersManager>, public ISpecialOffers
{
public:
    static void Describe(TypeBuilder<SpecialOffersManager>& type);

    static Ref<TimerController> SpecialOfferTimerRef();         // its parameter is the running offer's ID
    static Ref<TimerController> SpecialOfferCooldownTimerRef(); // null without a manager, like the other

    // ---- The running offer --------------------------------------------------------------------------
    bool IsOfferTimerRunning() const { return SpecialOfferTimer->State() == TimerState::Running; }
    int ActiveOfferIndex = -1; // -1: none
    Ref<SpecialOfferRewardPack> GetActiveOffer() const;
    bool TryStartOffer();

    bool TryShowActiveOfferOrStartNew() override;
    void ShowActiveOffer();
    // The callback gets an empty result if the window was closed from outside.
    static void OpenSpecialOfferWindow(SpecialOfferSource source, const Ref<SpecialOfferRewardPack>& offer,
                                       Action<std::optional<SpecialOfferWindowResult>> onClosed = {});
    void SuppressPopUps() { ++_suppressionSemaphore; }
    void UnsuppressPopUps() { --_suppressionSemaphore; }
    bool IsSuppressedPopUps() const { return _suppressionSemaphore > 0; }

    // Taking an offer: `PauseTimer` stops its time, it is granted and recorded, then `OnOfferAccepted` ends
    // it.
    void PauseTimer();
    void OnOfferAccepted(const SpecialOfferRewardPack& offer, SpecialOfferSource source);
    void ReportResult(const SpecialOfferRewardPack& offer, SpecialOfferSource source, bool isCancel) const;

    // ---- All offers ---------------------------------------------------------------------------------
    const std::vector<Ref<SpecialOfferRewardPack>>& SpecialOffers() const; // empty without a configuration
    int GetOfferIndex(const SpecialOfferRewardPack& offer) const;          // -1: not in the list
    bool TryGetOfferByID(const std::string& id, Ref<SpecialOfferRewardPack>& offer) const;

    std::vector<float> GetOfferSuccessRates() const;
    std::vector<float> GetOfferWeights() const; // chances to be the next one
    float GetOfferSuccessRate(int index) const; // how often it was taken
    int GetTimesOfferExpired(const std::string& id) const;
    int GetHighestShownOfferIndex() const; // -1: none
    int GetHighestBoughtOfferIndex() const;

    // For developers: starts an offer if none is running, and makes it end after `delay` seconds.
    void DebugExpireCurrentOffer(float delay);

    void Initialize() override;
    void OnDestroy() override;
    void OnEnable() override;

private:
    void OnConfigFetched();
    void OnOfferTimerStateChange(TimerState newState);
    void ActivateRunningOffer();
    void StartCooldown();
    double SecondsToNextOffer() const;
    bool ChooseNewActiveOffer();
    template <class Predicate>
    int HighestIndexWhere(Predicate predicate) const; // `predicate` gets an offer's id

    Ref<TimerController> SpecialOfferTimer, SpecialOfferCooldownTimer;
    std::optional<SpecialOffersConfig> Config;
    double _pausedTimerRemainingSeconds = 0; // above 0 while an offer is being taken
    int _suppressionSemaphore = 0;
};

// Lets designers and panels end an offer.
class SpecialOfferDebugHelper : public Component
{
public:
    static void Describe(TypeBuilder<SpecialOfferDebugHelper>& type);
    void ExpireCurrentOfferIn(float seconds);
};

} // namespace game
