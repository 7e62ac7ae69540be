#include "game/track/OfflineEarnings.h"

#include "engine/core/RunStatic.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/storage/SavingManager.h"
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
constexpr float DelayBeforePayout = 0.3f;                // seconds
constexpr double LongestLimit = 100 * 365 * 24 * 3600.0; // seconds; windows show it as a time
constexpr int PayoutParts = 3;                           // each flies to the counter by itself

RunStatic<std::optional<OfflineEarningsSettings>> TheSettings;

// A clock that was set back pays nothing, and takes nothing.
double SecondsSince(DateTime start)
{
    return start == DateTime::Max() ? 0 : std::max(0.0, (Time::UtcNow() - start).TotalSeconds());
}

// Nothing may cover what a tutorial shows.
bool IsTutorialInTheWay()
{
    Ref<IIntroTutorial> intro = AGame::Service<IIntroTutorial>();
    return IsAnyTutorialActive() || (intro && intro->IsIntroTutorialReady());
}

// Nobody should watch a video or spend diamonds for money that is about to go.
bool IsEventOver(const GameMode& mode)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    return events && events->IsFinishing(*mode.Definition());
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
        double& limit = (*TheSettings)->LimitSeconds;
        if (!(limit > 0))
            limit = WithoutServer.LimitSeconds;
        else if ((*TheSettings)->IsLimitActive())
            limit = std::min(limit, LongestLimit);
    }
    return **TheSettings;
}

void OfflineEarnings::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    MergerGame::Instance()->SignalOnApplicationPause.Add({this, &OfflineEarnings::OnApplicationPause});
    MergerGame::Instance()->SignalOnApplicationQuit.Add({this, &OfflineEarnings::OnApplicationQuit});
    // What was played until then is in the wallet, and no absence.
    SavingManager::OnSaving().Add({this, &OfflineEarnings::NoteTimeForOfflineEarnings});
}

void OfflineEarnings::Initialize()
{
    _linkedEarningArea = GameMode->EarningArea();
    PayWhatAKillInterrupted();
    ComputeOfflineEarnings();
}

void OfflineEarnings::ResetState()
{
    CloseWindows();
    PayWhatIsOpen();
    SaveTimeForOfflineEarnings();
    _linkedEarningArea = nullptr;
}

void OfflineEarnings::OnApplicationPause(bool paused)
{
    if (!_linkedEarningArea)
        return;
    if (paused)
        SaveTimeForOfflineEarnings();
    else
        ComputeOfflineEarnings();
}

void OfflineEarnings::OnApplicationQuit()
{
    PayWhatIsOpen();
    SaveTimeForOfflineEarnings();
}

// ---- Measuring ------------------------------------------------------------------------------------

void OfflineEarnings::NoteTimeForOfflineEarnings()
{
    // Phones end games without a word. Time that is still on offer then counts as part of the next absence;
    // what was claimed is paid with its factor.
    if (!_linkedEarningArea || !GameMode)
        return;
    OfflineEarningsSO& record = GameMode->SaveData().Earnings();
    record.StartOffline = Time::UtcNow() - TimeSpan::FromSeconds(UnpaidSeconds());
    double claimed = 0;
    for (const auto& [number, offer] : _unpaid)
        if (offer.IsClaimed)
            claimed += offer.Amount.Value;
    record.Claimed = claimed;
}

void OfflineEarnings::SaveTimeForOfflineEarnings()
{
    if (!_linkedEarningArea || !GameMode)
        return;
    NoteTimeForOfflineEarnings();
    GameMode->SaveData().Earnings().Save();
}

double OfflineEarnings::UnpaidSeconds() const
{
    double seconds = 0;
    for (const auto& [number, offer] : _unpaid)
        if (!offer.IsClaimed)
            seconds += offer.Seconds;
    return seconds;
}

double OfflineEarnings::SecondsAway() const
{
    return std::max(0.0, SecondsSince(GameMode->SaveData().Earnings().StartOffline) - UnpaidSeconds());
}

