#include "engine/core/Hooks.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/core/FrameLists.h"
#include "engine/core/HookErrors.h"
#include "engine/core/RoutineHost.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"
#include "engine/core/Signal.h"

namespace engine
{
namespace
{

RunStatic<std::vector<Object*>> Marked;

void QueueForDeletion(Tracked& object)
{
    object.GetControlBlock()->Gone = true;
    detail::QueueForSweep(object.GetControlBlock());
}

} // namespace

// ---- Lists of components ----------------------------------------------------------------------------

std::vector<Component*>& ComponentList::Buffer()
{
    static auto& buffer = *new std::vector<Component*>;
    return buffer;
}

void ComponentList::Add(const SceneObject& object)
{
    Buffer().insert(Buffer().end(), object.Components().begin(), object.Components().end());
}

void ComponentList::AddSubtree(const SceneObject& object)
{
    Add(object);
    for (const SceneObject* child : object.Children())
        AddSubtree(*child);
}

// ---- Activity ---------------------------------------------------------------------------------------

void Hooks::Call(Component& component, void (Component::*hook)(), const char* name)
{
    try
    {
        (component.*hook)();
    }
    catch (...)
    {
        detail::LogHookError(component, component._type->Name() + "::" + name, std::current_exception());
    }
}

void Hooks::UpdateActivity(SceneObject& object)
{
    bool isParentActive =
        object._parent ? object._parent->_active : object._scene && object._scene->IsLoaded();
    bool active = object._activeSelf && isParentActive && !object._dying;
    if (active == object._active)
        return;

    SetActivity(object, active);
    ComponentList components(object);
    if (active)
        components.ForEach([](Component& component) { Activate(component); });
    else
    {
        components.ForEach([](Component& component) {
            if (component._owner && !component._owner->_active)
                RoutineHost::StopAll(component);
        });
        components.ForEach(EnabledChanged);
    }
}

void Hooks::SetActivity(SceneObject& object, bool active)
{
    object._active = active;
    for (SceneObject* child : object._children)
        if (child->_active != (active && child->_activeSelf))
            SetActivity(*child, !child->_active);
}

void Hooks::Activate(Scene& scene)
{
    scene._loaded = true;
    for (SceneObject* root : scene._roots)
        SetActivity(*root, root->_activeSelf);
    ComponentList components;
    for (SceneObject* root : scene._roots)
        components.AddSubtree(*root);
    components.ForEach([](Component& component) { Activate(component); });
}

void Hooks::ComponentAdded(Component& component)
{
    Activate(component);
}

// An earlier hook of the same list may already have switched off the object, destroyed it or
// brought it to life.
void Hooks::Activate(Component& component)
{
    if (!component._owner || !component._owner->_active)
        return;
    if (!component._created)
    {
        component._created = true;
        Call(component, &Component::OnCreate, "OnCreate");
    }
    EnabledChanged(component);
}

void Hooks::EnabledChanged(Component& component)
{
    bool live = component._created && component.IsActiveAndEnabled();
    if (live == component._live)
        return;
    component._live = live;
    if (live)
    {
        FrameLists::Instance().Add(component);
        Call(component, &Component::OnEnable, "OnEnable");
    }
    else
    {
        FrameLists::Instance().Remove(component);
        component.StopListening();
        Call(component, &Component::OnDisable, "OnDisable");
    }
}

void Hooks::ParentChanged(SceneObject& object)
{
    ComponentList(object).ForEach([](Component& component) {
        if (component._created && component._owner)
            Call(component, &Component::OnParentChanged, "OnParentChanged");
    });
}

// ---- Destruction ------------------------------------------------------------------------------------

void Hooks::MarkForDestruction(Object& object)
{
    if (auto* sceneObject = dynamic_cast<SceneObject*>(&object))
    {
        if (std::exchange(sceneObject->_destroyMarked, true))
            return;
        sceneObject->NotifyParent();
    }
    else if (auto* component = dynamic_cast<Component*>(&object))
    {
        if (std::exchange(component->_destroyMarked, true))
            return;
    }
    Marked->push_back(&object);
}

void Hooks::DestroyNow(Object& object)
{
    if (object.IsGone())
        return;
    if (auto* sceneObject = dynamic_cast<SceneObject*>(&object))
        DestroyObject(*sceneObject);
    else if (auto* component = dynamic_cast<Component*>(&object))
        DestroyComponent(*component);
    else if (object.InstanceId() < 0)
        QueueForDeletion(object);
    else
        log::Warning("[Destroy] \"{}\" is part of the content and can't be destroyed", object.Name());
}

// Runs all disable hooks of the subtree, then all destroy hooks, parent first. References to it become null
// only after the last of them, so that the hooks can still unregister.
void Hooks::DestroyObject(SceneObject& object)
{
    if (object._dying)
        return; // called by one of its own destroy hooks
    object._destroyMarked = true;
    object._dying = true;
    UpdateActivity(object);

    // A hook may still add objects below the dying one: they are destroyed with it.
    std::vector<SceneObject*> dying{&object};
    CollectDying(object, dying);
    for (size_t done = 0; done < dying.size(); CollectDying(object, dying))
    {
        ComponentList components;
        for (; done < dying.size(); ++done)
            components.Add(*dying[done]);
        components.ForEach(EnabledChanged); // needed if one of its disable hooks destroys the object
        components.ForEach(RunDestroyHook);
    }

    object.NotifyParent();
    object.Detach();
    for (SceneObject* one : dying)
        Dispose(*one);
}

void Hooks::CollectDying(SceneObject& parent, std::vector<SceneObject*>& dying)
{
    for (SceneObject* child : parent._children)
    {
        if (!std::exchange(child->_dying, true))
            dying.push_back(child);
        CollectDying(*child, dying);
    }
}

void Hooks::DestroyComponent(Component& component)
{
    component._destroyMarked = true;
    component._enabled = false;
    RoutineHost::StopAll(component);
    EnabledChanged(component);
    RunDestroyHook(component);
    if (SceneObject* owner = component._owner)
        std::erase(owner->_components, &component);
    Dispose(component);
}

void Hooks::RunDestroyHook(Component& component)
{
    if (std::exchange(component._created, false))
        Call(component, &Component::OnDestroy, "OnDestroy");
}

void Hooks::Dispose(Component& component)
{
    component._owner = nullptr;
    QueueForDeletion(component);
}

void Hooks::Dispose(SceneObject& object)
{
    for (Component* component : object._components)
        Dispose(*component);
    object._components.clear();
    object._children.clear();
    object._parent = nullptr;
    object._scene = nullptr;
    QueueForDeletion(object);
}

void Hooks::DestroyWithoutHooks(SceneObject& object)
{
    for (SceneObject* child : object._children)
        DestroyWithoutHooks(*child);
    Dispose(object);
}

void Hooks::Sweep()
{
    for (size_t i = 0; i < Marked->size(); ++i)
        DestroyNow(*(*Marked)[i]);
    Marked->clear();
    FrameLists::Instance().ForgetDestroyed();
    SweepMemory();
}

} // namespace engine
