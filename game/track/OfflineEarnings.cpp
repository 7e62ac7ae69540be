#include "game/track/OfflineEarnings.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/storage/SavingManager.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/model/tutorials/IIntroTutorial.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/windows/ClaimCurrencyContext.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr double SmallestOfferedAmount = 100;
constexpr double ShortestAbsence = 1;                    // seconds; less is a slow frame
constexpr float DelayBeforePayout = 0.3f;                // seconds
constexpr double SmallestLimit = 1;                      // seconds
constexpr double LongestLimit = 100 * 365 * 24 * 3600.0; // seconds; windows show it as a time
constexpr float SmallestFactor = 0.001f;
constexpr int HighestDiamondCost = 10'000;
constexpr int PayoutParts = 3; // each flies to the counter by itself

RunStatic<std::optional<OfflineEarningsSettings>> TheSettings;

double SecondsSince(DateTime start)
{
    return start == DateTime::Max() ? 0 : std::max(0.0, (TimerManager::Now() - start).TotalSeconds());
}

// Nothing may cover what a tutorial shows.
bool IsTutorialInTheWay()
{
    Ref<IIntroTutorial> intro = AGame::Service<IIntroTutorial>();
    return IsAnyTutorialActive() || (intro && intro->IsIntroTutorialReady());
}

// The player shouldn't watch a video or spend diamonds for money that is about to disappear.
bool IsEventOver(const GameMode& mode)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    return events && events->IsFinishing(*mode.Definition());
}

double SecondsSinceEventEnded(const GameMode& mode)
{
    return IsEventOver(mode) ? AEventManager::Instance()->GetSecondsSinceEnd() : 0;
}

void Pay(const GameMode& mode, double amount)
{
    if (amount > 0)
        Currency::Instance()->AddCurrency(mode.PrimaryCurrency(), amount, Currency::NoFlight, true);
}

} // namespace

void OfflineEarningsSettings::Describe(TypeBuilder<OfflineEarningsSettings>& type)
{
    using Self = OfflineEarningsSettings;
    type.Field("BaseMultiplier", &Self::BaseMultiplier)
        .Field("VideoMultiplier", &Self::VideoMultiplier)
        .Field("DiamondMultiplier", &Self::DiamondMultiplier)
        .Field("DiamondCost", &Self::DiamondCost)
        .Field("UseFailsafe", &Self::UseFailsafe)
        .Field("LimitSeconds", &Self::LimitSeconds)
        .Field("AllowInterstitialOnClose", &Self::AllowInterstitialOnClose);
}

OfflineEarningsSettings OfflineEarningsSettings::BuiltIn()
{
    OfflineEarningsSettings settings;
    settings.BaseMultiplier = 0.2f;
    settings.VideoMultiplier = 10;
    settings.DiamondMultiplier = 100;
    settings.DiamondCost = 30;
    return settings;
}

void OfflineEarningsSettings::LeaveOutNonsense()
{
    constexpr int Most = LargestCredibleFactor;
    const OfflineEarningsSettings builtIn = BuiltIn();
    const auto credible = [](const std::string& name, auto& number, auto builtInNumber, auto least, auto most)
    {
        number = CredibleOr("offline_earnings_settings." + name, builtInNumber, number, least, most);
    };
    credible("BaseMultiplier", BaseMultiplier, builtIn.BaseMultiplier, SmallestFactor, float(Most));
    credible("VideoMultiplier", VideoMultiplier, builtIn.VideoMultiplier, 1, Most);
    credible("DiamondMultiplier", DiamondMultiplier, builtIn.DiamondMultiplier, 1, Most);
    credible("DiamondCost", DiamondCost, builtIn.DiamondCost, 1, HighestDiamondCost);
    credible("LimitSeconds", LimitSeconds, builtIn.LimitSeconds, SmallestLimit, builtIn.LimitSeconds);
    if (IsLimitActive())
        LimitSeconds = std::min(LimitSeconds, LongestLimit);
}

