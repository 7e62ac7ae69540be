#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/RawImage.h"
#include "framework/core/Engine.h"

namespace velk
{

// The pictures with which transitions cover the screen: below all windows, above everything else there.
// They fill the screen, begin switched off and are used again. None without a window manager.
class ScreenTransitionUtils
{
public:
    static Ref<Image> GetOrCreateImage();
    static Ref<RawImage> GetOrCreateRawImage();
    // The picture may go in the middle of a transition, together with its canvas.
    static void SetAlpha(Graphic* picture, float alpha)
    {
        if (picture)
            picture->SetAlpha(alpha);
    }
};

} // namespace velk
