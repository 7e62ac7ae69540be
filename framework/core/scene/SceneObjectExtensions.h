#pragma once

#include <functional>
#include <vector>

#include "engine/core/Scene.h"
#include "framework/core/Engine.h"

// Look-ups and changes over whole branches of the tree, beyond what `SceneObject` itself offers.
namespace velk
{

// Like `GetInParents`, but starts above the object.
template <class T>
T* GetInParentsExclusive(const SceneObject& object, bool includeInactive = false)
{
    return object.Parent() ? object.Parent()->GetInParents<T>(includeInactive) : nullptr;
}

// Every T that has no other T above it, depth first; the object itself may be the only one.
template <class T>
void GetTopComponentsInChildren(const SceneObject& object, std::vector<T*>& found)
{
    if (T* component = object.Get<T>())
    {
        found.push_back(component);
        return;
    }
    for (const SceneObject* child : object.Children())
        GetTopComponentsInChildren(*child, found);
}

// The first T on a root object itself.
template <class T>
T* GetComponentOnRootObject(const Scene& scene)
{
    for (const SceneObject* root : scene.Roots())
        if (T* found = root->Get<T>())
            return found;
    return nullptr;
}

void SetLayer(SceneObject& object, int layer, bool includeChildren);
// Calls `action` for the object itself, then for everything below it, depth first.
void RunOnChildrenRecursive(SceneObject& object, const std::function<void(SceneObject&)>& action,
                            bool includeInactive = false);
void SetActive(const std::vector<Ref<SceneObject>>& objects, bool active);

// "/Root/Panel/Button": every name must match level by level, including upper and lower case. Inactive
// objects are found too, and backslashes also separate names.
SceneObject* FindIncludingInactiveInAnyOpenedScene(std::string_view path);
SceneObject* FindIncludingInactiveInScene(std::string_view path, const Scene& scene);

// ---- Children ------------------------------------------------------------------------------------
void DestroyChildren(SceneObject& object, const std::vector<SceneObject*>& excluded = {});
void DestroyChildrenImmediate(SceneObject& object, const std::vector<SceneObject*>& excluded = {});
// The children keep their order.
void ReParentChildren(SceneObject& object, SceneObject* newParent, bool worldPositionStays = true);
void SortChildren(SceneObject& object,
                  const std::function<bool(const SceneObject&, const SceneObject&)>& isLess);

// ---- Names and transforms ------------------------------------------------------------------------
std::string GetFullPath(const SceneObject& object);  // "/Root/Panel/Button"
std::string GetFullPath(const Component& component); // the same, and "/Namespace.Class"
// Sets position zero, no rotation and scale one.
void ResetTransform(SceneObject& object);

} // namespace velk
