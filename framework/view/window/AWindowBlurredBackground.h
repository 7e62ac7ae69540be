#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// A blurred picture of what was on the screen, shown behind a window.
class AWindowBlurredBackground : public Component
{
public:
    static void Describe(TypeBuilder<AWindowBlurredBackground>& type) { type.Base<Component>(); }

    virtual void CreateBackground() = 0;
    virtual void ReleaseBackground() = 0;
    // The object layers to show in the picture. The window manager sets them before each `CreateBackground`.
    virtual void SetLayerMask(uint32_t) {}
};

} // namespace velk
