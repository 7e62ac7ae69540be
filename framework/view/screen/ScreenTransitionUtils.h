#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/RawImage.h"
#include "framework/core/Engine.h"

namespace velk
{

// The pictures that transitions cover the screen with: below all windows, but above everything else on the
// bottom layer. They fill the screen, start disabled and are reused. Null without a window manager.
class ScreenTransitionUtils
{
public:
    static Ref<Image> GetOrCreateImage();
    static Ref<RawImage> GetOrCreateRawImage();
    // `picture` may be null, as it can be destroyed with its canvas in the middle of a transition.
    static void SetAlpha(Graphic* picture, float alpha)
    {
        if (picture)
            picture->SetAlpha(alpha);
    }
};

} // namespace velk
