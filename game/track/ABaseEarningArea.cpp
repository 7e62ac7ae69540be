#include "game/track/ABaseEarningArea.h"

#include <limits>

#include "engine/sound/Audio.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/pools/Pools.h"
#include "game/economy_ui/currency/CurrencyAddDisplay.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/economy/Economy.h"
#include "game/shell/events/SpeedEvents.h"
#include "game/shell/windows/WindowID.h"
#include "game/track/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr float ReturnToSlotTweenDuration = 0.15f; // seconds
constexpr float PositionWhenSent = 0.5f;           // half a lap before the first payout

// A gain without a place on the screen: nothing flies to the counter.
constexpr glm::vec3 NoFlight(-std::numeric_limits<float>::infinity());

} // namespace

void FinishLine::Describe(TypeBuilder<FinishLine>& type)
{
    type.Base<Component>();
}

void FinishLine::FinishReached(const CurrencyAmount& amount)
{
    if (Owner().IsActive())
        CurrencyAddDisplay::Spawn(amount, Owner(), {});
}

void ABaseEarningArea::Describe(TypeBuilder<ABaseEarningArea>& type)
{
    type.Base<AGameModeBehaviour>()
        .Field("doubleSpeed", &ABaseEarningArea::_doubleSpeed)
        .Field("earningsMultiplier", &ABaseEarningArea::_earningsMultiplier)
        .Field("finishLine", &ABaseEarningArea::_finishLine)
        .Field("forceDisableTrackInteraction", &ABaseEarningArea::_forceDisableTrackInteraction);
}

bool ABaseEarningArea::DisableTrackInteractionByRemoteConfig()
{
    return RemoteConfigFetcher::GetValueImmediately("disable_track_interaction").Or(false);
}

int ABaseEarningArea::Capacity() const
{
    return GameMode ? GameMode->Economy().RoadSlots() : 0;
}

// ---- Begin and end --------------------------------------------------------------------------------

void ABaseEarningArea::Initialize()
{
    SlotUnitController::OnIsEarningStateChanged().Add({this, &ABaseEarningArea::OnIsEarningStateChanged});
    EarningUnit::OnFinishReachedByAnyUnit().Add({this, &ABaseEarningArea::PayLap});
    if (_doubleSpeed)
        _doubleSpeed->SignalOnTimerStateChange().Add({this, &ABaseEarningArea::OnDoubleSpeedStateChanged});
    if (_earningsMultiplier)
        _earningsMultiplier->SignalOnTimerStateChange().Add({this, &ABaseEarningArea::TellEarningsPerSecond});
    GameMode->Economy().SignalOnUpdateEarnings.Add({this, &ABaseEarningArea::TellEarningsPerSecond});
    GameMode->Economy().SignalOnUpdateSpeed.Add({this, &ABaseEarningArea::UpdateSpeedValue});
    UpdateSpeedValue();
    UpdateMusic();
}

void ABaseEarningArea::ResetState()
{
    SlotUnitController::OnIsEarningStateChanged().Remove({this, &ABaseEarningArea::OnIsEarningStateChanged});
    EarningUnit::OnFinishReachedByAnyUnit().Remove({this, &ABaseEarningArea::PayLap});
    if (_doubleSpeed)
        _doubleSpeed->SignalOnTimerStateChange().Remove({this, &ABaseEarningArea::OnDoubleSpeedStateChanged});
    if (_earningsMultiplier)
        _earningsMultiplier->SignalOnTimerStateChange().Remove(
            {this, &ABaseEarningArea::TellEarningsPerSecond});
    GameMode->Economy().SignalOnUpdateEarnings.Remove({this, &ABaseEarningArea::TellEarningsPerSecond});
    GameMode->Economy().SignalOnUpdateSpeed.Remove({this, &ABaseEarningArea::UpdateSpeedValue});
    for (const Runner& runner : std::exchange(_unitsOnTrack, {}))
        if (runner.OnTrack)
            Pools::UnitsOnTrack().Despawn(runner.OnTrack->Owner());
    _speedPermanentMultiplier = 1;
}

// ---- Laps -----------------------------------------------------------------------------------------

void ABaseEarningArea::OnFrame()
{
    if (!GameMode || _unitsOnTrack.empty())
        return;
    float seconds = Time::DeltaTime() * _speedPermanentMultiplier;
    if (IsDoubleSpeedRunning())
        seconds *= _doubleSpeed->MultiplierValue();
    for (const Runner& runner : _unitsOnTrack)
        runner.OnTrack->Simulate(seconds);
}