const OfflineEarningsSettings& OfflineEarnings::Settings()
{
    static const OfflineEarningsSettings WithoutServer = OfflineEarningsSettings::BuiltIn();
    if (!*TheSettings)
    {
        const RemoteConfigValue value = RemoteConfigFetcher::GetValueImmediately("offline_earnings_settings");
        if (!value.HasValue()) // it may still come
            return WithoutServer;
        OfflineEarningsSettings remote;
        *TheSettings = value.TryGetTypedValue(remote) ? remote : WithoutServer;
        (*TheSettings)->LeaveOutNonsense();
    }
    return **TheSettings;
}

void OfflineEarnings::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    MergerGame::Instance()->SignalOnApplicationQuit.Add({this, &OfflineEarnings::OnApplicationQuit});
    // What was earned until a save is in the wallet that is saved with it, so that time isn't an absence.
    SavingManager::OnSaving().Add({this, &OfflineEarnings::SaveTimeForOfflineEarnings});
    MergerGame::Instance()->Start(NoticeAbsences(this));
}

void OfflineEarnings::Initialize()
{
    _linkedEarningArea = GameMode->EarningArea();
    const OfflineEarningsSO& record = GameMode->SaveData().Earnings();
    if (record.Claimed > 0) // the game was killed before the coins had arrived
        Currency::Instance()->AddCurrency(GameMode->PrimaryCurrency(), record.Claimed, true);
    if (record.Offered > 0) // ... or before the player had answered
        OfferOrPay(record.Offered, record.OfferedSeconds);
    _playedUntil = record.StartOffline;
    ComputeOfflineEarnings();
}

void OfflineEarnings::ResetState()
{
    CloseWindows();
    PayWhatIsOpen();
    SaveTimeForOfflineEarnings();
    _linkedEarningArea = nullptr;
}

void OfflineEarnings::OnApplicationQuit()
{
    PayWhatIsOpen();
    SaveTimeForOfflineEarnings();
}

// ---- Measuring ------------------------------------------------------------------------------------

// Notices when no frame has run for a while: in the background, behind a video, or with the device asleep.
Routine OfflineEarnings::NoticeAbsences(Ref<OfflineEarnings> self)
{
    for (; self; co_await NextFrame())
    {
        if (self->_linkedEarningArea && SecondsSince(self->_playedUntil) > ShortestAbsence)
        {
            self->_playedUntil += TimeSpan::FromSeconds(double(Time::DeltaTime())); // this frame was played
            self->ComputeOfflineEarnings();
        }
        self->_playedUntil = TimerManager::Now();
    }
}

// Must reach the disk together with the wallet: otherwise, what is owed would be lost or paid twice.
void OfflineEarnings::SaveTimeForOfflineEarnings()
{
    if (!_linkedEarningArea || !GameMode)
        return;
    double claimed = 0, offered = 0, offeredSeconds = 0;
    for (const auto& [number, offer] : _unpaid)
    {
        (offer.IsClaimed ? claimed : offered) += offer.Amount.Value;
        offeredSeconds += offer.IsClaimed ? 0 : offer.Seconds;
    }
    OfflineEarningsSO& record = GameMode->SaveData().Earnings();
    record.StartOffline = _playedUntil; // phones may save or end the game much later
    record.Claimed = claimed;
    record.Offered = offered;
    record.OfferedSeconds = offeredSeconds;
}

bool OfflineEarnings::IsEligible()
{
    Ref<game::GameMode> mode = game::GameMode::Current();
    if (!mode)
        return false;
    const OfflineEarningsSO& record = mode->SaveData().Earnings();
    const DateTime start = record.StartOffline;
    return record.Offered > 0 || (start != DateTime::Max() &&
                                  SecondsSince(start) >= mode->Economy().OfflineEarningsRewardThreshold());
}

float OfflineEarnings::GetOfflineEarningsMultiplier(game::GameMode& mode)
{
    constexpr UpgradeType Upgrade = UpgradeType::OfflineEarningsMultiplier;
    if (mode.Economy().GetShopUpgradeCurrentLevel(Upgrade) <= 0)
        return 1;
    return 1 + mode.Economy().GetShopUpgradeValueAtCurrentLevel(Upgrade);
}

