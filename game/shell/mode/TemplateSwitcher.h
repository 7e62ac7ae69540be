#pragma once

#include <unordered_map>

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Shows one template at a time below itself. What was shown before stays, switched off, and comes back
// as it was left.
class TemplateSwitcher : public Component
{
public:
    static void Describe(TypeBuilder<TemplateSwitcher>& type);

    SceneObject* CurrentInstance() const { return _currentInstance; }
    void SetCurrentInstance(SceneObject* itemTemplate);
    SceneObject* CurrentTemplate() const { return _currentTemplate; }

    // The same, and gives its component T, wherever in it that stands.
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
