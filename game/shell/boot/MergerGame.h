#pragma once

#include "framework/core/AGame.h"
#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace velk
{
class ScreenManager;
class WindowManager;
} // namespace velk

namespace game
{

class MutualExclusionGroup;
class WindowExtensions;

// The game object. Besides services and handlers it has the game's events, and the managers of screens and
// windows once the first scene has registered them.
class MergerGame : public AGame
{
public:
    MergerGame();
    ~MergerGame() override;

    // Creates the game object if there is none. The functions below never do: they return null instead.
    static Ref<MergerGame> Instance();
    static Ref<velk::ScreenManager> ScreenMgr();
    static Ref<velk::WindowManager> WindowMgr();
    static Ref<WindowExtensions> WindowExt();
    static Ref<velk::EventAggregator> EventAggregator();
    // `Listen(MergerGame::Events<EventQuestClaimed>(), &QuestsHint::Refresh);`
    template <class T>
    static auto Events(HandlerPriority priority = HandlerPriority::Normal)
    {
        return EventAggregator()->Of<T>(priority);
    }

    static Ref<MutualExclusionGroup> HintMutexGroup();
    static Ref<velk::GameVersion> Version();

    void RegisterScreenManager(ScreenManager* manager);
    void RegisterWindowManager(WindowManager* manager);
    void RegisterWindowExtensions(WindowExtensions* extensions);

    Signal<bool> SignalOnApplicationFocus;
    Signal<bool> SignalOnApplicationPause;
    Signal<> SignalOnApplicationQuit;

    // These run on the game object, and so don't end with the caller's objects.
    RoutineHandle WaitAndInvoke(float seconds, Action<> action); // of real time
    RoutineHandle WaitAndInvoke(int frames, Action<> action);
    RoutineHandle DoOnEndOfFrame(Action<> action);
    RoutineHandle DoOnNextFrame(Action<> action) { return WaitAndInvoke(1, std::move(action)); }

    bool UseKeepAcrossSceneLoads() const override { return true; }
    std::string GetNameForInstanceCreation() const override { return "[MergerGame]"; }
    void OnApplicationFocus(bool hasFocus) override;
    void OnApplicationPause(bool paused) override;
    void OnApplicationQuit() override;

private:
    Ref<ScreenManager> _screenManager;
    Ref<WindowManager> _windowManager;
    Ref<WindowExtensions> _windowExtensions;
    const Ref<velk::EventAggregator> _gameEventAggregator = Make<velk::EventAggregator>();
    Ref<MutualExclusionGroup> _hintMutualExclusionGroup;
};

} // namespace game
