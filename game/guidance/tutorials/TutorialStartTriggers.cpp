#include "game/guidance/tutorials/TutorialStartTriggers.h"

#include "engine/core/RunStatic.h"
#include "engine/ui/Pointer.h"
#include "framework/core/scene/ComponentExtensions.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/meta/quests/Quest.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/QuestEvents.h"
#include "game/model/save/SaveData.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"
#include "game/shell/windows/Interruptions.h"

namespace game
{
namespace
{

RunStatic<double> NextTutorialTime{0.}; // on the clock of Time::Now

} // namespace

void ATutorialStartTrigger::Describe(TypeBuilder<ATutorialStartTrigger>& type)
{
    type.Base<ATutorialReferencesAssigner>().Field("tutorial", &ATutorialStartTrigger::_tutorialPreset);
}

void ATutorialStartTrigger::TryStartTutorial()
{
    const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>();
    if (!tutorials || !IsTutorialReady() || Time::Now() < *NextTutorialTime)
        return;
    AssignReferences();
    if (tutorials->TryStartTutorialIfReady(*_tutorialPreset, {}))
        OnTutorialStarted();
}

void TriggerTutorialOnShow::OnShow()
{
    ATutorialStartTrigger::OnShow();
    InvokeNextFrame(*this, {this, &TriggerTutorialOnShow::TryStartTutorial});
}

// ---- A quiet moment -----------------------------------------------------------------------------

void MergerTutorialStartTrigger::PostponeTutorials()
{
    constexpr double DelayAfterSkipping = 60; // seconds
    NextTutorialTime = Time::Now() + DelayAfterSkipping;
}

bool MergerTutorialStartTrigger::CanStartTutorial()
{
    return Time::Now() >= *NextTutorialTime && Interruptions::CanInterrupt();
}

void MergerTutorialStartTrigger::TryStartTutorial()
{
    if (!std::exchange(_isWaiting, true))
        AGame::Instance()->Start(TryStartOnceReady(this));
}

Routine MergerTutorialStartTrigger::TryStartOnceReady(Ref<MergerTutorialStartTrigger> trigger)
{
    constexpr double DelayAfterTutorial = 8; // seconds to try out what was learnt
    double earliest = 0;
    for (QuietFrames quiet(QuietFrames::BeforeTutorial); trigger; co_await NextFrame())
    {
        if (IsAnyTutorialActive())
            earliest = Time::Now() + DelayAfterTutorial;
        if (!quiet.HavePassed(Time::Now() >= earliest && !trigger->IsBusy()))
            continue;
        trigger->_isWaiting = false;
        if (trigger->IsReadyToTrigger())
            trigger->ATutorialStartTrigger::TryStartTutorial();
        co_return;
    }
}

bool MergerTutorialStartTrigger::IsBusy() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->IsInitializationComplete() || !CanStartTutorial())
        return true;
    const bool isAutoMerging = ConflictsWithAutoMerge() && mode->AutoHandManager() &&
                               mode->AutoHandManager()->Owner().IsActiveSelf();
    return mode->Economy().IsLevelUpDue() || isAutoMerging || !Owner().IsActive() || !IsVisible() ||
           Input::IsPointerDown();
}

// ---- The board ----------------------------------------------------------------------------------

void TriggerTutorialOnBoardChange::OnShow()
{
    MergerTutorialStartTrigger::OnShow();
    Listen(ABaseSlotController::SignalOnContentChanged(), &TriggerTutorialOnBoardChange::OnContentChanged);
}

void TriggerTutorialOnBoardChange::OnContentChanged(ABaseSlotController& slot)
{
    if (slot.IsOccupied() && IsReadyToTrigger())
        TryStartTutorial();
}

int SlotConstructionTutorialTrigger::TimesShown()
{
    return SaveData::AppData()->NumTimesSlotUnlockTutorialShown;
}

int SlotConstructionTutorialTrigger::NumSlotsUnlocked()
{
    return NextSlotPlaceholderVisual::CurrentSlotLevel();
}

bool SlotConstructionTutorialTrigger::IsValid()
{
    return NumSlotsUnlocked() <= 1 && TimesShown() <= NumSlotsUnlocked();
}

bool SlotConstructionTutorialTrigger::IsReadyToTrigger() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->IsInitializationComplete() || !mode->NextSlotPlaceholder() || !IsValid())
        return false;
    const Ref<NextSlotPlaceholderVisual>& next = mode->NextSlotPlaceholder()->CurrentInstance();
    return next && next->CurrentState() == SlotConstructionState::NewSlotAvailable && next->IsAffordable() &&
           mode->SlotContentManager()->IsSlotsJammed() && IsTutorialReady();
}

void SlotConstructionTutorialTrigger::OnTutorialStarted()
{
    SaveData::AppData()->NumTimesSlotUnlockTutorialShown = TimesShown() + 1;
}

// ---- Moments that may be missed -----------------------------------------------------------------

void APendingTutorialTrigger::OnShow()
{
    MergerTutorialStartTrigger::OnShow();
    Listen(GameMode::OnGameModeChanged(), &APendingTutorialTrigger::TryStartTutorial);
    TryStartTutorial();
}

bool TriggerTutorialInEvent::IsReadyToTrigger() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && !mode->IsMainGameMode() && APendingTutorialTrigger::IsReadyToTrigger();
}

void TriggerTutorialOnQuestCompleted::OnEnable()
{
    APendingTutorialTrigger::OnEnable();
    MergerGame::EventAggregator()->Register<EventQuestCompleted>(
        {this, &TriggerTutorialOnQuestCompleted::TryStartTutorial});
}

void TriggerTutorialOnQuestCompleted::OnDisable()
{
    if (auto events = MergerGame::EventAggregator())
        events->Unregister<EventQuestCompleted>({this, &TriggerTutorialOnQuestCompleted::TryStartTutorial});
    APendingTutorialTrigger::OnDisable();
}

void TriggerTutorialOnUnlock::Describe(TypeBuilder<TriggerTutorialOnUnlock>& type)
{
    type.Base<APendingTutorialTrigger>().Field("unlocker", &TriggerTutorialOnUnlock::_unlocker);
}

bool TriggerTutorialOnUnlock::IsReadyToTrigger() const
{
    return APendingTutorialTrigger::IsReadyToTrigger() && _unlocker && _unlocker->IsReadyToUnlock();
}

bool TriggerTutorialOnUnlock::IsBusy() const
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    return APendingTutorialTrigger::IsBusy() ||
           (banner && _unlocker && banner->IsAnnouncementPending(_unlocker->FeatureID));
}

void TriggerTutorialOnUnlock::OnEnable()
{
    APendingTutorialTrigger::OnEnable();
    if (_unlocker)
        _unlocker->SignalFirstUnlock.Add({this, &TriggerTutorialOnUnlock::TryStartTutorial});
}

void TriggerTutorialOnUnlock::OnDisable()
{
    if (_unlocker)
        _unlocker->SignalFirstUnlock.Remove({this, &TriggerTutorialOnUnlock::TryStartTutorial});
    APendingTutorialTrigger::OnDisable();
}

} // namespace game
