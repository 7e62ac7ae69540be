#pragma once

#include <map>
#include <optional>

#include "framework/core/Handlers.h"
#include "game/model/events/OfflineEarningsEvents.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

enum class OfflineEarningsResult // of the window
{
    ClaimedBaseValue = 0,
    DoubledForVideo = 1,
    TripledForDiamonds = 2,
    TutorialClaim = 3
};

struct OfflineEarningsContext
{
    double OfflineDurationSeconds = 0;
    double LimitSeconds = 0;
    CurrencyAmount Amount;
    Ref<game::GameMode> GameMode;
    std::optional<bool> AllowInterstitialOnClose;
};

// What remote configuration says about absences. A record that leaves out a field brings the value here.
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

    // Without a remote record.
    static OfflineEarningsSettings BuiltIn();
    void LeaveOutNonsense();
    bool IsLimitActive() const
    {
        return LimitSeconds > 0 && LimitSeconds < std::numeric_limits<double>::max();
    }
};

// Pays for the time in which a mode was not running. A long absence opens a window with an offer, a short one
// is paid at once, and so is a long one where no window may open: the same amount, whatever way the player
// left.
class OfflineEarnings : public AGameModeBehaviour
{
public:
    Signal<double> OnOfflineEarningsClaimed;
    // Another absence has added to the offer that the window shows.
    Signal<const OfflineEarningsContext&> OnOfferGrown;

    static const OfflineEarningsSettings& Settings();
    // A long enough absence waits to be paid: asked before the main screen is there.
    static bool IsEligible();
    // What a long absence is worth. Sends the best unit out where none earns, if the settings want it.
    static double Evaluate(game::GameMode& mode, double totalSeconds);
    static float GetOfflineEarningsMultiplier(game::GameMode& mode);

    void OnCreate() override;

protected:
    void Initialize() override;
    void ResetState() override;

private:
    struct Offer
    {
        CurrencyAmount Amount; // once it is claimed, with the factor
        double Seconds = 0;
        bool IsClaimed = false;
    };

    static Routine NoticeAbsences(Ref<OfflineEarnings> self);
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
    void PayWhatIsOpen();
    void ShowBeforePaying(int offer);
    Routine DisplayCurrencyAdd(int offer);

    Ref<ABaseEarningArea> _linkedEarningArea;
    std::map<int, Offer> _unpaid; // by the number of the offer
    int _lastOffer = 0;
    DateTime _playedUntil = DateTime::Max(); // the last frame, or the departure that counts
};

} // namespace game
