#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// A picture of what was on the screen, blurred, behind a window.
class AWindowBlurredBackground : public Component
{
public:
    static void Describe(TypeBuilder<AWindowBlurredBackground>& type) { type.Base<Component>(); }

    virtual void CreateBackground() = 0;
    virtual void ReleaseBackground() = 0;
    // Which object layers the picture shows. The window manager's setting, given before each build.
    virtual void SetLayerMask(uint32_t) {}
};

} // namespace velk