double OfflineEarnings::Evaluate(game::GameMode& mode, double totalSeconds)
{
    const OfflineEarningsSettings& settings = Settings();
    double earnings = mode.EarningArea()->GetEarningsPerSec(false);
    if (earnings <= 0)
    {
        MergerGame::EventAggregator()->Trigger(EventOfflineEarningsFailsafeTrigger());
        SlotUnitController* best = nullptr;
        for (const Ref<ABaseSlotController>& slot : mode.SlotManager()->Slots())
            if (auto* unit = slot->ContentAs<SlotUnitController>();
                unit && (!best || unit->Level() > best->Level()))
                best = unit;
        if (settings.UseFailsafe && best && !IsTutorialInTheWay()) // which may want to show how to do that
        {
            best->SetIsEarning(true);
            earnings = mode.EarningArea()->GetEarningsPerSec(false);
        }
    }
    const double seconds = settings.IsLimitActive()
                               ? std::min(totalSeconds, settings.LimitSeconds)
                               : mode.Economy().GetOfflineEarningsSimulatedSecondsLegacy(totalSeconds) *
                                     double(settings.BaseMultiplier);
    return earnings * seconds * double(GetOfflineEarningsMultiplier(mode));
}

// Up to the threshold, each second pays in full, with the bonuses that still ran. Beyond it the stages count,
// but a longer absence never pays less.
double OfflineEarnings::AmountFor(double secondsAway) const
{
    const double counted = std::max(0.0, secondsAway - SecondsSinceEventEnded(*GameMode));
    const double threshold = GameMode->Economy().OfflineEarningsRewardThreshold();
    const double offered = counted < threshold ? 0 : Evaluate(*GameMode, counted); // may send a unit out
    return std::max(offered,
                    _linkedEarningArea->GetEarningsWhileAway(secondsAway, std::min(counted, threshold)));
}

void OfflineEarnings::ComputeOfflineEarnings()
{
    const double seconds = SecondsSince(std::exchange(_playedUntil, TimerManager::Now()));
    GameMode->UnitBoxManager()->MakeUpLostTime(float(seconds));
    const double amount = AmountFor(seconds);
    if (seconds < GameMode->Economy().OfflineEarningsRewardThreshold())
        Pay(*GameMode, amount);
    else
        OfferOrPay(amount, seconds);
    SaveTimeForOfflineEarnings(); // so that the same absence is never paid twice
    GameMode->SaveData().Earnings().SetDirty(DirtyFlag::OnEndOfFrame);
}

void OfflineEarnings::OfferOrPay(double amount, double seconds)
{
    if (amount > SmallestOfferedAmount && !IsTutorialInTheWay() && !IsEventOver(*GameMode))
        AddToOffer(amount, seconds);
    else
        Pay(*GameMode, amount);
    if (IsEventOver(*GameMode))
        CloseWindows(); // the player must not pay for coins that are now worthless
}

// ---- The offer ------------------------------------------------------------------------------------

// A player who left again without answering finds a single window, with the sum.
void OfflineEarnings::AddToOffer(double amount, double seconds)
{
    auto open = std::ranges::find_if(_unpaid, [](const auto& entry) { return !entry.second.IsClaimed; });
    const bool isNew = open == _unpaid.end();
    if (isNew)
    {
        open = _unpaid.try_emplace(++_lastOffer).first;
        open->second.Amount.ID = GameMode->PrimaryCurrency();
        Ref<AppDataSO> app = SaveData::AppData();
        app->NumTimesOfflineEarningsPresented = app->NumTimesOfflineEarningsPresented + 1;
    }
    Offer& offer = open->second;
    offer.Amount.Value += amount;
    offer.Seconds += seconds;
    const bool hasWaited = MergerGame::WindowExt()->RemovePopUps(WindowID::OfflineEarnings);
    if (isNew || hasWaited)
        OpenOfflineEarningsWindow(open->first);
    else
        OnOfferGrown.Dispatch(ContextOf(offer));
}

OfflineEarningsContext OfflineEarnings::ContextOf(const Offer& offer) const
{
    return {offer.Seconds, Settings().LimitSeconds, offer.Amount, GameMode,
            Settings().AllowInterstitialOnClose.value_or(true)};
}

