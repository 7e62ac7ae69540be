#pragma once

#include <vector>

#include "engine/core/SceneObject.h"

namespace engine
{

// Runs the hooks of components in order, each in its own try block. Internal to the engine.
class Hooks
{
public:
    // Call it after anything that may have switched an object on or off: a change of its flag,
    // parent or scene.
    static void UpdateActivity(SceneObject& object);
    static void ComponentAdded(Component& component);
    static void EnabledChanged(Component& component);
    static void ParentChanged(SceneObject& object);
    // Runs the hooks of a scene whose objects are complete, with all their fields.
    static void Activate(Scene& scene);

    // Destroys in the next sweep, or at once.
    static void MarkForDestruction(Object& object);
    static void DestroyNow(Object& object);

    // Destroys what was marked, and what that marks in turn, then frees memory. Never called from
    // within game code.
    static void Sweep();
    // Frees the object and everything below it without running hooks, at the end of a run.
    static void DestroyWithoutHooks(SceneObject& object);

private:
    static void SetActivity(SceneObject& object, bool active);
    static void Activate(Component& component);
    static void RunDestroyHook(Component& component);
    static void DestroyObject(SceneObject& object);
    static void CollectDying(SceneObject& parent, std::vector<SceneObject*>& dying);
    static void DestroyComponent(Component& component);
    static void Dispose(Component& component);
    static void Dispose(SceneObject& object);
    static void Call(Component& component, void (Component::*hook)(), const char* name);
};

// A snapshot of components, parent first. Nested lists share one buffer, so taking one costs no allocation.
class ComponentList
{
public:
    ComponentList() : _begin(Buffer().size()) {}
    explicit ComponentList(const SceneObject& subtree) : ComponentList() { AddSubtree(subtree); }
    ~ComponentList() { Buffer().resize(_begin); }
    ComponentList(const ComponentList&) = delete;
    ComponentList& operator=(const ComponentList&) = delete;

    void Add(const SceneObject& object);
    void AddSubtree(const SceneObject& object);

    // The buffer may be reallocated during the loop, so only indices stay valid.
    template <class F>
    void ForEach(F&& call) const
    {
        for (size_t i = _begin, end = Buffer().size(); i < end; ++i)
            call(*Buffer()[i]);
    }

private:
    static std::vector<Component*>& Buffer();
    size_t _begin;
};

} // namespace engine
