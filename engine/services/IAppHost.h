#pragma once

namespace engine
{

// The app as the phone sees it. What the phone tells the app arrives through `Runtime`: focus, pause,
// quit and low memory.
class IAppHost
{
public:
    virtual ~IAppHost() = default;

    virtual void Quit() = 0;
    virtual void MoveToBack() = 0;
    virtual void SetTargetFps(int framesPerSecond) = 0;
    virtual int GetTargetFps() const = 0;
    virtual void SetVsync(bool on) = 0;
    // While on, leaving the screen doesn't pause the game.
    virtual void SetRunInBackground(bool on) = 0;
    virtual void SetSleepTimeout(int seconds) = 0; // below 0: the screen stays on
};

} // namespace engine
