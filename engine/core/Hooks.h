#pragma once

#include <vector>

#include "engine/core/SceneObject.h"

namespace engine
{

// Runs the hooks of components in their order, each in its own guard. For the engine itself.
class Hooks
{
public:
    // After anything that may have switched an object on or off: its flag, its parent, its scene.
    static void UpdateActivity(SceneObject& object);
    static void ComponentAdded(Component& component);
    static void EnabledChanged(Component& component);
    static void ParentChanged(SceneObject& object);
    // The scene's objects stand with all their fields: now their hooks run.
    static void BringToLife(Scene& scene);

    // In the next sweep, or at once.
    static void MarkForDestruction(Object& object);
    static void DestroyNow(Object& object);

    // Destroys what was marked, and what that marks in turn; then frees memory. No game code may run.
    static void Sweep();
    // Frees the object and all below it without a hook, at the end of a run.
    static void Abandon(SceneObject& object);

private:
    static void SetActivity(SceneObject& object, bool active);
    static void BringToLife(Component& component);
    static void RunDestroyHook(Component& component);
    static void DestroyObject(SceneObject& object);
    static void CollectDying(SceneObject& parent, std::vector<SceneObject*>& dying);
    static void DestroyComponent(Component& component);
    static void Bury(Component& component);
    static void Bury(SceneObject& object);
    static void Call(Component& component, void (Component::*hook)(), const char* name);
};

// Components as they stood at one moment, parent first. Nested lists share one buffer, so taking one
// costs no allocation.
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

    // The buffer may move under a running loop, so only positions stay valid.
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