bool OfflineEarnings::IsEligible()
{
    Ref<game::GameMode> mode = game::GameMode::Current();
    if (!mode)
        return false;
    const DateTime start = mode->SaveData().Earnings().StartOffline;
    return start != DateTime::Max() &&
           SecondsSince(start) >= mode->Economy().OfflineEarningsRewardThreshold();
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
        if (settings.UseFailsafe && best)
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

void OfflineEarnings::ComputeOfflineEarnings()
{
    const double seconds = SecondsAway();
    SaveTimeForOfflineEarnings(); // so that the same absence is never paid twice
    GameMode->UnitBoxManager()->MakeUpLostTime(float(seconds));

    if (seconds >= GameMode->Economy().OfflineEarningsRewardThreshold())
        if (const double amount = Evaluate(*GameMode, seconds);
            amount > SmallestOfferedAmount && !IsTutorialInTheWay() && !IsEventOver(*GameMode))
        {
            Ref<AppDataSO> app = SaveData::AppData();
            app->NumTimesOfflineEarningsPresented = app->NumTimesOfflineEarningsPresented + 1;
            OpenOfflineEarningsWindow(amount, seconds);
            return;
        }
    if (const double amount = _linkedEarningArea->GetEarningsPerSec(true) * seconds; amount > 0)
        Currency::Instance()->AddCurrency(GameMode->PrimaryCurrency(), amount, Currency::NoFlight, true);
}

// ---- The offer ------------------------------------------------------------------------------------

void OfflineEarnings::OpenOfflineEarningsWindow(double amount, double seconds)
{
    const int offer = ++_lastOffer;
    const CurrencyAmount base{GameMode->PrimaryCurrency(), amount};
    _unpaid[offer] = {base, seconds};
    SaveTimeForOfflineEarnings();
    const OfflineEarningsContext context{seconds, Settings().LimitSeconds, base, GameMode,
                                         Settings().AllowInterstitialOnClose.value_or(true)};
    MergerGame::WindowExt()->EnqueuePopUp(WindowID::OfflineEarnings, context,
                                          {this,
                                           [this, offer, seconds](const WindowReturnData& answer)
                                           {
                                               OnWindowClosed(answer, offer, seconds);
                                           }},
                                          {this, [this, offer](WindowDetail& window)
                                           {
                                               window.AnswerAtOnce({this, [this, offer](const auto& answer)
                                                                    {
                                                                        Claim(answer, offer);
                                                                    }});
                                               MergerGame::EventAggregator()->Trigger(
                                                   EventOfflineEarningsShown());
                                           }});
}

OfflineEarningsResult OfflineEarnings::ResultOf(const WindowReturnData& answer)
{
    return answer.Result.ValueOr(OfflineEarningsResult::ClaimedBaseValue);
}

int OfflineEarnings::FactorOf(OfflineEarningsResult result)
{
    if (result == OfflineEarningsResult::ClaimedBaseValue)
        return 1;
    const bool isPaid = result == OfflineEarningsResult::TripledForDiamonds;
    return std::max(isPaid ? Settings().DiamondMultiplier : Settings().VideoMultiplier, 1);
}

// From now on it is owed: leaving before it is paid must not lose it.
void OfflineEarnings::Claim(const WindowReturnData& answer, int offer)
{
    const auto claimed = _unpaid.find(offer);
    if (claimed == _unpaid.end() || claimed->second.IsClaimed)
        return;
    claimed->second.Amount = double(FactorOf(ResultOf(answer))) * claimed->second.Amount;
    claimed->second.IsClaimed = true;
    SaveTimeForOfflineEarnings();
}

void OfflineEarnings::OnWindowClosed(const WindowReturnData& answer, int offer, double seconds)
{
    Claim(answer, offer); // it may have been closed before it had opened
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
    SaveTimeForOfflineEarnings();
    const CurrencyAmount amount = claimed.mapped().Amount;
    for (int i = 0; i < PayoutParts; ++i)
        Currency::Instance()->AddCurrency(1.0 / PayoutParts * amount, true);
    OnOfflineEarningsClaimed.Dispatch(amount.Value);
}

// The next mode has nothing to do with these offers.
void OfflineEarnings::CloseWindows()
{
    MergerGame::WindowExt()->RemovePopUps(WindowID::OfflineEarnings);
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::OfflineEarnings); // a plain claim
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::ClaimCurrency);
}

void OfflineEarnings::PayWhatAKillInterrupted()
{
    OfflineEarningsSO& record = GameMode->SaveData().Earnings();
    const double amount = record.Claimed;
    if (amount <= 0)
        return;
    record.Claimed = 0;
    record.Save();
    Currency::Instance()->AddCurrency(GameMode->PrimaryCurrency(), amount, true);
}

void OfflineEarnings::PayWhatIsOpen()
{
    for (const auto& [number, offer] : std::exchange(_unpaid, {}))
        Currency::Instance()->AddCurrency(offer.Amount, true);
}

} // namespace game
