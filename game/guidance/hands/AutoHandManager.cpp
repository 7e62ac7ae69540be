#include "game/guidance/hands/AutoHandManager.h"

#include <ranges>

#include "engine/core/RunStatic.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/TrashBin.h"
#include "game/board/hands/AutoHandController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

constexpr AutoMergeConfig BuiltIn{20, 200, 120};
constexpr float MaxDuration = 86400;  // seconds
constexpr double DelayAfterBox = 0.5; // seconds

RunStatic<std::optional<AutoMergeConfig>> RemoteConfig;

} // namespace

void AutoMergeConfig::Describe(TypeBuilder<AutoMergeConfig>& type)
{
    type.Field("SecFree", &AutoMergeConfig::SecFree)
        .Field("SecVideo", &AutoMergeConfig::SecVideo)
        .Field("SecCooldown", &AutoMergeConfig::SecCooldown);
}

void AutoHandManager::Describe(TypeBuilder<AutoHandManager>& type)
{
    type.Base<AHandManager>()
        .Field("delay", &AutoHandManager::_delayBetweenHints)
        .Field("timer", &AutoHandManager::_autoHandTimer)
        .Field("cooldown", &AutoHandManager::_cooldownTimer);
}

const AutoMergeConfig& AutoHandManager::Config()
{
    if (!*RemoteConfig)
    {
        const RemoteConfigValue value = RemoteConfigFetcher::GetValueImmediately("auto_merge");
        if (!value.HasValue()) // it may still come
            return BuiltIn;
        AutoMergeConfig config;
        if (!value.TryGetTypedValue(config))
            config = BuiltIn;
        const auto credible = [](const char* name, float builtIn, float& seconds) {
            seconds = RemoteIfCredible(name, builtIn, seconds, 1.f, MaxDuration);
        };
        credible("auto_merge.SecFree", BuiltIn.SecFree, config.SecFree);
        credible("auto_merge.SecVideo", BuiltIn.SecVideo, config.SecVideo);
        credible("auto_merge.SecCooldown", BuiltIn.SecCooldown, config.SecCooldown);
        *RemoteConfig = config;
    }
    return **RemoteConfig;
}

AutoHandController& AutoHandManager::Hand() const
{
    return dynamic_cast<AutoHandController&>(*HelpHand);
}

// ---- Time ---------------------------------------------------------------------------------------

bool AutoHandManager::IsPaused() const
{
    return _autoHandTimer && SaveData::AppData()->AutoHandRemainingTime.Get();
}

void AutoHandManager::AddSeconds(float seconds)
{
    if (!_autoHandTimer)
        return;
    _hasOfferedSpare = false;
    AppDataSO& record = *SaveData::AppData();
    if (_cooldownTimer->State() == TimerState::Running)
        _cooldownTimer->ExpireTimer();
    // A video sends the game to the background, which pauses the timer: add the seconds to the saved time.
    if (record.AutoHandRemainingTime.Get())
        record.AutoHandRemainingTime = *record.AutoHandRemainingTime.Get() + double(seconds);
    else if (_autoHandTimer->State() == TimerState::Running)
        _autoHandTimer->AddTime(seconds);
    else
        _autoHandTimer->StartTimer(seconds);
    if (_isViewVisible)
        UnpauseTimerIfPaused();
    if (!record.HasEverActivatedAutoMerge)
        FillBoardWithBoxes();
}

// On the first activation, there should be a lot to see.
void AutoHandManager::FillBoardWithBoxes()
{
    const int level = GameMode->Economy().GetFreeUnitBoxLevel();
    bool hasRoom = true;
    while (hasRoom)
        hasRoom = GameMode->UnitBoxManager()->SpawnBox(level, BoxQuality::FreeBox) != nullptr;
    SaveData::AppData()->HasEverActivatedAutoMerge = true;
}

void AutoHandManager::OnAutoHandTimerStateChange(TimerState state)
{
    const bool isRunning = state == TimerState::Running;
    Owner().SetActive(isRunning);
    if (GameMode && GameMode->HelpHandManager())
        GameMode->HelpHandManager()->SetSuppressedBy(*this, isRunning);
    if (state == TimerState::Expired && _cooldownTimer->State() != TimerState::Running && !IsPaused() &&
        IsInitialized())
        _cooldownTimer->StartTimer(Config().SecCooldown);
}

// The remaining time is stored first: that distinguishes a pause from a natural end.
void AutoHandManager::PauseTimerIfRunning()
{
    if (!_autoHandTimer || IsPaused() || _cooldownTimer->State() == TimerState::Running ||
        _autoHandTimer->State() != TimerState::Running)
        return;
    SaveData::AppData()->AutoHandRemainingTime = _autoHandTimer->GetRemainingTimeInSeconds();
    _autoHandTimer->ExpireTimer();
}

void AutoHandManager::UnpauseTimerIfPaused()
{
    if (!IsPaused())
        return;
    _autoHandTimer->StartTimer(*SaveData::AppData()->AutoHandRemainingTime.Get());
    SaveData::AppData()->AutoHandRemainingTime = std::nullopt;
}

void AutoHandManager::OnCreate()
{
    AHandManager::OnCreate();
    MergerGame::Instance()->SignalOnApplicationPause.Add({this, &AutoHandManager::OnApplicationPause});
    MergerGame::Instance()->SignalOnApplicationQuit.Add({this, &AutoHandManager::OnApplicationQuit});
}

void AutoHandManager::OnDestroy()
{
    PauseTimerIfRunning();
    AHandManager::OnDestroy();
}