void ABaseEarningArea::PayLap(EarningUnit& unit)
{
    CurrencyAmount amount{GameMode->PrimaryCurrency(),
                          GameMode->Economy().GetUnitEarnings(unit.Level()) * double(unit.SecPerLoop())};
    if (_earningsMultiplier && _earningsMultiplier->IsActive())
        amount.Value *= double(_earningsMultiplier->MultiplierValue());
    Currency& wallet = *Currency::Instance();
    wallet.AddCurrency(amount, NoFlight, false);
    wallet.Save(DirtyFlag::OnApplicationPause);
    if (_finishLine)
        _finishLine->FinishReached(amount);
    OnFinishReached.Dispatch(amount.Value);
    unit.OnFinishReachedByThisUnit.Dispatch(amount);
}

void ABaseEarningArea::OnIsEarningStateChanged(SlotUnitController& unit, bool isEarning, bool isOnLoad)
{
    auto found = std::ranges::find_if(_unitsOnTrack, [&](const Runner& r) { return r.Unit.Get() == &unit; });
    if (isEarning && found == _unitsOnTrack.end())
    {
        const float start = isOnLoad ? RandomHelper::GlobalRng().NextFloat(0.25f, 0.5f) : PositionWhenSent;
        _unitsOnTrack.push_back({&unit, &SpawnUnit(unit, start, isOnLoad)});
    }
    else if (!isEarning && found != _unitsOnTrack.end())
    {
        Ref<EarningUnit> runner = found->OnTrack;
        _unitsOnTrack.erase(found);
        AnimateUnitReturnToSlot(unit, *runner);
        Pools::UnitsOnTrack().Despawn(runner->Owner());
    }
    TellEarningsPerSecond();
}

SceneObject& ABaseEarningArea::SpawnRunner(SceneObject& parent)
{
    return Pools::UnitsOnTrack().Spawn(*GameMode->GameModeSkin()->UnitOnTrackTemplate, &parent);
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
}

void ABaseEarningArea::OnDoubleSpeedStateChanged()
{
    TellEarningsPerSecond();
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
    windows.OpenWindowOnRoot(WindowID::SpeedUp, SpeedUpWindowContext{_doubleSpeed},
                             [](const WindowReturnData& answer)
                             {
                                 SpeedUpWindowResult result;
                                 if (answer.TryCastResult(result) && result.SpeedUpActivated)
                                     MergerGame::EventAggregator()->Trigger(
                                         EventSpeedUpNotify(result.IsNitro));
                             });
}

void ABaseEarningArea::UpdateMusic()
{
    const AGameModeSkin& skin = *GameMode->GameModeSkin();
    std::vector<Ref<AudioClip>> playlist;
    for (const AttributedSong& song :
         IsDoubleSpeedRunning() && !skin.TurboMusic.empty() ? skin.TurboMusic : skin.Music)
        playlist.push_back(song.SongAudioClip);
    Audio::PlayMusic(playlist);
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
    if (IsDoubleSpeedRunning())
        earnings *= double(_doubleSpeed->MultiplierValue());
    if (_earningsMultiplier && _earningsMultiplier->IsActive())
        earnings *= double(_earningsMultiplier->MultiplierValue());
    return earnings * double(std::max(1.f, _speedPermanentMultiplier));
}

// ---- The road -------------------------------------------------------------------------------------

void AEarningArea::Describe(TypeBuilder<AEarningArea>& type)
{
    type.Base<ABaseEarningArea>()
        .Field("spline", &AEarningArea::_trackSpline)
        .Field("zones", &AEarningArea::_interactableZones);
}

const SceneObject* AEarningArea::FirstInteractableZone() const
{
    return _interactableZones.empty() ? nullptr : _interactableZones.front().Get();
}

bool AEarningArea::IsInteractableZone(const SceneObject& object) const
{
    return std::ranges::any_of(_interactableZones,
                               [&](const auto& zone) { return zone && object.IsChildOf(*zone); });
}

EarningUnit& AEarningArea::SpawnUnit(SlotUnitController& unit, float startPosition, bool isOnLoad)
{
    auto& runner = *SpawnRunner(_trackSpline->Owner()).Get<UnitOnTrack>();
    runner.Initialize(*GameMode, unit.Level(), startPosition, IsDoubleSpeedRunning(), isOnLoad);
    runner.Show(*_trackSpline, unit);
    return runner;
}

EarningUnit& DummyEarningArea::SpawnUnit(SlotUnitController& unit, float startPosition, bool isOnLoad)
{
    auto& runner = *SpawnRunner(Owner()).Get<EarningUnit>();
    runner.Initialize(*GameMode, unit.Level(), startPosition, IsDoubleSpeedRunning(), isOnLoad);
    return runner;
}

void AEarningArea::AnimateUnitReturnToSlot(SlotUnitController& unit, EarningUnit& runner)
{
    unit.TweenFrom(runner.Owner().Position(), ReturnToSlotTweenDuration);
}

} // namespace game
