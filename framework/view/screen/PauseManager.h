#pragma once

#include "engine/ui/Canvas.h"
#include "framework/core/Engine.h"

namespace velk
{

// A pause menu: the back key shows and hides the canvas next to it, and the game is paused meanwhile. It
// takes over the back key, so keep it out of scenes with screens and windows.
class PauseManager : public Component
{
public:
    static void Describe(TypeBuilder<PauseManager>& type);

    void Pause();
    void Quit();

    void OnStart() override;
    void OnFrame() override;

private:
    Ref<Canvas> _canvas;
};

} // namespace velk
