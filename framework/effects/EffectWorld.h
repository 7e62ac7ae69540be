#pragma once

#include "engine/core/TestWorld.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/MotionTypes.h"
#include "engine/platform/Window.h"
#include "engine/ui/UiTypes.h"
#include "framework/core/Engine.h"

namespace velk
{

// A world for tests of effects, with the game's art and shaders. Headless, or with real pixels where the
// machine can draw.
class EffectWorld : public TestWorld
{
protected:
    static constexpr glm::ivec2 ScreenSize{64, 64};

    explicit EffectWorld(bool withPixels = false, bool ownContent = false) : TestWorld(ownContent)
    {
        RegisterUiTypes(TypeRegistry::Instance());
        RegisterMotionTypes(TypeRegistry::Instance());
        if (withPixels)
            _window = platform::Window::Open({.Mode = platform::Display::Offscreen, .Size = ScreenSize});
        draw::Graphics::Start(_window ? draw::CreateGlRenderer(ScreenSize) : nullptr,
                              {.ArtFolder = "out/assets/pictures", .FontFolder = "content/fonts"});
        if (withPixels && !draw::Graphics::HasRealRenderer())
            TakeErrors();
    }
    ~EffectWorld() override { draw::Graphics::Stop(); }

private:
    std::unique_ptr<platform::Window> _window;
};

} // namespace velk
