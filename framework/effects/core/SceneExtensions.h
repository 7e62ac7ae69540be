#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "engine/core/Scene.h"
#include "framework/core/Engine.h"

namespace engine
{
class Image;
}

// Small operations on rectangles, children and whole scenes that effects and their scenes use.
namespace velk
{

// ---- Rectangles ---------------------------------------------------------------------------------
void SetPivot(SceneObject& element, glm::vec2 pivot); // it stays where it is
// The anchored position at which `to` appears where `from` is on the screen. `centerX`: measured at the
// middle of `from`.
glm::vec2 SwitchToRectTransform(const SceneObject& from, const SceneObject& to, bool centerX = false);
void SetFillParent(SceneObject& element);
void CopyFrom(SceneObject& element, const SceneObject& other); // anchors, size and position
void CopySize(SceneObject& element, const SceneObject& other); // as large as the other is now
void CopyFrom(Image& image, const Image& other);

// ---- Children -----------------------------------------------------------------------------------
void EnableChildern(SceneObject& object);
void DisableChildern(SceneObject& object);
SceneObject* FindChildByTag(const SceneObject* parent, std::string_view tag);

template <class T>
T* GetComponentInChildrenByName(const SceneObject& object, std::string_view name)
{
    for (T* component : object.GetAllInChildren<T>())
        if (component->ObjectName() == name)
            return component;
    return nullptr;
}

// ---- Scenes: active ones, in the order of their names -------------------------------------------
std::vector<SceneObject*> FindSceneObjectsOfTag(std::string_view tag);
bool CompareSceneObjects(const SceneObject* first, const SceneObject* second);

template <class T>
std::vector<SceneObject*> FindSceneObjectsWithComponent()
{
    std::vector<SceneObject*> found;
    for (T* component : Scenes::FindComponents<T>())
        found.push_back(&component->Owner());
    std::ranges::stable_sort(found, &CompareSceneObjects);
    return found;
}

} // namespace velk
