#pragma once

#include <unordered_map>

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Shows an instance of one template at a time as its child. Earlier instances are kept, switched off, and
// come back as they were.
class TemplateSwitcher : public Component
{
public:
    static void Describe(TypeBuilder<TemplateSwitcher>& type);

    SceneObject* CurrentInstance() const { return _currentInstance; }
    void SetCurrentInstance(SceneObject* itemTemplate);
    SceneObject* CurrentTemplate() const { return _currentTemplate; }

    // The same, but returns the instance's component T, which may be on any of its children.
    template <class T>
    T* SetCurrentInstance(SceneObject* itemTemplate)
    {
        SetCurrentInstance(itemTemplate);
        return _currentInstance ? _currentInstance->GetInChildren<T>(true) : nullptr;
    }

private:
    SceneObject* InstanceOf(SceneObject* itemTemplate);

    Ref<SceneObject> _currentTemplate;
    Ref<SceneObject> _currentInstance;
    std::string _forcedInstanceName;
    std::unordered_map<Ref<SceneObject>, Ref<SceneObject>> _instanceByTemplate;
};

} // namespace game
