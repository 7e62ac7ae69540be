#include "game/shell/boot/MergerGame.h"

#include "framework/core/scene/ComponentExtensions.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/hints/MutualExclusionGroup.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

MergerGame* ExistingGame()
{
    return dynamic_cast<MergerGame*>(AGame::ExistingInstance().Get());
}

} // namespace

MergerGame::MergerGame() : _hintMutualExclusionGroup(Make<MutualExclusionGroup>()) {}
MergerGame::~MergerGame() = default;

Ref<MergerGame> MergerGame::Instance()
{
    return dynamic_cast<MergerGame*>(AGame::Instance().Get());
}

Ref<ScreenManager> MergerGame::ScreenMgr()
{
    MergerGame* game = ExistingGame();
    return game ? game->_screenManager : nullptr;
}

Ref<WindowManager> MergerGame::WindowMgr()
{
    MergerGame* game = ExistingGame();
    return game ? game->_windowManager : nullptr;
}

Ref<WindowExtensions> MergerGame::WindowExt()
{
    MergerGame* game = ExistingGame();
    return game ? game->_windowExtensions : nullptr;
}

Ref<velk::EventAggregator> MergerGame::EventAggregator()
{
    MergerGame* game = ExistingGame();
    return game ? game->_gameEventAggregator : nullptr;
}

Ref<MutualExclusionGroup> MergerGame::HintMutexGroup()
{
    MergerGame* game = ExistingGame();
    return game ? game->_hintMutualExclusionGroup : nullptr;
}

Ref<velk::GameVersion> MergerGame::Version()
{
    Ref<AGame> game = ExistingInstance();
    return game ? game->GameVersion : nullptr;
}

void MergerGame::RegisterScreenManager(ScreenManager* manager)
{
    _screenManager = manager;
    RegisterService(manager);
}

void MergerGame::RegisterWindowManager(WindowManager* manager)
{
    _windowManager = manager;
    RegisterService(manager);
    RegisterService(_gameEventAggregator.Get());
}

void MergerGame::RegisterWindowExtensions(WindowExtensions* extensions)
{
    _windowExtensions = extensions;
    RegisterService(extensions);
}

RoutineHandle MergerGame::WaitAndInvoke(float seconds, Action<> action)
{
    return Start(ExecuteAfterTimeRealtime(std::move(action), seconds));
}

RoutineHandle MergerGame::WaitAndInvoke(int frames, Action<> action)
{
    return Start(ExecuteAfterFrames(std::move(action), frames));
}

RoutineHandle MergerGame::DoOnEndOfFrame(Action<> action)
{
    return Start(ExecuteOnEndOfFrame(std::move(action)));
}

void MergerGame::OnApplicationFocus(bool hasFocus)
{
    AGame::OnApplicationFocus(hasFocus);
    SignalOnApplicationFocus.Dispatch(hasFocus);
}

void MergerGame::OnApplicationPause(bool paused)
{
    AGame::OnApplicationPause(paused);
    SignalOnApplicationPause.Dispatch(paused);
}

void MergerGame::OnApplicationQuit()
{
    AGame::OnApplicationQuit();
    SignalOnApplicationQuit.Dispatch();
}

} // namespace game
