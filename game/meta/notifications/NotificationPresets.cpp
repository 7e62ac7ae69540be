#include "game/meta/notifications/NotificationPresets.h"

#include <cmath>

#include "engine/ui/Localize.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/timers/TimerManager.h"
#include "game/meta/events/EventManager.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/meta/rewards/ShopFreeGems.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/quests/QuestsManager.h"
#include "game/shell/wheel/LuckyWheel.h"
#include "game/skins/AGameModeSkin.h"
#include "game/track/AEarningArea.h"
#include "game/track/OfflineEarnings.h"

namespace game
{
namespace
{

using Setup = std::optional<ScheduleSetup>;

constexpr const char* QuestsRefillTimer = "questsRefill";
constexpr int ShortAmountsFrom = 1'000'000;

// Null while the mode is being set up, when nothing in it can be asked.
Ref<GameMode> CompleteMode()
{
    Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() ? mode : nullptr;
}

bool EarnsAnything(const Ref<GameMode>& mode)
{
    return mode && mode->EarningArea() && mode->EarningArea()->GetEarningsPerSec(true) > 0;
}

// For something that runs on a timer: the game is closed until then. Ties are rounded to even.
Setup After(double seconds)
{
    return ScheduleSetup(int(std::nearbyint(seconds)));
}

// Empty if the timer isn't running.
std::optional<double> SecondsLeftOf(const std::string& timer)
{
    Ref<ITimerManager> timers = TimerManager::Service();
    if (timer.empty() || !timers || !timers->IsTimerRunning(timer))
        return {};
    return timers->GetTimerExpirationDuration(*timers->GetTimerInfo(timer));
}

Setup WhenTimerEnds(const std::string& timer)
{
    const std::optional<double> left = SecondsLeftOf(timer);
    return left ? After(*left) : std::nullopt;
}

} // namespace

// ---- Offline earnings ---------------------------------------------------------------------------

void LegacyOfflineEarningsNotificationPreset::Describe(
    TypeBuilder<LegacyOfflineEarningsNotificationPreset>& type)
{
    using Self = LegacyOfflineEarningsNotificationPreset;
    type.Base<ALocalNotificationPreset>()
        .Field("title", &Self::TitleTerm)
        .Field("youEarned", &Self::YouEarnedTerm)
        .Field("delay", &Self::NotificationDelayInSeconds);
}

Setup LegacyOfflineEarningsNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    // The income is checked first: without any, evaluating an absence sends a car to the road.
    Ref<GameMode> mode = CompleteMode();
    if (OfflineEarnings::Settings().IsLimitActive() || !EarnsAnything(mode) ||
        OfflineEarnings::Evaluate(*mode, NotificationDelayInSeconds) <= 0)
        return {};
    return ScheduleSetup(NotificationDelayInSeconds);
}

std::string LegacyOfflineEarningsNotificationPreset::GetLocalizedTextString()
{
    const double amount = OfflineEarnings::Evaluate(*GameMode::Current(), NotificationDelayInSeconds);
    const auto valueOf = [amount](const std::string& name) {
        return name == "AMOUNT" ? std::optional(LargeCurrencyFormatter::Convert(amount, ShortAmountsFrom))
                                : std::nullopt;
    };
    return WithNameOfEvent(Localization::Substitute(YouEarnedTerm.GetTranslation(), valueOf, false));
}

Setup OfflineEarningsLimitNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    const OfflineEarningsSettings& settings = OfflineEarnings::Settings();
    if (!settings.IsLimitActive() || !EarnsAnything(CompleteMode()))
        return {};
    return ScheduleSetup(int(settings.LimitSeconds));
}

// ---- Timers -------------------------------------------------------------------------------------

void TimerExpireNotification::Describe(TypeBuilder<TimerExpireNotification>& type)
{
    type.Base<MergerLocalNotificationPreset>().Field("timer", &TimerExpireNotification::TimerID);
}

Setup TimerExpireNotification::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    return WhenTimerEnds(TimerID);
}

Setup FreeGemsNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    return WhenTimerEnds(ShopFreeGems::TimerID);
}

