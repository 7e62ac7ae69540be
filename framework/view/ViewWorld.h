#pragma once

#include "engine/core/TestWorld.h"
#include "engine/ui/UiTypes.h"
#include "framework/core/CoreTypes.h"
#include "framework/core/Engine.h"
#include "framework/view/ViewTypes.h"

namespace velk
{

// A headless world for tests of views, which write their own scenes.
class ViewWorld : public TestWorld
{
protected:
    ViewWorld() : TestWorld(true)
    {
        RegisterUiTypes(TypeRegistry::Instance());
        RegisterCoreTypes(TypeRegistry::Instance());
        RegisterViewTypes(TypeRegistry::Instance());
    }

    void Open(const std::string& scene)
    {
        AddContent("scenes/Shop.json", scene);
        Scenes::Load("Shop");
        for (int i = 0; i < 3; ++i)
            Frame();
    }
    template <class T>
    static T& Find()
    {
        return *Scenes::FindComponent<T>(true);
    }
};

} // namespace velk
