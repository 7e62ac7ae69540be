#pragma once

#include "engine/core/Component.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

// Sits in the first scene and hands its managers to the game object, which outlives the scene.
class RegisterScreenAndWindowManagers : public Component
{
public:
    static void Describe(TypeBuilder<RegisterScreenAndWindowManagers>& type);

    void OnCreate() override;
    void OnStart() override;

private:
    Routine ReparentToGame();

    Ref<ScreenManager> _screenManager;
    Ref<WindowManager> _windowManager;
    Ref<WindowExtensions> _windowExtensions;
};

} // namespace game
