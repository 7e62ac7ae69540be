#pragma once

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"

namespace engine
{

// What the phone says about its screen, in its pixels, y up. Game code asks `Screen`, which also
// knows the window.
class IScreenInfo
{
public:
    virtual ~IScreenInfo() = default;

    virtual glm::vec2 Size() const = 0;
    virtual float Dpi() const = 0;
    virtual Rect SafeArea() const = 0; // without notches, rounded corners and gesture bars
};

} // namespace engine
