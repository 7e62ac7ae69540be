#include "game/meta/offers/SpecialOffersManager.h"

#include <algorithm>
#include <limits>

#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr double SecondsPerHour = 3600;

// Infinite if it has never happened.
double SecondsSince(std::optional<DateTime> time)
{
    return time ? DateTimeHelper::SecondsSince(*time, TimerManager::Now())
                : std::numeric_limits<double>::infinity();
}

} // namespace

void SpecialOffersManager::Describe(TypeBuilder<SpecialOffersManager>& type)
{
    type.Base<Component>()
        .Implements<ISpecialOffers>()
        .Field("timer", &SpecialOffersManager::SpecialOfferTimer)
        .Field("cooldown", &SpecialOffersManager::SpecialOfferCooldownTimer);
}

Ref<TimerController> SpecialOffersManager::SpecialOfferTimerRef()
{
    const Ref<SpecialOffersManager> manager = Instance();
    return manager ? manager->SpecialOfferTimer : nullptr;
}

Ref<TimerController> SpecialOffersManager::SpecialOfferCooldownTimerRef()
{
    const Ref<SpecialOffersManager> manager = Instance();
    return manager ? manager->SpecialOfferCooldownTimer : nullptr;
}

void SpecialOffersManager::Initialize()
{
    AGame::RegisterService<ISpecialOffers>(this);
    RemoteConfigFetcher::DoWhenFetchFinished({this, &SpecialOffersManager::OnConfigFetched});
}

void SpecialOffersManager::OnDestroy()
{
    AGame::UnregisterService<ISpecialOffers>(this);
    Singleton::OnDestroy();
}

void SpecialOffersManager::OnConfigFetched()
{
    if (SpecialOffersConfig config;
        RemoteConfigFetcher::GetValueImmediately("special_offers_v2").TryGetTypedValue(config))
    {
        // An offer without any time would be over before the player sees it.
        if (std::erase_if(config.SpecialOffers,
                          [](const auto& offer) { return !offer || !(offer->HourDuration > 0); }) > 0)
            LogRejectedValue("special_offers_v2.hrs", "is 0 or less for an offer, which will never start");
        Config = std::move(config);
    }
    if (IsActiveAndEnabled())
        OnOfferTimerStateChange(SpecialOfferTimer->State());
}

// ---- The two timers -----------------------------------------------------------------------------

void SpecialOffersManager::OnEnable()
{
    Singleton::OnEnable();
    Listen(SpecialOfferTimer->SignalOnTimerStateChange(), &SpecialOffersManager::OnOfferTimerStateChange);
    OnOfferTimerStateChange(SpecialOfferTimer->State());
}

void SpecialOffersManager::OnOfferTimerStateChange(TimerState newState)
{
    switch (newState)
    {
    case TimerState::Undefined:
    case TimerState::NotRunning:
        return;
    case TimerState::Running:
        SpecialOfferCooldownTimer->ExpireTimer();
        ActivateRunningOffer();
        return;
    case TimerState::Expired:
        if (_pausedTimerRemainingSeconds > 0)
            return; // the player is just taking it
        ActiveOfferIndex = -1;
        StartCooldown();
        return;
    }
    throw ArgumentOutOfRange("newState", std::to_string(int(newState)));
}

void SpecialOffersManager::ActivateRunningOffer()
{
    Ref<SpecialOfferRewardPack> offer;
    const bool isKnown = TryGetOfferByID(SpecialOfferTimer->TimerParam(), offer);
    ActiveOfferIndex = isKnown ? GetOfferIndex(*offer) : -1;
    // If only the server's list is missing, the offer may continue at the next start.
    if (!isKnown && Config && RemoteConfigFetcher::CurrentState() == FetchState::Successful)
        SpecialOfferTimer->ExpireTimer();
}

double SpecialOffersManager::SecondsToNextOffer() const
{
    const double delay = Config ? Config->SharedParameters.MinDelayHours * SecondsPerHour : 0;
    return delay - SecondsSince(SaveData::AppData()->LastShownSpecialOfferTime);
}

void SpecialOffersManager::StartCooldown()
{
    if (!SaveData::IsLoaded())
        return;
    if (const double seconds = SecondsToNextOffer(); seconds > 0)
        SpecialOfferCooldownTimer->StartTimer(seconds);
}

