#include "engine/core/Runtime.h"

#include <array>
#include <deque>
#include <mutex>

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "engine/content/DataFiles.h"
#include "engine/core/Clocks.h"
#include "engine/core/FrameLists.h"
#include "engine/core/Hooks.h"
#include "engine/core/RoutineHost.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"

namespace engine
{
namespace
{

void Run(FrameStep step);

} // namespace

// The order of a whole frame. Start hooks run before each step that could meet a component
// that hasn't started.
void Runtime::Frame()
{
    if (IsPaused())
        return PollDevice();

    Clocks::BeginFrame();
    ProcessInbox();
    FrameLists& components = FrameLists::Instance();
    components.RunStarts();
    while (Clocks::NextFixedStep())
        components.RunFixedSteps();
    components.RunStarts();
    Run(FrameStep::Pointer);
    components.RunStarts();
    components.RunFrames();
    RoutineHost::RunFrame();
    Run(FrameStep::Tweens);
    components.RunStarts();
    components.RunLateFrames();
    Run(FrameStep::LateTweens);
    Sweep();

    components.RunStarts();
    Run(FrameStep::Layout);
    Run(FrameStep::Draw);
    EndFrame();
    DeliverAppEvents();
}

namespace
{

// What the device tells the app; delivered between frames.
struct AppEvent
{
    enum class Kind
    {
        Focus,
        Pause,
        Quit,
        LowMemory
    };
    Kind What;
    bool On = true;
};

using StepWork = std::array<std::deque<std::function<void()>>, size_t(FrameStep::Count)>;

struct RunState
{
    bool Playing = false;
    bool Paused = false;
    bool OnScreen = true;
    bool RunsInBackground = false;
    bool QuitRequested = false;
    bool InFrame = false;
    bool Delivering = false;
    bool WaitsForFiles = false;
    std::string ContentFolder;
    std::deque<AppEvent> Events;
    StepWork Work;
    Signal<bool> Focus, Pause;
    Signal<> Quit, LowMemory;
};
RunStatic<RunState> TheRun;

struct ProgramState
{
    StepWork Work;
    std::vector<std::function<void()>> StartHooks;
    std::mutex PostLock;
    std::vector<std::function<void()>> Posted;
};

ProgramState& Program()
{
    static auto& program = *new ProgramState;
    return program;
}

template <class F>
void Guarded(const char* where, const F& call)
{
    try
    {
        call();
    }
    catch (...)
    {
        detail::LogCallbackError(where, std::current_exception());
    }
}

void Run(FrameStep step)
{
    // By index, as work may register more of it.
    for (StepWork* all : {&Program().Work, &TheRun->Work})
    {
        auto& work = (*all)[size_t(step)];
        for (size_t i = 0; i < work.size(); ++i)
            Guarded("Frame step", work[i]);
    }
}

void RunPosted()
{
    std::vector<std::function<void()>> posted;
    {
        std::lock_guard lock(Program().PostLock);
        posted.swap(Program().Posted);
    }
    for (const auto& callback : posted)
        Guarded("Posted callback", callback);
}

void SavePreferences()
{
    Guarded("Preferences", [] { Preferences::Shared().Save(); });
}

// Frees what is left of a run.
void Clear()
{
    Scenes::DestroyWithoutHooks();
    {
        std::lock_guard lock(Program().PostLock);
        Program().Posted.clear();
    }
    ResetRunStatics();
    SweepMemory();
    ResetRunStatics(); // destructors may have used some of them again
}

} // namespace

// ---- A run ------------------------------------------------------------------------------------------

void Runtime::Start(Options options)
{
    Clear();
    Clocks::Use(std::move(options.Clock));
    files::SetDataFolder(std::move(options.DataFolder));
    random::Seed(options.Seed);
    random::SeedNewGenerators(options.Seed);
    TheRun->ContentFolder = std::move(options.ContentFolder);
    TheRun->WaitsForFiles = options.WaitForFiles;
    TheRun->Playing = true;
    for (size_t i = 0; i < Program().StartHooks.size(); ++i)
        Guarded("Runtime start", Program().StartHooks[i]);
}

void Runtime::Quit()
{
    if (!IsPlaying())
        return;
    if (TheRun->InFrame || TheRun->Delivering)
        return RequestQuit();
    SetPaused(true);
    TheRun->Events.push_back({AppEvent::Kind::Quit});
    DeliverAppEvents();
    Scenes::DestroyAll();
    Hooks::Sweep();
    DataFiles::DisableAll();
    SavePreferences();
    TheRun->Playing = false;
    Clear();
}

void Runtime::Kill()
{
    Clear();
}

bool Runtime::IsPlaying()
{
    return TheRun->Playing;
}

// ---- Parts of a frame -------------------------------------------------------------------------------

void Runtime::ProcessInbox()
{
    TheRun->InFrame = true;
    Run(FrameStep::Inbox);
    Scenes::AdvanceLoading();
    RunPosted();
}

void Runtime::EndFrame()
{
    RoutineHost::RunEndOfFrame();
    Sweep();
}

void Runtime::Sweep()
{
    Run(FrameStep::BeforeSweep);
    Scenes::DestroyUnloaded();
    Hooks::Sweep();
}

void Runtime::PollDevice()
{
    TheRun->InFrame = true;
    Run(FrameStep::Inbox);
    DeliverAppEvents();
}

void Runtime::DeliverAppEvents()
{
    TheRun->InFrame = false;
    if (std::exchange(TheRun->Delivering, true))
        return;
    while (!TheRun->Events.empty())
    {
        const AppEvent event = TheRun->Events.front();
        TheRun->Events.pop_front();
        switch (event.What)
        {
        case AppEvent::Kind::Focus:
            TheRun->Focus.Dispatch(event.On);
            break;
        case AppEvent::Kind::Pause:
            if (event.On == TheRun->Paused)
                continue;
            TheRun->Paused = event.On;
            if (!event.On)
                Clocks::Resume();
            TheRun->Pause.Dispatch(event.On);
            break;
        case AppEvent::Kind::Quit:
            TheRun->Quit.Dispatch();
            break;
        case AppEvent::Kind::LowMemory:
            TheRun->LowMemory.Dispatch();
            break;
        }
        // What the handlers changed is saved before anything else can happen to the app.
        EndFrame();
        if (TheRun->Paused)
        {
            SavePreferences(); // phones end suspended apps without notice
            Clocks::Suspend();
        }
    }
    TheRun->Delivering = false;
}

void Runtime::OnStep(FrameStep step, std::function<void()> work)
{
    (IsPlaying() ? TheRun->Work : Program().Work)[size_t(step)].push_back(std::move(work));
}

void Runtime::OnRuntimeStart(std::function<void()> hook)
{
    Program().StartHooks.push_back(std::move(hook));
}

void Runtime::Post(std::function<void()> callback)
{
    std::lock_guard lock(Program().PostLock);
    Program().Posted.push_back(std::move(callback));
}

// ---- What the device tells the app ------------------------------------------------------------------

namespace
{

// Delivers at once between frames, otherwise when the frame has ended.
void QueueAppEvent(AppEvent event, void (*deliver)())
{
    TheRun->Events.push_back(event);
    if (!TheRun->InFrame)
        deliver();
}

} // namespace

void Runtime::SetFocus(bool focused)
{
    QueueAppEvent({AppEvent::Kind::Focus, focused}, DeliverAppEvents);
}

void Runtime::SetPaused(bool paused)
{
    // A web page may have closed while the game is off the screen: then the game stays paused.
    const bool isOutOfSight = !TheRun->OnScreen && !TheRun->RunsInBackground;
    QueueAppEvent({AppEvent::Kind::Pause, paused || isOutOfSight}, DeliverAppEvents);
}

bool Runtime::IsPaused()
{
    return TheRun->Paused;
}

void Runtime::SetOnScreen(bool onScreen)
{
    TheRun->OnScreen = onScreen;
    if (onScreen || !TheRun->RunsInBackground)
        SetPaused(!onScreen);
}

void Runtime::SetRunInBackground(bool on)
{
    TheRun->RunsInBackground = on;
    if (!on && !TheRun->OnScreen)
        SetPaused(true); // the player left while it was starting
}

bool Runtime::RunsInBackground()
{
    return TheRun->RunsInBackground;
}

void Runtime::LowMemory()
{
    QueueAppEvent({AppEvent::Kind::LowMemory}, DeliverAppEvents);
}

void Runtime::RequestQuit()
{
    TheRun->QuitRequested = true;
}

bool Runtime::IsQuitRequested()
{
    return TheRun->QuitRequested;
}

Signal<bool>& Runtime::OnFocus()
{
    return TheRun->Focus;
}

Signal<bool>& Runtime::OnPause()
{
    return TheRun->Pause;
}

Signal<>& Runtime::OnQuit()
{
    return TheRun->Quit;
}

Signal<>& Runtime::OnLowMemory()
{
    return TheRun->LowMemory;
}

IClock& Runtime::Clock()
{
    return Clocks::Machine();
}

const std::string& Runtime::ContentFolder()
{
    return TheRun->ContentFolder;
}

bool Runtime::WaitsForFiles()
{
    return TheRun->WaitsForFiles;
}

} // namespace engine
