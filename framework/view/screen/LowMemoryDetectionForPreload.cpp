#include "framework/view/screen/LowMemoryDetectionForPreload.h"

#include "engine/core/Assets.h"
#include "engine/core/Runtime.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{

void LowMemoryDetectionForPreload::OnStart()
{
    Runtime::OnLowMemory().Add({this, &LowMemoryDetectionForPreload::OnLowMemory});
}

void LowMemoryDetectionForPreload::OnLowMemory()
{
    WindowManager::SetPreloadUserTurnedOn(false);
    ScreenManager::SetPreloadUserTurnedOn(false);
    Assets::UnloadUnused();
}

} // namespace velk
