#include "framework/view/ViewTypes.h"

#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/WindowBlurredBackground.h"
#include "framework/view/window/WindowDefinition.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{

void RegisterViewTypes(engine::TypeRegistry& types)
{
    types.Module("framework.view")
        .Add<BaseWindowController, WindowBlurredBackground, WindowDefinition, WindowManager>();
}

} // namespace velk