void AutoHandManager::OnApplicationPause(bool paused)
{
    if (!paused && _isViewVisible)
        UnpauseTimerIfPaused();
    else if (paused && !_isQuitting)
        PauseTimerIfRunning();
}

void AutoHandManager::OnApplicationQuit()
{
    PauseTimerIfRunning();
    _isQuitting = true;
}

// Its own object is inactive while the timer is paused: only the parent view tells when the board is back.
void AutoHandManager::OnShowView(BaseParentViewBehaviour* parentView)
{
    AHandManager::OnShowView(parentView);
    if (IsInitialized())
        UnpauseTimerIfPaused();
}

void AutoHandManager::OnHideView(BaseParentViewBehaviour* parentView)
{
    PauseTimerIfRunning();
    AHandManager::OnHideView(parentView);
}

void AutoHandManager::Initialize()
{
    if (_autoHandTimer)
    {
        Listen(_autoHandTimer->SignalOnTimerStateChange(), &AutoHandManager::OnAutoHandTimerStateChange);
        OnAutoHandTimerStateChange(_autoHandTimer->State());
    }
    AHandManager::Initialize();
    if (_isViewVisible)
        UnpauseTimerIfPaused();
}

void AutoHandManager::ResetState()
{
    PauseTimerIfRunning();
    AHandManager::ResetState();
}

// ---- Moves --------------------------------------------------------------------------------------

void AutoHandManager::UpdateNextCheckTime()
{
    _nextCheckTime = Time::UnscaledNow() + double(_delayBetweenHints);
}

// The player has paid for the time, so the seconds that pass meanwhile are given back.
void AutoHandManager::UpdateWhileCovered()
{
    AHandManager::UpdateWhileCovered();
    _secondsToRefund += double(Time::UnscaledDeltaTime());
    if (_secondsToRefund >= 1)
        _autoHandTimer->AddTime(std::exchange(_secondsToRefund, 0));
}

void AutoHandManager::UpdateWhileVisible()
{
    if (Time::UnscaledNow() < _nextCheckTime || HelpHand->IsRunning() || TrySuggestAction())
        return;
    if (HelpHand->IsCurrentlyVisible())
        HelpHand->FadeOutImmediately();
    UpdateNextCheckTime();
}

bool AutoHandManager::TrySuggestAction()
{
    const auto draggable = GameMode->SlotContentManager()->GetUnitSlotsByLevelDict(true, false);
    const auto all = GameMode->SlotContentManager()->GetUnitSlotsByLevelDict(false, false);
    const Action<> next{this, &AutoHandManager::UpdateNextCheckTime};
    const Action<> afterBox{this, [this] { _nextCheckTime = Time::UnscaledNow() + DelayAfterBox; }};
    return TrySuggestOpenBox(1, afterBox) || TrySuggestMerge(draggable, 1, next) ||
           TrySuggestReturnUnitForMerge(all, 1, next) || TrySuggestSendToEarningArea(draggable, 1, next) ||
           TryClearSlotIfClogged(all, next);
}

// Before a unit of the last level is sold, the player is asked, and only once.
bool AutoHandManager::TryClearSlotIfClogged(const SlotsByLevel& slots, Action<> onFinished)
{
    ABaseSlotController* slot = FindRemovableUnit(slots);
    if (!slot || !Scenes::FindComponent<TrashBin>())
        return false;
    const auto& unit = *slot->ContentAs<SlotUnitController>();
    if (unit.Level() >= GameMode->Definition()->GetMaxUnitLevel() && std::exchange(_hasOfferedSpare, true))
        return false;
    const Action<> drag{this, [this, removable = Ref<ABaseSlotController>(slot),
                               item = Ref<ASlotItemSO>(slot->Data().Content()), onFinished] {
                            if (removable && removable->Data().Content() == item)
                                DragToTrash(*removable, onFinished);
                        }};
    if (unit.IsCurrentlyClickable())
        HelpHand->ShowTapGuide(AtDragPivot(*slot), 1, drag); // this calls the unit back first
    else
        drag();
    return true;
}

// On a full board this is the lowest unit, if the player can buy a better one. With several units of the last
// level, the best units stay for the earning area and the next best is removed, so that the others keep
// merging.
ABaseSlotController* AutoHandManager::FindRemovableUnit(const SlotsByLevel& slots) const
{
    if (_slotManager->GetNumFreeSlots() > 0 || slots.empty())
        return nullptr;
    ABaseSlotController* lowest = slots.begin()->second.back();
    const auto* unit = lowest->ContentAs<SlotUnitController>();
    if (!unit) // a crate is opened first
        return nullptr;
    if (unit->Level() < InstantBuyLevel())
        return lowest;
    if (!GameMode->SlotContentManager()->GetSpareLastUnit())
        return nullptr;
    int unitsToKeep = GameMode->EarningArea()->Capacity();
    for (const auto& [level, sameLevel] : std::views::reverse(slots))
        for (const Ref<ABaseSlotController>& slot : std::views::reverse(sameLevel)) // earning units first
            if (slot->ContentAs<SlotUnitController>() && unitsToKeep-- == 0)
                return slot;
    return nullptr;
}

void AutoHandManager::DragToTrash(ABaseSlotController& slot, Action<> onFinished)
{
    auto* bin = Scenes::FindComponent<TrashBin>();
    if (!bin)
        return;
    Hand().SuppressButtonSwitching = false; // so that the bin appears, as it does for the player
    HelpHand->ShowDragGuide(AtDragPivot(slot), bin->Owner(), 1, {this, [this, onFinished] {
                                                                     onFinished();
                                                                     Hand().SuppressButtonSwitching = true;
                                                                 }});
}

} // namespace game
