#include "game/track/OfflineEarnings.h"

#include "engine/core/RunStatic.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/economy/Economy.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/save/SaveData.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr double SmallestOfferedAmount = 100;
constexpr float DelayBeforePayout = 0.3f; // seconds
constexpr int PayoutParts = 3;            // each flies to the counter by itself

RunStatic<std::optional<OfflineEarningsSettings>> TheSettings;

// A clock that was set back pays nothing, and takes nothing.
double SecondsSince(DateTime start)
{
    return std::max(0.0, (Time::UtcNow() - start).TotalSeconds());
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
    if (!*TheSettings)
    {
        OfflineEarningsSettings remote;
        const bool isGiven =
            RemoteConfigFetcher::GetValueImmediately("offline_earnings_settings").TryGetTypedValue(remote);
        *TheSettings = isGiven ? remote : OfflineEarningsSettings::BuiltIn();
    }
    return **TheSettings;
}

void OfflineEarnings::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    MergerGame::Instance()->SignalOnApplicationPause.Add({this, &OfflineEarnings::OnApplicationPause});
    MergerGame::Instance()->SignalOnApplicationQuit.Add({this, &OfflineEarnings::OnApplicationQuit});
}

void OfflineEarnings::Initialize()
{
    _linkedEarningArea = GameMode->EarningArea();
    ComputeOfflineEarnings();
}

void OfflineEarnings::ResetState()
{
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

void OfflineEarnings::SaveTimeForOfflineEarnings()
{
    if (!_linkedEarningArea || !GameMode)
        return;
    OfflineEarningsSO& record = GameMode->SaveData().Earnings();
    record.StartOffline = Time::UtcNow();
    record.Save();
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
    const DateTime start = GameMode->SaveData().Earnings().StartOffline;
    const double seconds = start == DateTime::Max() ? 0 : SecondsSince(start);
    SaveTimeForOfflineEarnings(); // so that the same absence is never paid twice
    GameMode->UnitBoxManager()->MakeUpLostTime(float(seconds));

    if (seconds >= GameMode->Economy().OfflineEarningsRewardThreshold())
        if (const double amount = Evaluate(*GameMode, seconds); amount > SmallestOfferedAmount)
        {
            Ref<AppDataSO> app = SaveData::AppData();
            app->NumTimesOfflineEarningsPresented = app->NumTimesOfflineEarningsPresented + 1;
            OpenOfflineEarningsWindow(amount, seconds);
            return;
        }
    if (const double amount = _linkedEarningArea->GetEarningsPerSec(true) * seconds; amount > 0)
        Currency::Instance()->AddCurrency(GameMode->PrimaryCurrency(), amount,
                                          glm::vec3(-std::numeric_limits<float>::infinity()), true);
}

// ---- The offer ------------------------------------------------------------------------------------

void OfflineEarnings::OpenOfflineEarningsWindow(double amount, double seconds)
{
    const int offer = ++_lastOffer;
    _unpaid[offer] = {GameMode->PrimaryCurrency(), amount};
    const OfflineEarningsContext context{seconds, Settings().LimitSeconds, _unpaid[offer], GameMode,
                                         Settings().AllowInterstitialOnClose.value_or(true)};
    MergerGame::WindowExt()->EnqueuePopUp(WindowID::OfflineEarnings, context,
                                          {this,
                                           [this, offer, seconds](const WindowReturnData& answer)
                                           {
                                               OnWindowClosed(answer, offer, seconds);
                                           }},
                                          {this, []
                                           {
                                               MergerGame::EventAggregator()->Trigger(
                                                   EventOfflineEarningsShown());
                                           }});
}

void OfflineEarnings::OnWindowClosed(const WindowReturnData& answer, int offer, double seconds)
{
    const auto result = answer.Result.ValueOr(OfflineEarningsResult::ClaimedBaseValue);
    int factor = 1;
    const bool isVideo = result == OfflineEarningsResult::DoubledForVideo;
    if (result == OfflineEarningsResult::TripledForDiamonds)
        factor = Settings().DiamondMultiplier;
    else if (result != OfflineEarningsResult::ClaimedBaseValue)
        factor = std::max(Settings().VideoMultiplier, 1); // as the window promised
    if (auto claimed = _unpaid.find(offer); claimed != _unpaid.end())
    {
        claimed->second = double(factor) * claimed->second; // leaving before it is paid must not lose it
        Start(DisplayCurrencyAdd(offer));
    }
    EventOfflineEarningsClaimed claimed(isVideo, float(factor), seconds);
    if (result == OfflineEarningsResult::TutorialClaim)
        claimed.AdWatched.reset();
    MergerGame::EventAggregator()->Trigger(claimed);
}

Routine OfflineEarnings::DisplayCurrencyAdd(int offer)
{
    co_await Seconds(DelayBeforePayout);
    const auto claimed = _unpaid.extract(offer);
    if (!claimed)
        co_return;
    const CurrencyAmount amount = claimed.mapped();
    for (int i = 0; i < PayoutParts; ++i)
        Currency::Instance()->AddCurrency(1.0 / PayoutParts * amount, true);
    OnOfflineEarningsClaimed.Dispatch(amount.Value);
}

void OfflineEarnings::PayWhatIsOpen()
{
    for (const auto& [offer, amount] : std::exchange(_unpaid, {}))
        Currency::Instance()->AddCurrency(amount, true);
}

} // namespace game
