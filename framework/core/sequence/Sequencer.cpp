#include "framework/core/sequence/Sequencer.h"

#include <algorithm>

#include "engine/core/Time.h"

namespace velk
{

Sequencer::~Sequencer()
{
    for (const Ref<ASequenceAction>& action : _immediateActions)
        action->Abandon();
}

void Sequencer::Append(Ref<ASequenceAction> action, const std::string& track)
{
    MainSequence->Append(std::move(action), track);
}

void Sequencer::Append(const ActionList& actions, const std::string& track)
{
    MainSequence->Append(actions, track);
}

void Sequencer::Prepend(Ref<ASequenceAction> action, const std::string& track, bool afterPlayingAction)
{
    MainSequence->Prepend(std::move(action), track, afterPlayingAction);
}

void Sequencer::Prepend(const ActionList& actions, const std::string& track, bool afterPlayingAction)
{
    MainSequence->Prepend(actions, track, afterPlayingAction);
}

Ref<Sequence> Sequencer::GetTrackSequence(const std::string& track) const
{
    return MainSequence->GetTrackSequence(track);
}

Ref<ASequenceAction> Sequencer::FindAction(const ActionTest& test, bool recursive) const
{
    return MainSequence->FindAction(test, recursive);
}

void Sequencer::RemoveSingleImmediate(const ASequenceAction& action)
{
    auto found = std::ranges::find(_immediateActions, &action, &Ref<ASequenceAction>::Get);
    if (found == _immediateActions.end())
        return;
    _walks.OnRemoved(size_t(found - _immediateActions.begin()));
    _immediateActions.erase(found);
}

void Sequencer::Pause(bool pause)
{
    if (pause && !IsPaused())
        Pause();
    else if (!pause && IsPaused())
        Play();
}

void Sequencer::Pause()
{
    MainSequence->Pause();
    ForEachImmediate([](ASequenceAction& action) {
        if (!action.IsCompleted())
            action.Pause();
    });
}

void Sequencer::Play()
{
    MainSequence->Play();
    ForEachImmediate([](ASequenceAction& action) {
        if (!action.IsCompleted())
            action.Play();
    });
}

void Sequencer::Update()
{
    float deltaTime = Time::DeltaTime();
    float scale = TimeScale();
    MainSequence->Update(deltaTime);
    if (IsPaused())
        return;
    ForEachImmediate([this, deltaTime = deltaTime * scale](ASequenceAction& action) {
        if (action.IsActive() && !action.IsCompleted())
            action.UpdateGuarded(deltaTime);
        if (action.IsActive() && !action.IsCompleted())
            return;
        RemoveSingleImmediate(action);
        action.DisposeGuarded();
    });
}

template <class Call>
void Sequencer::ForEachImmediate(Call call)
{
    ListWalk walk(_walks, _immediateActions.size());
    while (walk.Next > 0)
    {
        Ref<ASequenceAction> action = _immediateActions[--walk.Next];
        call(*action);
    }
}

void RegisterISequencer::OnStart()
{
    if (!AGame::IsServiceRegistered<ISequencer>())
        AGame::RegisterService<ISequencer>(Make<Sequencer>().Get());
    Destroy(this);
}

Wait WaitForSequenceEnd(const std::string& track)
{
    Ref<ISequencer> sequencer = AGame::Service<ISequencer>();
    if (!sequencer)
        throw Error("ISequencer not available in Services");
    return Until([=] {
        if (track.empty())
            return sequencer->IsCompleted();
        Ref<Sequence> sequence = sequencer->GetTrackSequence(track);
        return !sequence || sequence->IsCompleted();
    });
}

} // namespace velk
