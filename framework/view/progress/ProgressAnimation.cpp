#include "framework/view/progress/ProgressAnimation.h"

#include "framework/core/sequence/Sequencer.h"

namespace velk
{

void ProgressAnimation::Start(const Tween& tween, float delay)
{
    Stop();
    _action = Make<TweenSequenceAction>(tween, delay);
    if (Ref<ISequencer> sequencer = AGame::Service<ISequencer>())
        sequencer->AddSingleImmediate(_action);
}

void ProgressAnimation::Stop()
{
    if (!_action)
        return;
    if (Ref<ISequencer> sequencer = AGame::Service<ISequencer>())
        sequencer->RemoveSingleImmediate(*_action);
    _action->Kill();
    _action = nullptr;
}

} // namespace velk