// ---- Starting an offer --------------------------------------------------------------------------

bool SpecialOffersManager::TryStartOffer()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (IsOfferTimerRunning() || !mode || !mode->IsMainGameMode() || SecondsToNextOffer() > 0 ||
        !ChooseNewActiveOffer())
        return false;
    const Ref<SpecialOfferRewardPack> offer = GetActiveOffer();
    SpecialOfferTimer->StartTimer(offer->DurationInSeconds(), offer->ID);
    SaveData::AppData()->RegisterSpecialOfferStarted(offer->ID);
    return true;
}

bool SpecialOffersManager::ChooseNewActiveOffer()
{
    const std::vector<float> weights = GetOfferWeights();
    if (std::ranges::all_of(weights, [](float weight) { return weight == 0; }))
        return false;
    ActiveOfferIndex = RandomHelper::RandomWeighted(weights);
    return true;
}

std::vector<float> SpecialOffersManager::GetOfferWeights() const
{
    std::vector<float> weights(SpecialOffers().size());
    const int highestShown = GetHighestShownOfferIndex(), highestBought = GetHighestBoughtOfferIndex();
    float bestRate = -1;
    for (int i = int(weights.size()) - 1; i >= 0; --i)
    {
        const SpecialOfferRewardPack& offer = *SpecialOffers()[size_t(i)];
        const float rate = GetOfferSuccessRate(i);
        if (!offer.IsConditionsMet() || i > highestShown + 1 || rate <= bestRate || i > highestBought + 1)
            continue;
        if (rate <= 0)
        {
            weights[size_t(i)] = 1 / float(GetTimesOfferExpired(offer.ID) + 2);
            continue;
        }
        weights[size_t(i)] = float(i + 1) * rate;
        bestRate = rate;
    }
    return weights;
}

// ---- Showing an offer ---------------------------------------------------------------------------

bool SpecialOffersManager::TryShowActiveOfferOrStartNew()
{
    if (!IsActiveAndEnabled() || (!IsOfferTimerRunning() && !TryStartOffer()))
        return false;
    const Ref<SpecialOfferRewardPack> offer = GetActiveOffer();
    if (!offer) // just taken: its timer ends in the next frame
        return false;
    const double sinceShown = SecondsSince(SaveData::AppData()->GetSpecialOfferLastShownTime(offer->ID));
    if (sinceShown < Config->SharedParameters.MinShowDelayHours * SecondsPerHour || IsSuppressedPopUps() ||
        !Interruptions::IsCooldownOver())
        return false;
    ShowActiveOffer();
    return true;
}

void SpecialOffersManager::ShowActiveOffer()
{
    if (IsSuppressedPopUps())
        return;
    Interruptions::StartCooldown();
    OpenSpecialOfferWindow(SpecialOfferSource::PopUp, GetActiveOffer(),
                           [](const auto&) { Interruptions::StartCooldown(); });
}

void SpecialOffersManager::OpenSpecialOfferWindow(SpecialOfferSource source,
                                                  const Ref<SpecialOfferRewardPack>& offer,
                                                  Action<std::optional<SpecialOfferWindowResult>> onClosed)
{
    auto answer = [onClosed](const WindowReturnData& returned) {
        SpecialOfferWindowResult result;
        onClosed(returned.TryCastResult(result) ? std::optional(result) : std::nullopt);
    };
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::SpecialOffer, SpecialOfferContext{source, offer},
                                              answer);
}

// ---- Accepting an offer -------------------------------------------------------------------------

void SpecialOffersManager::PauseTimer()
{
    _pausedTimerRemainingSeconds = IsOfferTimerRunning() ? SpecialOfferTimer->GetRemainingTimeInSeconds() : 0;
    SpecialOfferTimer->ExpireTimer();
}

void SpecialOffersManager::OnOfferAccepted(const SpecialOfferRewardPack& offer, SpecialOfferSource source)
{
    _pausedTimerRemainingSeconds = 0;
    SaveData::AppData()->RegisterSpecialOfferShown(offer.ID);
    StartCooldown();
    ReportResult(offer, source, false);
    ActiveOfferIndex = -1;
}

void SpecialOffersManager::ReportResult(const SpecialOfferRewardPack& offer, SpecialOfferSource source,
                                        bool isCancel) const
{
    EventSpecialOfferResult result(GetOfferIndex(offer), offer.Diamonds, offer.GetRewardsForAnalytics(),
                                   isCancel, source);
    // The window closes even if a listener fails.
    WindowManager::Guarded([&] { MergerGame::EventAggregator()->Trigger(result); });
}

