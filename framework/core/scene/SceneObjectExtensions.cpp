#include "framework/core/scene/SceneObjectExtensions.h"

#include <algorithm>

namespace velk
{
namespace
{

constexpr std::string_view Splitters = "/\\";

SceneObject* FindAnywhereWithPath(SceneObject& node, std::string_view path)
{
    size_t end = path.find_first_of(Splitters);
    if (node.Name() != path.substr(0, end))
        return nullptr;
    if (end == std::string_view::npos)
        return &node;
    for (SceneObject* child : node.Children())
        if (SceneObject* found = FindAnywhereWithPath(*child, path.substr(end + 1)))
            return found;
    return nullptr;
}

bool Contains(const std::vector<SceneObject*>& objects, const SceneObject* object)
{
    return std::ranges::find(objects, object) != objects.end();
}

} // namespace

void SetLayer(SceneObject& object, int layer, bool includeChildren)
{
    object.SetLayer(layer);
    if (includeChildren)
        for (SceneObject* child : object.Children())
            SetLayer(*child, layer, true);
}

void RunOnChildrenRecursive(SceneObject& object, const std::function<void(SceneObject&)>& action,
                            bool includeInactive)
{
    if (!includeInactive && !object.IsActive())
        return;
    action(object);
    for (SceneObject* child : std::vector(object.Children()))
        RunOnChildrenRecursive(*child, action, includeInactive);
}

void SetActive(const std::vector<Ref<SceneObject>>& objects, bool active)
{
    for (const Ref<SceneObject>& object : objects)
        object->SetActive(active);
}

SceneObject* FindIncludingInactiveInAnyOpenedScene(std::string_view path)
{
    for (const Ref<Scene>& scene : Scenes::Loaded())
        if (SceneObject* found = FindIncludingInactiveInScene(path, *scene))
            return found;
    return FindIncludingInactiveInScene(path, Scenes::Persistent());
}

SceneObject* FindIncludingInactiveInScene(std::string_view path, const Scene& scene)
{
    if (path.empty() || !scene.IsLoaded())
        return nullptr;
    if (Splitters.find(path.front()) != std::string_view::npos)
        path.remove_prefix(1);
    for (SceneObject* root : scene.Roots())
        if (SceneObject* found = FindAnywhereWithPath(*root, path))
            return found;
    return nullptr;
}

void DestroyChildren(SceneObject& object, const std::vector<SceneObject*>& excluded)
{
    for (SceneObject* child : object.Children())
        if (!Contains(excluded, child))
            Destroy(child);
}

void DestroyChildrenImmediate(SceneObject& object, const std::vector<SceneObject*>& excluded)
{
    for (SceneObject* child : std::vector(object.Children()))
        if (!Contains(excluded, child))
            DestroyImmediate(child);
}

void ReParentChildren(SceneObject& object, SceneObject* newParent, bool worldPositionStays)
{
    for (SceneObject* child : std::vector(object.Children()))
        child->SetParent(newParent, worldPositionStays);
}

void SortChildren(SceneObject& object,
                  const std::function<bool(const SceneObject&, const SceneObject&)>& isLess)
{
    std::vector<SceneObject*> children = object.Children();
    std::ranges::stable_sort(children,
                             [&](const SceneObject* a, const SceneObject* b) { return isLess(*a, *b); });
    for (size_t i = 0; i < children.size(); ++i)
        children[i]->SetSiblingIndex(int(i));
}

std::string GetFullPath(const SceneObject& object)
{
    return (object.Parent() ? GetFullPath(*object.Parent()) : "") + "/" + object.Name();
}

std::string GetFullPath(const Component& component)
{
    return GetFullPath(component.Owner()) + "/" + component.GetType().FullName();
}

void ResetTransform(SceneObject& object)
{
    object.SetPosition(glm::vec3(0.f));
    object.SetRotation(glm::quat(1.f, 0.f, 0.f, 0.f));
    object.SetLocalScale(1.f);
}

} // namespace velk
