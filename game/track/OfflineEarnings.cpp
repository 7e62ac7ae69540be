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

constexpr double MinOfferedAmount = 100;
constexpr double MinAbsence = 1;                     // seconds; less is a slow frame
constexpr float DelayBeforePayout = 0.3f;            // seconds
constexpr double MinLimit = 1;                       // seconds
constexpr double MaxLimit = 100 * 365 * 24 * 3600.0; // seconds; windows show it as a time
constexpr float MinFactor = 0.001f;
constexpr int MaxDiamondCost = 10'000;
constexpr int PayoutParts = 3; // each flies to the counter by itself

RunStatic<std::optional<OfflineEarningsSettings>> TheSettings;

double SecondsSince(DateTime start)
{
    return start == DateTime::Max() ? 0 : std::max(0.0, (TimerManager::Now() - start).TotalSeconds());
}

// Nothing may cover what a tutorial shows.
bool IsTutorialActiveOrReady()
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
        Currency::Instance()->AddCurrency(mode.PrimaryCurrency(), amount, Currency::NoFlyIn, true);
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

void OfflineEarningsSettings::ResetInvalidValues()
{
    constexpr int MaxFactor = MaxCredibleFactor;
    const OfflineEarningsSettings builtIn = BuiltIn();
    const auto credible = [](const std::string& name, auto& number, auto builtInNumber, auto min, auto max) {
        number = RemoteIfCredible("offline_earnings_settings." + name, builtInNumber, number, min, max);
    };
    credible("BaseMultiplier", BaseMultiplier, builtIn.BaseMultiplier, MinFactor, float(MaxFactor));
    credible("VideoMultiplier", VideoMultiplier, builtIn.VideoMultiplier, 1, MaxFactor);
    credible("DiamondMultiplier", DiamondMultiplier, builtIn.DiamondMultiplier, 1, MaxFactor);
    credible("DiamondCost", DiamondCost, builtIn.DiamondCost, 1, MaxDiamondCost);
    credible("LimitSeconds", LimitSeconds, builtIn.LimitSeconds, MinLimit, builtIn.LimitSeconds);
    if (IsLimitActive())
        LimitSeconds = std::min(LimitSeconds, MaxLimit);
}

const OfflineEarningsSettings& OfflineEarnings::Settings()
{
    static const OfflineEarningsSettings Defaults = OfflineEarningsSettings::BuiltIn();
    if (!*TheSettings)
    {
        const RemoteConfigValue value = RemoteConfigFetcher::GetValueImmediately("offline_earnings_settings");
        if (!value.HasValue()) // it may still come
            return Defaults;
        OfflineEarningsSettings remote;
        *TheSettings = value.TryGetTypedValue(remote) ? remote : Defaults;
        (*TheSettings)->ResetInvalidValues();
    }
    return **TheSettings;
}

void OfflineEarnings::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    MergerGame::Instance()->SignalOnApplicationQuit.Add({this, &OfflineEarnings::OnApplicationQuit});
    // The earnings up to a save are in the wallet that is saved with it, so that time isn't an absence.
    SavingManager::OnSaving().Add({this, &OfflineEarnings::SaveTimeForOfflineEarnings});
    MergerGame::Instance()->Start(DetectAbsences(this));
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
    PayOpenOffers();
    SaveTimeForOfflineEarnings();
    _linkedEarningArea = nullptr;
}

void OfflineEarnings::OnApplicationQuit()
{
    PayOpenOffers();
    SaveTimeForOfflineEarnings();
}

// ---- Measuring ------------------------------------------------------------------------------------

