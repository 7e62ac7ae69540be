#pragma once

#include <limits>
#include <map>
#include <optional>

#include "framework/core/Handlers.h"
#include "game/model/events/OfflineEarningsEvents.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

// How the player closed the window. The factors are in `OfflineEarningsSettings`, not in these names.
enum class OfflineEarningsResult
{
    ClaimedBaseValue = 0,
    DoubledForVideo = 1,
    TripledForDiamonds = 2,
    TutorialClaim = 3
};

// False for values that stand for "no limit".
inline bool IsOfflineEarningsLimit(double seconds)
{
    return seconds > 0 && seconds < std::numeric_limits<double>::max();
}

struct OfflineEarningsContext
{
    double OfflineDurationSeconds = 0;
    double LimitSeconds = 0;
    CurrencyAmount Amount;
    Ref<game::GameMode> GameMode;
    std::optional<bool> AllowInterstitialOnClose;
};

// Remote configuration of earnings during an absence. Fields that the record omits keep these values.
struct OfflineEarningsSettings
{
    static void Describe(TypeBuilder<OfflineEarningsSettings>& type);

    float BaseMultiplier = 0.4f;
    int VideoMultiplier = 5;
    int DiamondMultiplier = 50;
    int DiamondCost = 15;
    bool UseFailsafe = false;
    double LimitSeconds = std::numeric_limits<double>::max();
    std::optional<bool> AllowInterstitialOnClose;

    // Used if there is no remote record.
    static OfflineEarningsSettings BuiltIn();
    void ResetInvalidValues();
    bool IsLimitActive() const { return IsOfflineEarningsLimit(LimitSeconds); }
};

// Pays for the time when a mode wasn't running. A long absence opens a window with an offer. A short one is
// paid directly, as is a long one if no window may open. The amount is the same, however the player left.
class OfflineEarnings : public AGameModeBehaviour
{
public:
    Signal<double> OnOfflineEarningsClaimed;
    // Another absence has added to the offer that the window shows.
    Signal<const OfflineEarningsContext&> OnOfferIncreased;

    static const OfflineEarningsSettings& Settings();
    // Whether an absence long enough for an offer is still unpaid. Called before the main screen exists.
    static bool IsEligible();
    // What a long absence is worth. If no unit earns, sends out the best one, provided the settings say so.
    static double Evaluate(game::GameMode& mode, double totalSeconds);
    static float GetOfflineEarningsMultiplier(game::GameMode& mode);

    void OnCreate() override;

protected:
    void Initialize() override;
    void ResetState() override;

private:
    struct Offer
    {
        CurrencyAmount Amount; // includes the factor once it is claimed
        double Seconds = 0;
        bool IsClaimed = false;
    };

    static Routine DetectAbsences(Ref<OfflineEarnings> self);
    void OnApplicationQuit();
    void SaveTimeForOfflineEarnings();
    void ComputeOfflineEarnings();
    double AmountFor(double secondsAway) const;
    void OfferOrPay(double amount, double seconds);
    void AddToOffer(double amount, double seconds);
    void OpenOfflineEarningsWindow(int offer);
    OfflineEarningsContext ContextOf(const Offer& offer) const;
    void OnWindowOpened(WindowDetail& window, int offer);
    static OfflineEarningsResult ResultOf(const WindowReturnData& answer);
    static int FactorOf(OfflineEarningsResult result);
    void Claim(const WindowReturnData& answer, int offer);
    void OnWindowClosed(const WindowReturnData& answer, int offer);
    void CloseWindows();
    void PayOpenOffers();
    void ShowClaimWindow(int offer);
    Routine DisplayCurrencyAdd(int offer);

    Ref<ABaseEarningArea> _linkedEarningArea;
    std::map<int, Offer> _unpaidOffers; // by offer number
    int _lastOfferNumber = 0;
    DateTime _playedUntil = DateTime::Max(); // time of the last frame, or the saved departure
};

} // namespace game
