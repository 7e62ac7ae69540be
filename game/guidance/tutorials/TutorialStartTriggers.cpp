#include "game/guidance/tutorials/TutorialStartTriggers.h"

#include "framework/core/scene/ComponentExtensions.h"
#include "framework/core/sequence/Sequencer.h"
#include "game/meta/quests/Quest.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/PlayerLevelEvents.h"
#include "game/model/events/QuestEvents.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void ATutorialStartTrigger::Describe(TypeBuilder<ATutorialStartTrigger>& type)
{
    type.Base<ATutorialReferencesAssigner>().Field("tutorial", &ATutorialStartTrigger::_tutorialPreset);
}

void ATutorialStartTrigger::TryStartTutorial()
{
    const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>();
    if (!tutorials || !_tutorialPreset || !_tutorialPreset->IsReadyToStart())
        return;
    AssignReferences();
    tutorials->TryStartTutorialIfReady(*_tutorialPreset, {});
}

void TriggerTutorialOnShow::OnShow()
{
    ATutorialStartTrigger::OnShow();
    InvokeNextFrame(*this, {this, &TriggerTutorialOnShow::TryStartTutorial});
}

// ---- A quiet moment -------------------------------------------------------------------------------

void MergerTutorialStartTrigger::TryStartTutorial()
{
    AGame::Instance()->Start(TryStartOnceReady(this));
}

bool MergerTutorialStartTrigger::IsBusy() const
{
    return !IsVisible() || AGame::Service<ISequencer>()->IsPlaying();
}

Routine MergerTutorialStartTrigger::TryStartOnceReady(Ref<MergerTutorialStartTrigger> trigger)
{
    constexpr int QuietFramesNeeded = 2;
    int seen = GameMode::Current()->Economy().LastPlayerLevelRewardedFor();
    for (int quietFrames = 0; trigger; co_await NextFrame())
    {
        for (; trigger && seen < GameMode::Current()->Economy().GetPlayerLevel(); ++seen)
            co_await WaitForEvent<EventPlayerProfileLevelUpClosing>();
        if (!trigger || trigger->IsBusy() || ++quietFrames < QuietFramesNeeded)
            continue;
        trigger->ATutorialStartTrigger::TryStartTutorial();
        co_return;
    }
}

// ---- Moments that nobody sees -----------------------------------------------------------------------

void APendingTutorialTrigger::StartOrSetPending()
{
    _isPending = !IsVisible();
    if (!_isPending)
        TryStartTutorial();
}

void APendingTutorialTrigger::OnShow()
{
    MergerTutorialStartTrigger::OnShow();
    if (std::exchange(_isPending, false))
        TryStartTutorial();
}

void TriggerTutorialOnQuestCompleted::OnEnable()
{
    APendingTutorialTrigger::OnEnable();
    MergerGame::EventAggregator()->Register<EventQuestCompleted>(
        {this, &TriggerTutorialOnQuestCompleted::StartOrSetPending});
}

void TriggerTutorialOnQuestCompleted::OnDisable()
{
    if (auto events = MergerGame::EventAggregator())
        events->Unregister<EventQuestCompleted>({this, &TriggerTutorialOnQuestCompleted::StartOrSetPending});
    APendingTutorialTrigger::OnDisable();
}

} // namespace game
