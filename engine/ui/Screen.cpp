#include "engine/ui/Screen.h"

#include <cmath>

#include "engine/core/RunStatic.h"
#include "engine/ui/Canvas.h"

namespace engine
{
namespace
{

RunStatic<DeviceProfile> TheProfile{DeviceProfile{}};
RunStatic<Signal<>> Changed;

} // namespace

glm::vec2 Screen::Size()
{
    return TheProfile->Size;
}

float Screen::Dpi()
{
    return TheProfile->Dpi;
}

Rect Screen::SafeArea()
{
    const DeviceProfile& profile = *TheProfile;
    return Rect::Between({profile.Left, profile.Bottom},
                         profile.Size - glm::vec2(profile.Right, profile.Top));
}

const DeviceProfile& Screen::Profile()
{
    return *TheProfile;
}

void Screen::SetProfile(const DeviceProfile& profile)
{
    if (profile == *TheProfile)
        return;
    TheProfile = profile;
    Canvas::FitAll();
    Changed->Dispatch();
}

void Screen::FitToWindow(glm::vec2 windowPixels)
{
    if (windowPixels.x < 1.f || windowPixels.y < 1.f)
        return;
    DeviceProfile profile = *TheProfile;
    profile.Size.y = std::round(profile.Size.x * windowPixels.y / windowPixels.x);
    SetProfile(profile);
}

Signal<>& Screen::OnChanged()
{
    return *Changed;
}

} // namespace engine
