#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/core/Signal.h"
#include "engine/core/Time.h"

// The running program: its frame, its clocks, its life as an app.
namespace engine
{

// A step of the frame that another folder of the engine fills: input, tweens, animators, layout, drawing.
// Registered once, at start-up; `Runtime::Frame` alone decides the order of the steps.
enum class FrameStep
{
    Inbox,   // platform events, finished loads and answers of services
    Pointer, // pointer and UI events
    Tweens,  // tweens, then animators and clip players
    LateTweens,
    BeforeSweep, // before each sweep, while destroyed objects can still receive events
    Layout,
    Draw,
    Count
};

class Runtime
{
public:
    struct Options
    {
        std::string DataFolder;    // saves and preferences; empty: the user's own
        std::string ContentFolder; // scenes, templates, definitions
        std::unique_ptr<IClock> Clock;
        int Seed = 1;
        bool WaitForFiles = false; // every frame waits for its file work, so that repeated runs are equal
    };

    // Starts with fresh run-wide values and no scenes, then runs the hooks of `OnRuntimeStart`.
    static void Start(Options options);
    // As when the player quits: pause, quit, teardown of all scenes, the persistent objects last.
    static void Quit();
    // Ends at once: nothing is saved, no hook runs. For tests and `restart kill`.
    static void Kill();
    static bool IsPlaying(); // from start to the end of quit

    // Runs one whole frame; headless, the same without a renderer. While the app is suspended, it only
    // polls the device.
    static void Frame();

    // Work registered before `Start` stays for the whole program; registered while playing,
    // only for this run.
    static void OnStep(FrameStep step, std::function<void()> work);
    // Hooks that every `Start` runs.
    static void OnRuntimeStart(std::function<void()> hook);

    // May be called from any thread. Each callback runs once, in order, in step Inbox of a later frame.
    static void Post(std::function<void()> callback);

    // What happens to the app. Delivered between frames, in order of arrival, each followed by an
    // end-of-frame pass.
    static void SetFocus(bool focused);
    static void SetPaused(bool paused);
    static bool IsPaused();
    // The game left the screen or came back. Leaving pauses it unless the app runs in the background.
    static void SetOnScreen(bool onScreen);
    static void SetRunInBackground(bool on);
    static bool RunsInBackground();
    static void RequestQuit();
    static bool IsQuitRequested();
    static void LowMemory();

    static Signal<bool>& OnFocus();
    static Signal<bool>& OnPause();
    static Signal<>& OnQuit();
    static Signal<>& OnLowMemory();

    static IClock& Clock();
    static const std::string& ContentFolder();
    static bool WaitsForFiles();

private:
    static void ProcessInbox();
    static void EndFrame();
    static void Sweep();
    static void PollDevice();
    static void DeliverAppEvents();
};

} // namespace engine
