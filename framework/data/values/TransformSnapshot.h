#pragma once

#include <glm/gtc/quaternion.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace engine
{
class SceneObject;
}

namespace velk
{

// An object's transform in its parent, to restore it later.
struct TransformSnapshot
{
    static void Describe(TypeBuilder<TransformSnapshot>& type);

    TransformSnapshot() = default;
    TransformSnapshot(glm::vec3 position, glm::quat rotation, glm::vec3 scale)
        : Position(position), Rotation(rotation), Scale(scale)
    {
    }
    explicit TransformSnapshot(const SceneObject& object);
    void ApplyTo(SceneObject& object) const;

    friend bool operator==(const TransformSnapshot&, const TransformSnapshot&) = default;

    glm::vec3 Position{0.f};
    glm::quat Rotation{1.f, 0.f, 0.f, 0.f};
    glm::vec3 Scale{1.f};
};

// The same for a rectangle, with the rotation in the world.
struct RectTransformSnapshot
{
    static void Describe(TypeBuilder<RectTransformSnapshot>& type);

    RectTransformSnapshot() = default;
    RectTransformSnapshot(glm::vec3 position, glm::quat rotation, glm::vec3 scale, glm::vec2 sizeDelta,
                          glm::vec2 anchorMin = {0.5f, 0.5f}, glm::vec2 anchorMax = {0.5f, 0.5f},
                          glm::vec2 pivot = {0.5f, 0.5f})
        : Position(position), SizeDelta(sizeDelta), AnchorMin(anchorMin), AnchorMax(anchorMax), Pivot(pivot),
          Rotation(rotation), Scale(scale)
    {
    }
    explicit RectTransformSnapshot(const SceneObject& element);
    void ApplyTo(SceneObject& element) const;

    friend bool operator==(const RectTransformSnapshot&, const RectTransformSnapshot&) = default;

    glm::vec3 Position{0.f};
    glm::vec2 SizeDelta{0.f}, AnchorMin{0.f}, AnchorMax{0.f}, Pivot{0.f};
    glm::quat Rotation{1.f, 0.f, 0.f, 0.f};
    glm::vec3 Scale{1.f};
};

} // namespace velk
