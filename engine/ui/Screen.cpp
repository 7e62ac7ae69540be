#include "engine/ui/Screen.h"

#include <algorithm>
#include <optional>

#include <glm/common.hpp>

#include "engine/core/RunStatic.h"
#include "engine/services/Device.h"
#include "engine/services/IScreenInfo.h"
#include "engine/ui/Canvas.h"

namespace engine
{
namespace
{

DeviceProfile ProfileOfPhone()
{
    const auto& phone = Device<IScreenInfo>();
    const glm::vec2 size = phone.Size();
    const Rect safe = phone.SafeArea();
    return {size, phone.Dpi(), safe.Min.x, safe.Min.y, size.x - safe.Max().x, size.y - safe.Max().y};
}

// The phone's own values, until a window or a test sets others.
DeviceProfile& GetProfile()
{
    static RunStatic<std::optional<DeviceProfile>> profile;
    if (!*profile)
        profile = ProfileOfPhone();
    return **profile;
}

RunStatic<Signal<>> Changed;

} // namespace

glm::vec2 Screen::Size()
{
    return GetProfile().Size;
}

float Screen::Dpi()
{
    return GetProfile().Dpi;
}

Rect Screen::SafeArea()
{
    const DeviceProfile& profile = GetProfile();
    return Rect::Between({profile.Left, profile.Bottom},
                         profile.Size - glm::vec2(profile.Right, profile.Top));
}

const DeviceProfile& Screen::Profile()
{
    return GetProfile();
}

void Screen::SetProfile(const DeviceProfile& profile)
{
    if (profile == GetProfile())
        return;
    GetProfile() = profile;
    Canvas::FitAll();
    Changed->Dispatch();
}

void Screen::FitToWindow(glm::vec2 windowPixels)
{
    if (windowPixels.x < 1.f || windowPixels.y < 1.f)
        return;
    DeviceProfile profile = GetProfile();
    const glm::vec2 phone = DeviceProfile().Size, fraction = phone / windowPixels;
    profile.Size = glm::round(windowPixels * std::max(fraction.x, fraction.y));
    SetProfile(profile);
}

Signal<>& Screen::OnChanged()
{
    return *Changed;
}

} // namespace engine
