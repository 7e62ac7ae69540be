#pragma once

#include "framework/view/behaviours/ParentViewBehaviour.h"

namespace devtools
{

// Shows the views below it, which stand on no screen and in no window.
class DebugViewRoot : public velk::BaseParentViewBehaviour
{
public:
    static void Describe(engine::TypeBuilder<DebugViewRoot>& type)
    {
        type.Base<velk::BaseParentViewBehaviour>();
    }
    void OnStart() override
    {
        velk::BaseParentViewBehaviour::OnStart();
        OnShowView(nullptr);
    }
};

} // namespace devtools
