#include "framework/core/sequence/Sequence.h"

#include <algorithm>

#include "framework/core/sequence/Actions.h"

namespace velk
{

Sequence::~Sequence()
{
    for (const Ref<ASequenceAction>& action : _actions)
        action->Abandon();
}

// ---- ISequenceContainer --------------------------------------------------------------------------

Ref<ASequenceAction> ISequenceContainer::GetSequenceAction(int id, bool recursive) const
{
    return FindAction([id](const ASequenceAction& action) { return action.ID == id; }, recursive);
}

Ref<ASequenceAction> ISequenceContainer::GetSequenceAction(const std::string& stringId, bool recursive) const
{
    return FindAction([&](const ASequenceAction& action) { return action.StringID == stringId; }, recursive);
}

Ref<ASequenceAction> ISequenceContainer::GetSequenceAction(const Tracked* objectId, bool recursive) const
{
    return FindAction([=](const ASequenceAction& action) { return action.ObjectID.Get() == objectId; },
                      recursive);
}

void ISequenceContainer::Append(Action<> callback, float delay, const std::string& track)
{
    Append(Make<CallbackSequenceAction>(std::move(callback), delay), track);
}

void ISequenceContainer::Prepend(Action<> callback, float delay, bool afterPlayingAction,
                                 const std::string& track)
{
    Prepend(Make<CallbackSequenceAction>(std::move(callback), delay), track, afterPlayingAction);
}

// ---- Adding --------------------------------------------------------------------------------------

void Sequence::Append(Ref<ASequenceAction> action, const std::string& track)
{
    Append(ActionList{std::move(action)}, track);
}

void Sequence::Append(const ActionList& actions, const std::string& track)
{
    if (track.empty())
        Insert(_actions.size(), actions);
    else
    {
        auto [name, rest] = SplitTrackPath(track);
        GetOrMakeTrack(name).Append(actions, rest);
    }
    SetAsNotCompleted();
}

void Sequence::Prepend(Ref<ASequenceAction> action, const std::string& track, bool afterPlayingAction)
{
    Prepend(ActionList{std::move(action)}, track, afterPlayingAction);
}

void Sequence::Prepend(const ActionList& actions, const std::string& track, bool afterPlayingAction)
{
    if (track.empty())
    {
        bool isHeadPlaying = !_actions.empty() && _actions.front()->IsPlaying();
        Insert(afterPlayingAction && isHeadPlaying ? 1 : 0, actions);
    }
    else
    {
        auto [name, rest] = SplitTrackPath(track);
        GetOrMakeTrack(name).Prepend(actions, rest, afterPlayingAction);
    }
    SetAsNotCompleted();
}

std::pair<std::string, std::string> Sequence::SplitTrackPath(const std::string& path)
{
    size_t separator = path.find(Separator);
    if (separator == std::string::npos)
        return {path, {}};
    return {path.substr(0, separator), path.substr(separator + 1)};
}

Sequence& Sequence::GetOrMakeTrack(const std::string& name)
{
    Ref<Sequence>& track = _tracks[name];
    if (!track)
    {
        track = GetSequence();
        Adopt(*track);
    }
    return *track;
}

void Sequence::Insert(size_t index, const ActionList& actions)
{
    _actions.insert(_actions.begin() + ptrdiff_t(index), actions.begin(), actions.end());
    _walks.OnInserted(index, actions.size());
    for (const Ref<ASequenceAction>& action : actions)
    {
        action->OnDisposed.Add({this, &Sequence::DisposeAction});
        Adopt(*action);
    }
}

void Sequence::Adopt(ASequenceAction& action)
{
    action._parentSequence = this;
    action.SetParentTimeScale(TimeScale());
}

// ---- Finding and removing ------------------------------------------------------------------------

Ref<Sequence> Sequence::GetTrackSequence(const std::string& track) const
{
    auto found = _tracks.find(track);
    return found == _tracks.end() ? nullptr : found->second;
}

std::vector<Ref<Sequence>> Sequence::Tracks() const
{
    std::vector<Ref<Sequence>> tracks;
    for (const auto& [name, track] : _tracks)
        tracks.push_back(track);
    return tracks;
}

Ref<ASequenceAction> Sequence::FindAction(const ActionTest& test, bool recursive) const
{
    for (const Ref<ASequenceAction>& action : _actions)
    {
        if (test(*action))
            return action;
        if (auto* nested = recursive ? dynamic_cast<Sequence*>(action.Get()) : nullptr)
            if (Ref<ASequenceAction> found = nested->FindAction(test, recursive))
                return found;
    }
    for (const auto& [name, track] : _tracks)
        if (Ref<ASequenceAction> found = track->FindAction(test, recursive))
            return found;
    return nullptr;
}

bool Sequence::RemoveAction(const ASequenceAction& action, bool recursive)
{
    for (size_t i = 0; i < _actions.size(); ++i)
    {
        Ref<ASequenceAction> entry = _actions[i];
        if (entry.Get() == &action)
        {
            entry->OnDisposed.Remove({this, &Sequence::DisposeAction});
            _actions.erase(_actions.begin() + ptrdiff_t(i));
            _walks.OnRemoved(i);
            return true;
        }
        if (auto* nested = recursive ? dynamic_cast<Sequence*>(entry.Get()) : nullptr)
            if (nested->RemoveAction(action, recursive))
                return true;
    }
    return std::ranges::any_of(Tracks(),
                               [&](const auto& track) { return track->RemoveAction(action, recursive); });
}

bool Sequence::RemoveTrack(const std::string& track)
{
    auto removed = _tracks.extract(track);
    if (removed)
        removed.mapped()->Dispose();
    return !removed.empty();
}

// ---- Running -------------------------------------------------------------------------------------

void Sequence::Update(float parentDeltaTime)
{
    if (IsPaused() || IsCompleted())
        return;
    float deltaTime = GetLocalDeltaTime(parentDeltaTime);
    if (ConsumeDelay(deltaTime))
        return;
    if (!IsPlaying())
    {
        Play();
        Update(0);
        return;
    }
    if (RunActionsInParallel)
        UpdateInParallel(deltaTime);
    else
        UpdateSerially(deltaTime);
    UpdateTracks(deltaTime);

    if (!HasActions() && IsPlaying())
        SetAsComplete();
}

// The next action starts in the update in which the one before it is found complete.
void Sequence::UpdateSerially(float deltaTime)
{
    while (!_actions.empty())
    {
        Ref<ASequenceAction> head = _actions.front();
        if (!head->IsActive())
        {
            RemoveAction(*head);
            continue;
        }
        if (!head->IsCompleted())
            head->UpdateGuarded(deltaTime);
        if (!head->IsCompleted())
            return;
        RemoveAction(*head);
        head->DisposeGuarded();
    }
}

void Sequence::UpdateInParallel(float deltaTime)
{
    ListWalk walk(_walks);
    while (walk.Next < _actions.size())
    {
        Ref<ASequenceAction> action = _actions[walk.Next++];
        if (!action->IsActive())
        {
            RemoveAction(*action);
            continue;
        }
        if (!action->IsCompleted())
            action->UpdateGuarded(deltaTime);
        if (action->IsCompleted())
        {
            RemoveAction(*action);
            action->DisposeGuarded();
        }
    }
}

void Sequence::UpdateTracks(float deltaTime)
{
    if (_tracks.empty())
        return;
    // Tracks that are added meanwhile start with the next update.
    for (const Ref<Sequence>& track : Tracks())
        if (track->IsActive() && !track->IsCompleted())
            track->UpdateGuarded(deltaTime);

    std::vector<Ref<Sequence>> ended;
    std::erase_if(_tracks, [&](const auto& entry) {
        Ref<Sequence> track = entry.second;
        bool hasEnded = !track->IsActive() || track->IsCompleted();
        if (hasEnded)
            ended.push_back(track);
        return hasEnded;
    });
    for (const Ref<Sequence>& track : ended)
        track->DisposeGuarded();
}

void Sequence::Play()
{
    ASequenceAction::Play();
    if (!_actions.empty())
        Ref(_actions.front())->PlayGuarded();
    for (const Ref<Sequence>& track : Tracks())
        track->PlayGuarded();
}

void Sequence::Pause()
{
    ASequenceAction::Pause();
    if (!_actions.empty())
        Ref(_actions.front())->Pause();
    for (const Ref<Sequence>& track : Tracks())
        track->Pause();
}

void Sequence::Complete(bool withCallbacks)
{
    for (const Ref<ASequenceAction>& action : ActionList(_actions))
        action->Complete(withCallbacks);
    for (const Ref<Sequence>& track : Tracks())
        track->Complete(withCallbacks);
    Update(0); // removes what has completed
}

void Sequence::Kill(bool complete)
{
    for (const Ref<ASequenceAction>& action : ActionList(_actions))
        action->Kill(complete);
    for (const Ref<Sequence>& track : Tracks())
        track->Kill(complete);
    ASequenceAction::Kill(complete);
}

void Sequence::CompleteOnlyPlayingSequences()
{
    if (!IsPlaying())
        return;
    ActionList actions = _actions;
    if (RunActionsInParallel)
        std::ranges::reverse(actions);
    for (const Ref<ASequenceAction>& action : actions)
        if (action->IsPlaying())
        {
            action->Complete(true);
            if (!RunActionsInParallel)
                break;
        }
    for (const Ref<Sequence>& track : Tracks())
        if (track->IsPlaying())
            track->Complete(true);
}

void Sequence::OnTimeScaleChanged()
{
    for (const Ref<ASequenceAction>& action : ActionList(_actions))
        action->SetParentTimeScale(TimeScale());
    for (const Ref<Sequence>& track : Tracks())
        track->SetParentTimeScale(TimeScale());
}

} // namespace velk
