#include "game/shell/boot/RegisterScreenAndWindowManagers.h"

#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

void RegisterScreenAndWindowManagers::Describe(TypeBuilder<RegisterScreenAndWindowManagers>& type)
{
    using Self = RegisterScreenAndWindowManagers;
    type.Base<Component>()
        .Field("screenManager", &Self::_screenManager)
        .Field("windowManager", &Self::_windowManager)
        .Field("windowExtensions", &Self::_windowExtensions);
}

void RegisterScreenAndWindowManagers::OnCreate()
{
    Component::OnCreate();
    MergerGame& game = *MergerGame::Instance();
    game.RegisterScreenManager(_screenManager);
    game.RegisterWindowManager(_windowManager);
    game.RegisterWindowExtensions(_windowExtensions);
}

void RegisterScreenAndWindowManagers::OnStart()
{
    Component::OnStart();
    Start(ReparentToGame());
}

Routine RegisterScreenAndWindowManagers::ReparentToGame()
{
    co_await NextFrame();
    SceneObject& game = MergerGame::Instance()->Owner();
    _screenManager->Owner().SetParent(&game);
    _windowManager->Owner().SetParent(&game);
    Destroy(this);
}

} // namespace game