void OfflineEarnings::OpenOfflineEarningsWindow(int offer)
{
    MergerGame::WindowExt()->EnqueuePopUp(WindowID::OfflineEarnings, ContextOf(_unpaid[offer]),
                                          {this,
                                           [this, offer](const WindowReturnData& answer)
                                           {
                                               OnWindowClosed(answer, offer);
                                           }},
                                          {this, [this, offer](WindowDetail& window)
                                           {
                                               OnWindowOpened(window, offer);
                                           }});
}

void OfflineEarnings::OnWindowOpened(WindowDetail& window, int offer)
{
    window.AnswerAtOnce({this, [this, offer](const WindowReturnData& answer)
                         {
                             Claim(answer, offer);
                         }});
    MergerGame::EventAggregator()->Trigger(EventOfflineEarningsShown());
}

OfflineEarningsResult OfflineEarnings::ResultOf(const WindowReturnData& answer)
{
    return answer.Result.ValueOr(OfflineEarningsResult::ClaimedBaseValue);
}

int OfflineEarnings::FactorOf(OfflineEarningsResult result)
{
    if (result == OfflineEarningsResult::ClaimedBaseValue)
        return 1;
    return result == OfflineEarningsResult::TripledForDiamonds ? Settings().DiamondMultiplier
                                                               : Settings().VideoMultiplier;
}

// From now on the amount is owed: it must not be lost if the player leaves before it is paid.
void OfflineEarnings::Claim(const WindowReturnData& answer, int offer)
{
    const auto claimed = _unpaid.find(offer);
    if (claimed == _unpaid.end() || claimed->second.IsClaimed)
        return;
    claimed->second.Amount = double(FactorOf(ResultOf(answer))) * claimed->second.Amount;
    claimed->second.IsClaimed = true;
}

void OfflineEarnings::OnWindowClosed(const WindowReturnData& answer, int offer)
{
    Claim(answer, offer); // it may have been closed before it had opened
    const double seconds = _unpaid.contains(offer) ? _unpaid[offer].Seconds : 0;
    const OfflineEarningsResult result = ResultOf(answer);
    const bool isVideo = result == OfflineEarningsResult::DoubledForVideo;
    if (_unpaid.contains(offer))
    {
        if (isVideo || result == OfflineEarningsResult::TutorialClaim)
            ShowBeforePaying(offer);
        else
            Start(DisplayCurrencyAdd(offer));
    }
    EventOfflineEarningsClaimed claimed(isVideo, float(FactorOf(result)), seconds);
    if (result == OfflineEarningsResult::TutorialClaim)
        claimed.AdWatched.reset();
    MergerGame::EventAggregator()->Trigger(claimed);
}

void OfflineEarnings::ShowBeforePaying(int offer)
{
    auto pay = [this, offer]
    {
        Start(DisplayCurrencyAdd(offer));
    };
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::ClaimCurrency,
                                                   ClaimCurrencyContext{_unpaid[offer].Amount}, {this, pay}))
        pay();
}

Routine OfflineEarnings::DisplayCurrencyAdd(int offer)
{
    co_await Seconds(DelayBeforePayout);
    const auto claimed = _unpaid.extract(offer);
    if (!claimed)
        co_return;
    const CurrencyAmount amount = claimed.mapped().Amount;
    for (int i = 0; i < PayoutParts; ++i)
        Currency::Instance()->AddCurrency(1.0 / PayoutParts * amount, true);
    OnOfflineEarningsClaimed.Dispatch(amount.Value);
}

// The next mode has nothing to do with these offers.
void OfflineEarnings::CloseWindows()
{
    MergerGame::WindowExt()->RemovePopUps(WindowID::OfflineEarnings);
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::OfflineEarnings); // counts as a plain claim
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::ClaimCurrency);
}

void OfflineEarnings::PayWhatIsOpen()
{
    for (const auto& [number, offer] : std::exchange(_unpaid, {}))
        Currency::Instance()->AddCurrency(offer.Amount, true);
}

} // namespace game
