#pragma once

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"
#include "engine/core/Signal.h"

namespace engine
{

// The phone that the game believes it runs on. Pointer positions, camera and safe-area rectangles and
// captures are in its pixels, y up from the lower left; the real window only scales the picture.
struct DeviceProfile
{
    glm::vec2 Size{1080.f, 1920.f};
    float Dpi = 480.f;
    // The margins taken up by notches, rounded corners and gesture bars.
    float Left = 0.f, Bottom = 0.f, Right = 0.f, Top = 0.f;

    friend bool operator==(const DeviceProfile&, const DeviceProfile&) = default;
};

class Screen
{
public:
    static glm::vec2 Size();
    static float Width() { return Size().x; }
    static float Height() { return Size().y; }
    static float Dpi();
    static Rect SafeArea();

    static const DeviceProfile& Profile();
    static void SetProfile(const DeviceProfile& profile);
    // Takes on the window's aspect. A pixel stays as large as on a phone: a taller window is a taller phone,
    // a wider one a tablet as high as a phone.
    static void FitToWindow(glm::vec2 windowPixels);

    static Signal<>& OnChanged();
};

} // namespace engine
