#pragma once

#include <functional>
#include <memory>

#include "engine/core/Scene.h"

// For whoever builds objects from data: trees that are not live yet. No hook runs in them, whatever
// their active flags say. Children and components are added as everywhere else, with
// `SceneObject::New(name, parent)` and `Add(type)`.
namespace engine
{

class SceneTree
{
public:
    // The root of a template: it and everything below it is never live, only copied.
    static SceneObject& NewTemplate(std::string name, bool rectangle);

    // A root object of a scene that is being prepared. It comes to life with its scene.
    static SceneObject& NewRoot(Scene& scene, std::string name, bool rectangle);

    // A copy in its place whose hooks are still to run: `Hooks::UpdateActivity` does it.
    static SceneObject& Copy(const SceneObject& original, SceneObject* parent);
    // A copy that is switched off, whatever the original is. No hook runs.
    static SceneObject& CopyInactive(const SceneObject& original, SceneObject& parent);
    // Place, size, rotation and scale of another object.
    static void CopyPlacement(const SceneObject& from, SceneObject& to);
    static void TakeLayer(SceneObject& object, int layer);
};

// Prepares one scene, a few objects a frame.
class ISceneBuilder
{
public:
    virtual ~ISceneBuilder() = default;

    // Builds about `objects` more objects of the scene. True when the last one stands.
    virtual bool Build(Scene& scene, int objects) = 0;
    virtual float Progress() const = 0; // 0 to 1
};

// Where `Scenes::Load` finds a scene by name; null for an unknown one. The content folder unless set; an
// empty source brings it back.
using SceneSource = std::function<std::unique_ptr<ISceneBuilder>(const std::string& name)>;
void SetSceneSource(SceneSource source);

} // namespace engine
