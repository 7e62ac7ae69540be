#include "framework/view/utils/FrameRateSetter.h"

#include "engine/base/Preferences.h"
#include "engine/core/RunStatic.h"
#include "engine/services/Device.h"
#include "engine/services/IAppHost.h"

namespace velk
{
namespace
{

constexpr const char* TargetFpsID = "TargetFPS";

RunStatic<Signal<int>> TargetFpsChanged;

} // namespace

Signal<int>& FrameRateSetter::OnTargetFpsChanged()
{
    return *TargetFpsChanged;
}

void FrameRateSetter::SetTargetFps(int framesPerSecond)
{
    Device<IAppHost>().SetTargetFps(framesPerSecond);
    Preferences::Shared().SetInt(TargetFpsID, framesPerSecond);
    Preferences::Shared().Save();
    TargetFpsChanged->Dispatch(GetTargetFps());
}

int FrameRateSetter::GetTargetFps()
{
    return Device<IAppHost>().GetTargetFps();
}

void FrameRateSetter::SetDefaultFrameRate(int framesPerSecond)
{
    if (GetDefaultSavedFPSValue() == DefaultSaveValue)
        Device<IAppHost>().SetTargetFps(framesPerSecond);
}

int FrameRateSetter::GetDefaultSavedFPSValue()
{
    return Preferences::Shared().Int(TargetFpsID, DefaultSaveValue);
}

void FrameRateSetter::ApplySavedValue()
{
    if (const int saved = GetDefaultSavedFPSValue(); saved > 0)
        Device<IAppHost>().SetTargetFps(saved);
}

} // namespace velk
