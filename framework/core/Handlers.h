#pragma once

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

// A service that implements one of these interfaces is called by the game object from its registration until
// it is unregistered.
namespace velk
{

// Once a frame, before routines and tweens.
class IUpdateHandler
{
public:
    virtual ~IUpdateHandler() = default;
    virtual void Update() = 0;
};

class IApplicationPauseHandler
{
public:
    virtual ~IApplicationPauseHandler() = default;
    virtual void OnApplicationPause(bool paused) = 0;
};

class IApplicationQuitHandler
{
public:
    virtual ~IApplicationQuitHandler() = default;
    virtual void OnApplicationQuit() = 0;
};

// At the end of each frame in which it is enabled.
class IOnEndOfFrameHandler
{
public:
    virtual ~IOnEndOfFrameHandler() = default;
    virtual Event<IOnEndOfFrameHandler&, bool>& OnEndOfFrameCallbackChange() = 0;
    virtual bool EndOfFrameCallbackEnabled() const = 0;
    virtual void OnEndOfFrame() = 0;
};

class AEndOfFrameHandler : public Tracked, public IOnEndOfFrameHandler
{
public:
    Event<IOnEndOfFrameHandler&, bool>& OnEndOfFrameCallbackChange() override { return _onChange; }
    bool EndOfFrameCallbackEnabled() const override { return _enabled; }

protected:
    void SetEndOfFrameCallbackEnabled(bool enabled)
    {
        if (_enabled == enabled)
            return;
        _enabled = enabled;
        _onChange(*this, enabled);
    }

private:
    Event<IOnEndOfFrameHandler&, bool> _onChange;
    bool _enabled = true;
};

} // namespace velk
