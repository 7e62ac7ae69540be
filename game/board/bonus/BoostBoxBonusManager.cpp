#include "game/board/bonus/BoostBoxBonusManager.h"

#include "engine/base/Random.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr const char* Feature = "BoostBox";
constexpr double DelayAfterUnlock = 5; // seconds

} // namespace

void BoostBoxConfig::Describe(TypeBuilder<BoostBoxConfig>& type)
{
    type.Field("SpawnIntervalMin", &BoostBoxConfig::SpawnIntervalMin)
        .Field("SpawnIntervalMax", &BoostBoxConfig::SpawnIntervalMax)
        .Field("ExpirationDuration", &BoostBoxConfig::ExpirationDuration);
}

void BoostBoxBonusManager::Describe(TypeBuilder<BoostBoxBonusManager>& type)
{
    type.Base<ABonusManager>()
        .Field("cooldown", &BoostBoxBonusManager::_cooldownTimer)
        .Operation("OnFeatureUnlocked", &BoostBoxBonusManager::OnFeatureUnlocked);
}

void BoostBoxBonusManager::OnCreate()
{
    ABonusManager::OnCreate();
    RemoteConfigFetcher::GetValue("boost_box", {this, [this](const RemoteConfigValue& value) {
                                                    BoostBoxConfig remote;
                                                    if (!value.TryGetTypedValue(remote))
                                                        return;
                                                    if (remote.IsSane())
                                                        _config = remote;
                                                    else
                                                        LogRejectedValue("boost_box",
                                                                         "has a time of 0 or less");
                                                }});
}

Ref<WindowDefinition> BoostBoxBonusManager::GetBonusWindowDefinition()
{
    if (!_boxWindowDef)
        _boxWindowDef = MergerGame::WindowMgr()->GetWindowDefinitionFromID(WindowID::BoxWindow);
    return _boxWindowDef;
}

void BoostBoxBonusManager::Initialize()
{
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &BoostBoxBonusManager::OnNewUnit);
    // The timer switches to the new mode only once the mode has loaded; before that it has no cooldown.
    if (IsUnlocked())
        game::GameMode::DoWhenLoaded({this, &BoostBoxBonusManager::InitializeTimer});
}

bool BoostBoxBonusManager::IsUnlocked() const
{
    return FeatureUnlockLevels::Instance()->IsFeatureUnlocked(
        Feature, GameMode->Economy().LifetimeLastUnitLevelDiscovered());
}

void BoostBoxBonusManager::ResetState()
{
    _isListeningToTimer = false;
    SetSpawnPending(false);
}

void BoostBoxBonusManager::OnNewUnit(const EventNewUnitLevelDiscovered& event)
{
    // The level may be higher than the one that unlocks the feature: a new unit may skip that one.
    if (!_isListeningToTimer && event.GameMode == GameMode->Definition() && IsUnlocked())
        OnFeatureUnlocked();
}

void BoostBoxBonusManager::OnFeatureUnlocked()
{
    _cooldownTimer->StartTimer(DelayAfterUnlock);
    InitializeTimer();
}

void BoostBoxBonusManager::InitializeTimer()
{
    // The saved wait may come from a remote time that has been corrected since.
    if (_cooldownTimer->GetRemainingTimeInSeconds() > double(_config.SpawnIntervalMax))
        RestartCooldownTimer();
    if (!std::exchange(_isListeningToTimer, true))
        Listen(_cooldownTimer->SignalOnTimerStateChange(), &BoostBoxBonusManager::OnTimerStateChanged);
    OnTimerStateChanged(_cooldownTimer->State());
}

void BoostBoxBonusManager::OnShow()
{
    ABonusManager::OnShow();
    if (GameMode && GameMode->IsInitializationComplete() && IsUnlocked() &&
        _cooldownTimer->State() != TimerState::Running && !_isSpawnPending && !IsBoostBoxOnBoard())
        RestartCooldownTimer();
}

void BoostBoxBonusManager::RestartCooldownTimer()
{
    _cooldownTimer->StartTimer(double(random::Range(_config.SpawnIntervalMin, _config.SpawnIntervalMax)));
}

// ---- Boxes ------------------------------------------------------------------------------------------

void BoostBoxBonusManager::OnTimerStateChanged(TimerState state)
{
    if (state != TimerState::Running)
        SpawnBoostBoxWhenReady();
}

void BoostBoxBonusManager::SpawnBoostBoxWhenReady()
{
    if (!_isSpawnPending && !IsBoostBoxOnBoard() && !TrySpawnBoostBox())
        SetSpawnPending(true);
}

// Merges make room. Waiting boxes are placed in the order in which they came due.
void BoostBoxBonusManager::SetSpawnPending(bool pending)
{
    _isSpawnPending = pending;
    if (pending)
        SlotInteractionManager::SignalOnMergeUnits().Add({this, &BoostBoxBonusManager::OnMerge});
    else
        SlotInteractionManager::SignalOnMergeUnits().Remove({this, &BoostBoxBonusManager::OnMerge});
}

bool BoostBoxBonusManager::TrySpawnBoostBox()
{
    const BonusType cargo = ChooseCargoType();
    if (cargo == BonusType::Undefined || !GameMode->UnitBoxManager()->SpawnBox(Make<BoostBoxSO>(cargo)))
        return false;
    SetSpawnPending(false);
    return true;
}

bool BoostBoxBonusManager::IsBoostBoxOnBoard()
{
    return std::ranges::any_of(game::GameMode::Current()->SlotManager()->Slots(),
                               [](const Ref<ABaseSlotController>& slot) {
                                   return dynamic_cast<const BoostBoxSO*>(slot->Data().Content());
                               });
}

} // namespace game
