#include "framework/view/window/WindowDefinition.h"

namespace velk
{

void WindowDefinition::Describe(TypeBuilder<WindowDefinition>& type)
{
    type.Base<Asset>()
        .Field("id", &WindowDefinition::ID)
        .Field("template", &WindowDefinition::ResourcePath)
        .Field("preload", &WindowDefinition::PreloadSetting)
        .Field("whileClosed", &WindowDefinition::PoolingBehaviour);
}

void WindowDefinition::OnLoad()
{
    if (ID.empty())
        ID = Name();
    if (ResourcePath.empty())
        ResourcePath = ID;
}

void ACustomReturnValue::Describe(TypeBuilder<ACustomReturnValue>& type)
{
    type.Base<Asset>();
}

} // namespace velk
