#pragma once

#include <functional>
#include <memory>

#include "engine/core/Scene.h"

// For code that builds objects from data: trees that aren't live yet. None of their hooks run, whatever
// their active flags say. Children and components are added as usual, with `SceneObject::New(name, parent)`
// and `Add(type)`.
namespace engine
{

class SceneTree
{
public:
    // The root of a template. It and everything below it is never live, only copied.
    static SceneObject& NewTemplate(std::string name, bool rectangle);

    // A root object of a scene that is being prepared. It comes to life with its scene.
    static SceneObject& NewRoot(Scene& scene, std::string name, bool rectangle);

    // A copy that is already attached. Its hooks haven't run yet: `Hooks::UpdateActivity` runs them.
    static SceneObject& Copy(const SceneObject& original, SceneObject* parent);
    // An inactive copy, even if the original is active. No hook runs.
    static SceneObject& CopyInactive(const SceneObject& original, SceneObject& parent);
    // Copies position, size, rotation and scale.
    static void CopyPlacement(const SceneObject& from, SceneObject& to);
    static void InheritLayer(SceneObject& object, int layer);
};

// Prepares one scene, a few objects a frame.
class ISceneBuilder
{
public:
    virtual ~ISceneBuilder() = default;

    // Builds about `objects` more objects of the scene. Returns true once all are built.
    virtual bool Build(Scene& scene, int objects) = 0;
    virtual float Progress() const = 0; // 0 to 1
};

// Opens a scene by name for `Scenes::Load`; null if unknown. The default, which an empty source restores,
// reads the content folder.
using SceneSource = std::function<std::unique_ptr<ISceneBuilder>(const std::string& name)>;
void SetSceneSource(SceneSource source);

} // namespace engine