// ---- All offers ---------------------------------------------------------------------------------

const std::vector<Ref<SpecialOfferRewardPack>>& SpecialOffersManager::SpecialOffers() const
{
    static const std::vector<Ref<SpecialOfferRewardPack>> None;
    return Config ? Config->SpecialOffers : None;
}

Ref<SpecialOfferRewardPack> SpecialOffersManager::GetActiveOffer() const
{
    const bool isInList = ActiveOfferIndex >= 0 && ActiveOfferIndex < int(SpecialOffers().size());
    return isInList ? SpecialOffers()[size_t(ActiveOfferIndex)] : nullptr;
}

int SpecialOffersManager::GetOfferIndex(const SpecialOfferRewardPack& offer) const
{
    const auto found = std::ranges::find(SpecialOffers(), &offer, &Ref<SpecialOfferRewardPack>::Get);
    return found == SpecialOffers().end() ? -1 : int(found - SpecialOffers().begin());
}

bool SpecialOffersManager::TryGetOfferByID(const std::string& id, Ref<SpecialOfferRewardPack>& offer) const
{
    const auto found = std::ranges::find(SpecialOffers(), id, [](const auto& one) { return one->ID; });
    offer = found == SpecialOffers().end() ? nullptr : *found;
    return offer;
}

std::vector<float> SpecialOffersManager::GetOfferSuccessRates() const
{
    std::vector<float> rates;
    for (int i = 0; i < int(SpecialOffers().size()); ++i)
        rates.push_back(GetOfferSuccessRate(i));
    return rates;
}

float SpecialOffersManager::GetOfferSuccessRate(int index) const
{
    const std::string& id = SpecialOffers()[size_t(index)]->ID;
    const int expired = GetTimesOfferExpired(id);
    const int bought = SaveData::AppData()->GetNumTimesSpecialOfferBought(id);
    return expired <= 0 ? 1 : float(bought) / float(bought + expired);
}

int SpecialOffersManager::GetTimesOfferExpired(const std::string& id) const
{
    const AppDataSO& saved = *SaveData::AppData();
    const Ref<SpecialOfferRewardPack> active = GetActiveOffer();
    const int running = active && active->ID == id ? 1 : 0;
    return saved.GetNumTimesSpecialOfferStarted(id) - saved.GetNumTimesSpecialOfferBought(id) - running;
}

template <class Predicate>
int SpecialOffersManager::HighestIndexWhere(Predicate predicate) const
{
    int index = int(SpecialOffers().size()) - 1;
    while (index >= 0 && !predicate(SpecialOffers()[size_t(index)]->ID))
        --index;
    return index;
}

int SpecialOffersManager::GetHighestShownOfferIndex() const
{
    return HighestIndexWhere([](const std::string& id) {
        return SaveData::AppData()->GetSpecialOfferLastShownTime(id).has_value();
    });
}

int SpecialOffersManager::GetHighestBoughtOfferIndex() const
{
    return HighestIndexWhere([](const std::string& id) {
        return SaveData::AppData()->GetSpecialOfferLastBoughtTime(id).has_value();
    });
}

// ---- For developers -----------------------------------------------------------------------------

void SpecialOffersManager::DebugExpireCurrentOffer(float delay)
{
    if (!IsOfferTimerRunning())
        TryStartOffer();
    if (Config)
        SaveData::AppData()->LastShownSpecialOfferTime =
            TimerManager::Now() - TimeSpan::FromHours(Config->SharedParameters.MinDelayHours);
    if (IsOfferTimerRunning())
        SpecialOfferTimer->AddTime(double(delay) - SpecialOfferTimer->GetRemainingTimeInSeconds());
}

void SpecialOfferDebugHelper::Describe(TypeBuilder<SpecialOfferDebugHelper>& type)
{
    type.Base<Component>().Operation("ExpireCurrentOfferIn", &SpecialOfferDebugHelper::ExpireCurrentOfferIn);
}

void SpecialOfferDebugHelper::ExpireCurrentOfferIn(float seconds)
{
    if (const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance())
        manager->DebugExpireCurrentOffer(seconds);
}

} // namespace game
