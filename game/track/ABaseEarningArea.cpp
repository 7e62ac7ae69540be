#include "game/track/ABaseEarningArea.h"

#include "engine/sound/Audio.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/slots/SlotManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/pools/Pools.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/track/effects/FinishLine.h"

namespace game
{
namespace
{

constexpr float InitialPosition = 0.5f; // half a lap before the first payout

} // namespace

void ABaseEarningArea::Describe(TypeBuilder<ABaseEarningArea>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("doubleSpeed", &ABaseEarningArea::_doubleSpeed)
        .Field("earningsMultiplier", &ABaseEarningArea::_earningsMultiplier)
        .Field("finishLine", &ABaseEarningArea::_finishLine)
        .Field("forceDisableTrackInteraction", &ABaseEarningArea::_forceDisableTrackInteraction);
}

Ref<ABaseEarningArea> ABaseEarningArea::Current()
{
    const Ref<game::GameMode> mode = game::GameMode::Current();
    return mode ? mode->EarningArea() : Ref<ABaseEarningArea>();
}

bool ABaseEarningArea::DisableTrackInteractionByRemoteConfig()
{
    return RemoteConfigFetcher::GetValueImmediately("disable_track_interaction").Or(false);
}

int ABaseEarningArea::Capacity() const
{
    return GameMode ? GameMode->Economy().RoadSlots() : 0;
}

// ---- Start and end --------------------------------------------------------------------------------

void ABaseEarningArea::Initialize()
{
    Listen(SlotUnitController::OnIsEarningStateChanged(), &ABaseEarningArea::OnIsEarningStateChanged);
    Listen(EarningUnit::OnFinishReachedByAnyUnit(), &ABaseEarningArea::PayLap);
    if (_doubleSpeed)
        Listen(_doubleSpeed->SignalOnTimerStateChange(), &ABaseEarningArea::OnDoubleSpeedStateChanged);
    if (_earningsMultiplier)
        Listen(_earningsMultiplier->SignalOnTimerStateChange(), &ABaseEarningArea::NotifyEarningsChanged);
    Listen(GameMode->Economy().SignalOnUpdateEarnings, &ABaseEarningArea::NotifyEarningsChanged);
    Listen(GameMode->Economy().SignalOnUpdateSpeed, &ABaseEarningArea::UpdateSpeedValue);
    Listen(ABaseSlotController::SignalOnContentChanged(), &ABaseEarningArea::OnSlotContentChanged);
    UpdateSpeedValue();
    UpdateMusic();
}

void ABaseEarningArea::ResetState()
{
    _isBestEarningsDirty = false;
    _playlist.clear();
    for (const Runner& runner : std::exchange(_unitsOnTrack, {}))
        if (runner.OnTrack)
            DespawnUnit(*runner.OnTrack);
    _speedPermanentMultiplier = 1;
}

// ---- Laps -----------------------------------------------------------------------------------------

void ABaseEarningArea::OnFrame()
{
    if (!GameMode)
        return;
    UpdateBestEarnings();
    // Called even if the track is empty: this is how listeners are told that nitro has ended.
    const float seconds = Time::DeltaTime() * GetSpeedFactor();
    for (size_t i = 0; i < _unitsOnTrack.size(); ++i) // by index: a payout may send another unit out
        _unitsOnTrack[i].OnTrack->Simulate(seconds);
}

void ABaseEarningArea::PayLap(EarningUnit& unit, EarningLap lap)
{
    CurrencyAmount amount{GameMode->PrimaryCurrency(),
                          GameMode->Economy().GetUnitEarnings(lap.Level) * double(lap.Seconds)};
    if (_earningsMultiplier && _earningsMultiplier->IsActive())
        amount.Value *= double(_earningsMultiplier->MultiplierValue());
    Currency& wallet = *Currency::Instance();
    wallet.AddCurrency(amount, Currency::NoFlyIn, false);
    wallet.Save(DirtyFlag::OnApplicationPause);
    if (_finishLine)
        _finishLine->FinishReached(&unit, amount);
    OnFinishReached.Dispatch(amount.Value);
    unit.OnFinishReachedByThisUnit.Dispatch(amount);
}

void ABaseEarningArea::OnIsEarningStateChanged(SlotUnitController& unit, bool isEarning, bool isOnLoad)
{
    auto found = std::ranges::find_if(_unitsOnTrack, [&](const Runner& r) { return r.Unit.Get() == &unit; });
    if (isEarning && found == _unitsOnTrack.end())
    {
        const float start = isOnLoad ? GenerateRandomStartPosition() : InitialPosition;
        _unitsOnTrack.push_back({&unit, &SpawnUnit(unit, start, isOnLoad)});
    }
    else if (!isEarning && found != _unitsOnTrack.end())
    {
        Ref<EarningUnit> runner = found->OnTrack;
        _unitsOnTrack.erase(found);
        AnimateUnitReturnToSlot(unit, *runner);
        DespawnUnit(*runner);
    }
    NotifyEarningsChanged();
}

float ABaseEarningArea::GenerateRandomStartPosition() const
{
    return RandomHelper::GlobalRng().NextFloat(0.25f, 0.5f);
}

const SceneObject& ABaseEarningArea::GetUnitOnTrackTemplate(int) const
{
    return *GameMode->GameModeSkin()->UnitOnTrackTemplate;
}

void ABaseEarningArea::DespawnUnit(EarningUnit& unit)
{
    Pools::UnitsOnTrack().Despawn(unit.Owner());
}

EarningUnit* ABaseEarningArea::GetEarningUnit(const SlotUnitController& unit) const
{
    for (const Runner& runner : _unitsOnTrack)
        if (runner.Unit.Get() == &unit)
            return runner.OnTrack;
    return nullptr;
}

// ---- Speed and earnings ---------------------------------------------------------------------------

void ABaseEarningArea::UpdateSpeedValue()
{
    Economy& economy = GameMode->Economy();
    _speedPermanentMultiplier = 1;
    if (economy.GetShopUpgradeCurrentLevel(UpgradeType::Speed) > 0)
        _speedPermanentMultiplier += economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType::Speed);
    OnSpeedMultiplierUpdated.Dispatch(_speedPermanentMultiplier);
    NotifyEarningsChanged();
}

