#include "framework/core/sequence/ASequenceAction.h"

#include <algorithm>

#include "engine/core/Type.h"
#include "framework/core/sequence/Sequence.h"

namespace velk
{

void ASequenceAction::SetLocalTimeScale(float scale)
{
    _localTimeScale = scale;
    _timeScale = _parentTimeScale * scale;
    OnTimeScaleChanged();
}

void ASequenceAction::SetParentTimeScale(float scale)
{
    _parentTimeScale = scale;
    _timeScale = _localTimeScale * scale;
    OnTimeScaleChanged();
}

void ASequenceAction::Play()
{
    _isPaused = false;
    if (_isCompleted)
        return;
    _isPlaying = true;
    OnPlay(*this);
}

void ASequenceAction::Pause()
{
    _isPlaying = false;
    _isPaused = true;
    OnPause(*this);
}

void ASequenceAction::Complete(bool)
{
    if (!_isCompleted)
        SetAsComplete();
}

void ASequenceAction::SetAsComplete()
{
    _isCompleted = true;
    _isPlaying = _isPaused = false;
    OnComplete(*this);
}

void ASequenceAction::Kill(bool complete)
{
    if (!_isActive)
        return;
    _isPlaying = _isPaused = false;
    OnKill(*this);
    if (complete)
        Complete(true);
    Dispose();
}

void ASequenceAction::Dispose()
{
    OnDisposed(*this);
    _parentSequence = nullptr;
    ObjectID = nullptr;
    _isActive = false;
    ClearCallbacks();
    SetDelay(0);
    SetFrameDelay(0);
    _timeScale = _parentTimeScale = _localTimeScale = 1;
}

void ASequenceAction::UpdateGuarded(float parentDeltaTime)
{
    try
    {
        Update(parentDeltaTime);
    }
    catch (...)
    {
        OnFailed();
    }
}

void ASequenceAction::PlayGuarded()
{
    try
    {
        Play();
    }
    catch (...)
    {
        OnFailed();
    }
}

void ASequenceAction::DisposeGuarded()
{
    if (!_isActive)
        return;
    try
    {
        Dispose();
    }
    catch (...)
    {
        engine::detail::LogCallbackError("Sequence step", std::current_exception());
        _isActive = false; // its container removes it
    }
}

void ASequenceAction::OnFailed()
{
    engine::detail::LogCallbackError("Sequence step", std::current_exception());
    DisposeGuarded();
}

void ASequenceAction::ClearCallbacks()
{
    for (Callback* callback : {&OnPlay, &OnPause, &OnComplete, &OnKill, &OnDisposed})
        callback->Clear();
}

bool ASequenceAction::Reset(float delay, bool completeActiveTween, bool withCallbacks)
{
    bool wasDisposed = !_isActive;
    if (!wasDisposed)
    {
        if (_isCompleted || !completeActiveTween)
            DisposeActionOnReset();
        else
            Complete(withCallbacks);
    }
    ClearCallbacks();
    _isActive = true;
    _isPlaying = _isPaused = _isCompleted = false;
    SetDelay(delay);
    _remainingFrameDelay = _frameDelay;
    return wasDisposed;
}

// The frame that uses up the seconds still counts as delay.
bool ASequenceAction::ConsumeDelay(float deltaTime)
{
    if (_remainingDelay > 0)
    {
        _remainingDelay -= deltaTime;
        return true;
    }
    if (_remainingFrameDelay > 0)
    {
        --_remainingFrameDelay;
        return true;
    }
    return false;
}

std::string ASequenceAction::PrintIDs() const
{
    std::string object = ObjectID ? Type::Of(*ObjectID).Name() : "null";
    return "ID:" + std::to_string(ID) + ", S_ID:" + StringID + ", O_ID:" + object;
}

std::vector<std::string> ASequenceAction::GetTrackPath() const
{
    std::vector<std::string> path;
    for (const ASequenceAction* action = this; action; action = action->ParentSequence())
        path.push_back(action->StringID);
    std::ranges::reverse(path);
    return path;
}

std::string ASequenceAction::PrintTrackPath(char divider, char nullValueAs) const
{
    std::string text;
    for (const std::string& id : GetTrackPath())
    {
        text += id.empty() ? std::string(1, nullValueAs) : id;
        text += divider;
    }
    text.pop_back();
    return text;
}

} // namespace velk
