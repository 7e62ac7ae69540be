#pragma once

#include "engine/ui/Sprite.h"
#include "framework/core/Engine.h"

namespace velk::ScreenshotHelper
{

// What the main camera sees now, blurred: a sprite of so many pixels' width in the screen's proportions. None
// without a main camera.
Ref<Sprite> TakeScreenshot(int widthSize, int blurRadius, int blurIterations);

} // namespace velk::ScreenshotHelper