float ABaseEarningArea::GetSpeedFactor() const
{
    return _speedPermanentMultiplier * (IsDoubleSpeedRunning() ? _doubleSpeed->MultiplierValue() : 1.f);
}

void ABaseEarningArea::ActivateEarningsMultiplier(double seconds)
{
    _earningsMultiplier->AddTimeOrStart(seconds);
    MergerGame::EventAggregator()->Trigger(EventEarningMultiplierGained());
}

void ABaseEarningArea::OnDoubleSpeedStateChanged()
{
    NotifyEarningsChanged();
    for (const Runner& runner : _unitsOnTrack)
        runner.OnTrack->SetTurboActive(IsDoubleSpeedRunning());
    UpdateMusic();
}

void ABaseEarningArea::OpenSpeedUpWindow()
{
    WindowManager& windows = *MergerGame::WindowMgr();
    Ref<WindowDetail> open = windows.GetWindowDetail(*windows.GetWindowDefinitionFromID(WindowID::SpeedUp));
    if (open && windows.IsWindowOpened(*open))
    {
        if (windows.GetTopWindow() == open)
            return;
        windows.CloseWindowImmediately(*open);
    }
    windows.OpenWindowOnRoot(
        WindowID::SpeedUp, SpeedUpWindowContext{_doubleSpeed}, [](const WindowReturnData& answer) {
            SpeedUpWindowResult result;
            if (answer.TryCastResult(result) && result.SpeedUpActivated)
                MergerGame::EventAggregator()->Trigger(EventSpeedUpNotify(result.IsNitro));
        });
}

