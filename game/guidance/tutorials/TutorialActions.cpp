#include "game/guidance/tutorials/TutorialActions.h"

#include "framework/core/AGame.h"
#include "framework/core/helpers/StringHelper.h"
#include "framework/view/toggles/ToggleState.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/events/TutorialEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/model/tutorials/TutorialFlag.h"
#include "game/shell/boot/MergerGame.h"
#include "services/analytics/IAnalytics.h"

namespace game
{

void MarkTutorialFlagCompleted::Describe(TypeBuilder<MarkTutorialFlagCompleted>& type)
{
    type.Base<ATutorialAction>().Field("flag", &MarkTutorialFlagCompleted::_flag);
}

void MarkTutorialFlagCompleted::Execute()
{
    if (_flag && !_flag->Identifier().empty())
        AGame::Service<ITutorialsManager>()->SetTutorialFlagCompleted(*_flag, true);
}

void DispatchIntroTutorialCompleted::Execute()
{
    if (auto events = MergerGame::EventAggregator())
        events->Trigger(EventIntroTutorialCompleted());
}

void SetToggleState::Describe(TypeBuilder<SetToggleState>& type)
{
    type.Base<ATutorialAction>()
        .Field("toggle", &SetToggleState::_toggle)
        .Field("on", &SetToggleState::_state);
}

void SetToggleState::Execute()
{
    const SceneObject* object = _toggle ? _toggle->GetValue() : nullptr;
    if (auto* toggle = object ? object->Get<ToggleState>() : nullptr)
        toggle->SetState(_state);
}

void SpawnUnitBox::Describe(TypeBuilder<SpawnUnitBox>& type)
{
    type.Base<ATutorialAction>()
        .Field("unitLevel", &SpawnUnitBox::_unitLevel)
        .Field("quality", &SpawnUnitBox::_boxQuality)
        .Field("waitsForTap", &SpawnUnitBox::_disableAutoOpen);
}

void SpawnUnitBox::Execute()
{
    const ABaseSlotController* slot =
        GameMode::Current()->UnitBoxManager()->SpawnBox(_unitLevel, _boxQuality);
    if (slot && _disableAutoOpen)
        slot->ContentAs<UnitBoxController>()->CancelAutoOpen();
}

void TriggerEventNewUnitDiscovered::Describe(TypeBuilder<TriggerEventNewUnitDiscovered>& type)
{
    type.Base<ATutorialAction>().Field("level", &TriggerEventNewUnitDiscovered::_level);
}

void TriggerEventNewUnitDiscovered::Execute()
{
    MergerGame::EventAggregator()->Trigger(EventNewUnitLevelDiscovered(_level, nullptr));
}

void SendAnalyticsEvent::Describe(TypeBuilder<SendAnalyticsEvent>& type)
{
    type.Base<ATutorialAction>().Field("event", &SendAnalyticsEvent::_eventName);
}

void SendAnalyticsEvent::Execute()
{
    const Ref<IAnalytics> analytics = AGame::Service<IAnalytics>();
    if (analytics && !StringHelper::IsBlank(_eventName))
        analytics->LogEvent(_eventName);
}

void MarkAsCompleted(ATutorialStepList& list)
{
    for (int i = 0; i < list.NumSteps(); ++i)
        for (const Ref<ATutorialAction>& action : list.GetStep(i)->ExecuteOnExit)
            if (auto* flag = dynamic_cast<MarkTutorialFlagCompleted*>(action.Get()))
                flag->Execute();
}

} // namespace game
