#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/core/Signal.h"
#include "engine/core/Time.h"

// The running program: its frame, its clocks, its life as an app.
namespace engine
{

// One step of the frame that another folder of the engine fills: input, tweens, animators, layout,
// drawing. Registered once, at start-up; the order of the steps stands in `Runtime::Frame` alone.
enum class FrameStep
{
    Inbox,   // platform events, finished loads and answers of services
    Pointer, // pointer and UI events
    Tweens,  // tweens, then animators and clip players
    LateTweens,
    BeforeSweep, // each time before destroyed objects go: they can still be told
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
        bool WaitForFiles = false; // every frame waits for its file work, so that equal runs stay equal
    };

    // Fresh run-wide values, no scenes. Then the hooks of `OnRuntimeStart` run.
    static void Start(Options options);
    // As a player quits: pause, quit, teardown of all scenes, the persistent objects last.
    static void Quit();
    // Ends at once: nothing is saved, no hook runs. For tests and `restart kill`.
    static void Kill();
    static bool IsPlaying(); // from start to the end of quit

    // One whole frame. Headless runs the same, only without a renderer. While the app is suspended only
    // the device is listened to.
    static void Frame();

    // Registered before `Start`, it holds for the whole program; registered while playing, for this run.
    static void OnStep(FrameStep step, std::function<void()> work);
    // "Runtime starts" hooks: run by every `Start`.
    static void OnRuntimeStart(std::function<void()> hook);

    // Any thread; each callback runs once, in order, in step Inbox of a later frame.
    static void Post(std::function<void()> callback);

    // Delivered between frames, in order of arrival, each followed by an end-of-frame pass.
    static void SetFocus(bool focused);
    static void SetPaused(bool paused);
    static bool IsPaused();
    // The game left the screen or came back. A pause, unless the app runs in the background.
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
    static void TakeInbox();
    static void EndFrame();
    static void Sweep();
    static void ListenToDevice();
    static void DeliverAppEvents();
};

} // namespace engine