Setup LuckyWheelNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    Ref<RegeneratingCurrency> spins = LuckyWheel::AdsPerDay();
    const std::optional<TimeSpan> left =
        TimerManager::Service() && spins && GameModeSaveData::Main().IsFeatureUnlocked("LuckyWheel")
            ? spins->GetTimeToNextRecharge()
            : std::nullopt;
    return left ? After(left->TotalSeconds()) : std::nullopt;
}

Setup SpecialOfferAvailableNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    const Ref<TimerController> cooldown = SpecialOffersManager::SpecialOfferCooldownTimerRef();
    if (!TimerManager::Service() || !cooldown || cooldown->State() != TimerState::Running ||
        SpecialOffersManager::Instance()->SpecialOffers().empty()) // the server may have removed them
        return {};
    return After(cooldown->GetRemainingTimeInSeconds());
}

Setup QuestReceivedNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    Ref<GameMode> mode = CompleteMode();
    const std::optional<double> left = SecondsLeftOf(QuestsRefillTimer);
    // During an event the board is paused: it looks empty, but has no free places.
    if (!left || !mode || !mode->QuestsManager() || !mode->QuestsManager()->IsReady() ||
        int(mode->QuestsManager()->ActiveQuests.size()) >= mode->QuestsManager()->MaxActiveQuestCount())
        return {};
    return After(std::trunc(*left));
}

// ---- Live events --------------------------------------------------------------------------------

void EventStartNotificationPreset::Describe(TypeBuilder<EventStartNotificationPreset>& type)
{
    using Self = EventStartNotificationPreset;
    type.Base<ALocalNotificationPreset>()
        .Field("title", &Self::TitleTerm)
        .Field("text", &Self::EventHasStartedTerm);
}

Setup EventStartNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    const std::optional<double> left = SecondsLeftOf(EventManager::TimerID); // may end an event
    const Ref<AEventManager> events = AEventManager::Instance();
    return left && events && !events->CurrentEvent() && events->NextEvent() &&
                   GameModeSaveData::Main().IsFeatureUnlocked("Events")
               ? After(*left)
               : std::nullopt;
}

void EventEndNotificationPreset::Describe(TypeBuilder<EventEndNotificationPreset>& type)
{
    using Self = EventEndNotificationPreset;
    type.Base<ALocalNotificationPreset>()
        .Field("title", &Self::TitleTerm)
        .Field("text", &Self::EventHasEndedTerm);
}

Setup EventEndNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    const std::optional<double> left = SecondsLeftOf(EventManager::TimerID);
    const Ref<AEventManager> events = AEventManager::Instance();
    if (!left || !events || !events->CurrentEvent())
        return {};
    GameModeSaveData& saves = GameModeSaveData::GetSaveData(events->CurrentEventID());
    return saves.IsLoaded() && saves.Economy().CurrentLastUnitLevelDiscovered > 1 ? After(*left)
                                                                                  : std::nullopt;
}

// ---- The track ----------------------------------------------------------------------------------

void TrackNotFullNotificationPreset::Describe(TypeBuilder<TrackNotFullNotificationPreset>& type)
{
    using Self = TrackNotFullNotificationPreset;
    type.Base<MergerLocalNotificationPreset>()
        .Field("delay", &Self::NotificationDelayInSeconds)
        .Field("delayFromRemote", &Self::OverrideFirstTriggerFromRemoteConfig)
        .Field("remoteKey", &Self::FirstTriggerRemoteConfigID);
}

Setup TrackNotFullNotificationPreset::OnRescheduleRequest(std::optional<NotificationOptions>&)
{
    if (OverrideFirstTriggerFromRemoteConfig && !FirstTriggerRemoteConfigID.empty())
        RemoteConfigFetcher::GetValueInto(FirstTriggerRemoteConfigID, this,
                                          &TrackNotFullNotificationPreset::NotificationDelayInSeconds);
    Ref<GameMode> mode = CompleteMode();
    if (!mode || !mode->EarningArea() || dynamic_cast<DummyEarningArea*>(mode->EarningArea().Get()) ||
        mode->EarningArea()->IsFull())
        return {};
    return ScheduleSetup(NotificationDelayInSeconds);
}

} // namespace game
