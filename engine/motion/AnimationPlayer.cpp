#include "engine/motion/AnimationPlayer.h"

#include <algorithm>

namespace engine
{

void AnimationPlayer::Describe(TypeBuilder<AnimationPlayer>& type)
{
    type.Base<Component>()
        .Implements<ISpawnable>()
        .Field("clip", &AnimationPlayer::_clip, Field::Main)
        .Field("clips", &AnimationPlayer::_clips)
        .Field("playsAutomatically", &AnimationPlayer::_playsAutomatically)
        .Field("unscaled", &AnimationPlayer::_unscaled)
        .Operation("Play", static_cast<bool (AnimationPlayer::*)()>(&AnimationPlayer::Play))
        .Operation("Stop", &AnimationPlayer::Stop);
}

void AnimationPlayer::ClipState::SetTime(float seconds)
{
    _clock.Start(_clip, WrapMode::Default, seconds);
}

void AnimationPlayer::SetClip(AnimationClip* clip)
{
    _clip = clip;
}

void AnimationPlayer::AddClip(AnimationClip& clip, const std::string& name)
{
    StateOf(clip, name);
}

AnimationPlayer::ClipState& AnimationPlayer::StateOf(AnimationClip& clip, const std::string& name)
{
    auto found = std::ranges::find(_states, name, [](const auto& state) { return state->_name; });
    if (found == _states.end())
        found = _states.insert(found, std::make_unique<ClipState>());
    ClipState& state = **found;
    if (state._clip != &clip)
    {
        state._clip = &clip;
        state._name = name;
        state._pose = nullptr;
        state.Rewind();
    }
    return state;
}

AnimationPlayer::ClipState* AnimationPlayer::Find(std::string_view name)
{
    for (const auto& state : _states)
        if (state->_name == name)
            return state.get();
    if (_clip && _clip->Name() == name)
        return &StateOf(*_clip, _clip->Name());
    for (AnimationClip* clip : _clips)
        if (clip && clip->Name() == name)
            return &StateOf(*clip, clip->Name());
    return nullptr;
}

bool AnimationPlayer::Play()
{
    return _clip && Play(_clip->Name());
}

bool AnimationPlayer::Play(std::string_view name)
{
    ClipState* state = Find(name);
    if (!state)
        return false;
    _playing = state;
    // Wrap mode and events may have been changed since. A clip that is at its end begins again.
    state->SetTime(state->Time());
    if (!state->_clock.Repeats() && state->Time() >= state->Length())
        state->Rewind();
    Wake(*this);
    return true;
}

void AnimationPlayer::Stop()
{
    if (ClipState* stopped = std::exchange(_playing, nullptr))
        stopped->Rewind();
}

void AnimationPlayer::OnEnable()
{
    if (_playsAutomatically && !_playing)
        Play();
    Wake(*this);
}

bool AnimationPlayer::Move(float seconds)
{
    double left = seconds;
    while (ClipState* state = _playing)
    {
        if (state->Speed <= 0.f)
            return true;
        if (!state->_pose || !state->_pose->IsCurrent())
            state->_pose = std::make_unique<ClipPose>(Owner(), *state->_clip);

        const ClipEvent* event = nullptr;
        left = state->_clock.Advance(left * state->Speed, event) / state->Speed;
        state->_pose->Apply(state->_clock.Position());
        if (event)
        {
            CallClipEvent(Owner(), *event);
            if (IsActiveAndEnabled())
                continue;
            // Disabled by its own last event: next time it starts from the beginning.
            if (_playing == state && state->_clock.IsOver())
                Stop();
            return false;
        }
        bool stays = state->_clip->Wrap() == WrapMode::ClampForever;
        if (!state->_clock.IsOver() || stays)
            return true;
        Stop();
    }
    return false;
}

} // namespace engine