// Notices when no frame has run for a while: in the background, behind a video, or with the device asleep.
Routine OfflineEarnings::DetectAbsences(Ref<OfflineEarnings> self)
{
    for (; self; co_await NextFrame())
    {
        if (self->_linkedEarningArea && SecondsSince(self->_playedUntil) > MinAbsence)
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
    for (const auto& [number, offer] : _unpaidOffers)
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
        if (settings.UseFailsafe && best &&
            !IsTutorialActiveOrReady()) // which may want to show how to do that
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

// The first seconds pay in full, with the bonuses that still ran; the upgrade adds to their number. After
// them the stages count, but a longer absence never pays less.
double OfflineEarnings::AmountFor(double secondsAway) const
{
    const double counted = std::max(0.0, secondsAway - SecondsSinceEventEnded(*GameMode));
    const double threshold = GameMode->Economy().OfflineEarningsRewardThreshold();
    const double offered = counted < threshold ? 0 : Evaluate(*GameMode, counted); // may send a unit out
    const double paidInFull = threshold * double(GetOfflineEarningsMultiplier(*GameMode));
    return std::max(offered,
                    _linkedEarningArea->GetEarningsWhileAway(secondsAway, std::min(counted, paidInFull)));
}

void OfflineEarnings::ComputeOfflineEarnings()
{
    const double seconds = SecondsSince(std::exchange(_playedUntil, TimerManager::Now()));
    if (!IsTutorialActiveOrReady()) // which leads from an empty board to the first car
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
    if (amount > MinOfferedAmount && !IsTutorialActiveOrReady() && !IsEventOver(*GameMode))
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
    auto open =
        std::ranges::find_if(_unpaidOffers, [](const auto& entry) { return !entry.second.IsClaimed; });
    const bool isNew = open == _unpaidOffers.end();
    if (isNew)
    {
        open = _unpaidOffers.try_emplace(++_lastOfferNumber).first;
        open->second.Amount.ID = GameMode->PrimaryCurrency();
        Ref<AppDataSO> app = SaveData::AppData();
        app->NumTimesOfflineEarningsPresented = app->NumTimesOfflineEarningsPresented + 1;
    }
    Offer& offer = open->second;
    offer.Amount.Value += amount;
    offer.Seconds += seconds;
    const bool wasQueued = MergerGame::WindowExt()->RemovePopUps(WindowID::OfflineEarnings);
    if (isNew || wasQueued)
        OpenOfflineEarningsWindow(open->first);
    else
        OnOfferIncreased.Dispatch(ContextOf(offer));
}

OfflineEarningsContext OfflineEarnings::ContextOf(const Offer& offer) const
{
    return {offer.Seconds, Settings().LimitSeconds, offer.Amount, GameMode,
            Settings().AllowInterstitialOnClose.value_or(true)};
}

void OfflineEarnings::OpenOfflineEarningsWindow(int offer)
{
    MergerGame::WindowExt()->EnqueuePopUp(
        WindowID::OfflineEarnings, ContextOf(_unpaidOffers[offer]),
        {this, [this, offer](const WindowReturnData& answer) { OnWindowClosed(answer, offer); }},
        {this, [this, offer](WindowDetail& window) { OnWindowOpened(window, offer); }});
}

void OfflineEarnings::OnWindowOpened(WindowDetail& window, int offer)
{
    window.CallOnClosing({this, [this, offer](const WindowReturnData& answer) { Claim(answer, offer); }});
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
    const auto claimed = _unpaidOffers.find(offer);
    if (claimed == _unpaidOffers.end() || claimed->second.IsClaimed)
        return;
    claimed->second.Amount = double(FactorOf(ResultOf(answer))) * claimed->second.Amount;
    claimed->second.IsClaimed = true;
}

void OfflineEarnings::OnWindowClosed(const WindowReturnData& answer, int offer)
{
    Claim(answer, offer); // it may have been closed before it had opened
    const double seconds = _unpaidOffers.contains(offer) ? _unpaidOffers[offer].Seconds : 0;
    const OfflineEarningsResult result = ResultOf(answer);
    const bool isVideo = result == OfflineEarningsResult::DoubledForVideo;
    if (_unpaidOffers.contains(offer))
    {
        if (isVideo || result == OfflineEarningsResult::TutorialClaim)
            ShowClaimWindow(offer);
        else
            Start(DisplayCurrencyAdd(offer));
    }
    EventOfflineEarningsClaimed claimed(isVideo, float(FactorOf(result)), seconds);
    if (result == OfflineEarningsResult::TutorialClaim)
        claimed.AdWatched.reset();
    MergerGame::EventAggregator()->Trigger(claimed);
}

void OfflineEarnings::ShowClaimWindow(int offer)
{
    auto pay = [this, offer] { Start(DisplayCurrencyAdd(offer)); };
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(
            WindowID::ClaimCurrency, ClaimCurrencyContext{_unpaidOffers[offer].Amount}, {this, pay}))
        pay();
}

Routine OfflineEarnings::DisplayCurrencyAdd(int offer)
{
    co_await Seconds(DelayBeforePayout);
    const auto claimed = _unpaidOffers.extract(offer);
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

void OfflineEarnings::PayOpenOffers()
{
    for (const auto& [number, offer] : std::exchange(_unpaidOffers, {}))
        Currency::Instance()->AddCurrency(offer.Amount, true);
}

} // namespace game
