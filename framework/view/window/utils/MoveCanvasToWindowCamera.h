#pragma once

#include "engine/ui/Canvas.h"
#include "framework/core/AGame.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{

// Shows its canvas through the camera of the windows.
class MoveCanvasToWindowCamera : public Component
{
public:
    void OnStart() override { Get<Canvas>()->SetWorldCamera(AGame::Service<WindowManager>()->MainCamera); }
};

} // namespace velk