void ABaseEarningArea::UpdateMusic()
{
    const AGameModeSkin& skin = *GameMode->GameModeSkin();
    std::vector<Ref<AudioClip>> playlist;
    for (const AttributedSong& song :
         IsDoubleSpeedRunning() && !skin.TurboMusic.empty() ? skin.TurboMusic : skin.Music)
        playlist.push_back(song.SongAudioClip);
    if (playlist == _playlist)
        return; // nitro and double speed share a song, which keeps playing
    const bool isSameTheme = !std::exchange(_playlist, playlist).empty(); // a theme's songs share their beat
    Audio::PlayMusic(playlist, isSameTheme);
}

// ---- Earnings -------------------------------------------------------------------------------------

void ABaseEarningArea::NotifyEarningsChanged()
{
    _isBestEarningsDirty = true;
    OnEarningsPerSecondChanged.Dispatch();
}

void ABaseEarningArea::UpdateBestEarnings()
{
    if (!_isBestEarningsDirty || !GameMode->IsInitializationComplete())
        return;
    _isBestEarningsDirty = false;
    GameMode->Economy().SetHighestLifetimeSlotsEarnings(GetCurrentEarningsSumFromAllSlots());
}

double ABaseEarningArea::GetRawEarningsPerSec() const
{
    double sum = 0;
    for (const Runner& runner : _unitsOnTrack)
        sum += GameMode->Economy().GetUnitEarnings(runner.OnTrack->Level());
    return sum;
}

double ABaseEarningArea::GetEarningsPerSec(bool includeMultipliers) const
{
    double earnings = GetRawEarningsPerSec();
    if (!includeMultipliers)
        return earnings;
    if (_earningsMultiplier && _earningsMultiplier->IsActive())
        earnings *= double(_earningsMultiplier->MultiplierValue());
    return earnings * double(GetSpeedFactor()) * PaymentsPerLap();
}

double ABaseEarningArea::GetEarningsWhileAway(double beganSecondsAgo, double seconds) const
{
    double secondsWithoutBonus = 0;
    for (double passed = 0; passed < seconds; ++passed)
    {
        double step = std::min(1.0, seconds - passed);
        for (const TemporaryMultiplier* bonus :
             {_earningsMultiplier.Get(), static_cast<TemporaryMultiplier*>(_doubleSpeed.Get())})
            if (bonus)
                step *= double(bonus->MultiplierValueAgo(beganSecondsAgo - passed));
        secondsWithoutBonus += step;
    }
    return GetRawEarningsPerSec() * PaymentsPerLap() * double(_speedPermanentMultiplier) *
           secondsWithoutBonus;
}

double ABaseEarningArea::GetCurrentEarningsSumFromAllSlots() const
{
    double sum = 0;
    for (const Ref<ABaseSlotController>& slot : GameMode->SlotManager()->Slots())
        if (const auto* unit = slot->ContentAs<SlotUnitController>())
            sum += GameMode->Economy().GetUnitEarnings(unit->Level());
    return sum;
}

ABaseEarningArea::TimeSkipComputationResult
ABaseEarningArea::ComputeEarningsAfterTimeSkip(float minutesToSkip) const
{
    constexpr double SecondsPerMinute = 60;
    const Economy& economy = GameMode->Economy();
    // If nothing has been on the board yet, counts what a first unit would earn.
    const double best = std::max({economy.HighestLifetimeSlotsEarnings(), GetCurrentEarningsSumFromAllSlots(),
                                  economy.GetUnitEarnings(1)});
    return {{GameMode->PrimaryCurrency(), best * double(minutesToSkip) * SecondsPerMinute}, minutesToSkip};
}

void ABaseEarningArea::TimeSkipComputationResult::Apply() const
{
    velk::Currency::Instance()->AddCurrency(Currency, true);
    MergerGame::EventAggregator()->Trigger(EventTimePotionClaimed(Minutes, Currency));
}

} // namespace game
