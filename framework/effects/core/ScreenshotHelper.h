#pragma once

#include "engine/ui/Sprite.h"
#include "framework/core/Engine.h"

namespace velk::ScreenshotHelper
{

// A blurred picture of what the main camera sees now: a sprite with the given width in pixels and the
// screen's proportions. Null if there is no main camera.
Ref<Sprite> TakeScreenshot(int widthSize, int blurRadius, int blurIterations);

} // namespace velk::ScreenshotHelper
