#pragma once

#include <glm/vec2.hpp>

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Lets a child follow its object with a slight delay, so that what is dragged seems to have weight.
class SmoothDamper : public Component
{
public:
    static void Describe(TypeBuilder<SmoothDamper>& type);

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    Ref<SceneObject> _follower;
    glm::vec2 _springValue{0.f}; // where the child is, in the world
    glm::vec2 _currentVelocity{0.f};
    float _smoothTime = 0.05f; // seconds; remote value "drag_damping"
};

// Moves `current` towards `target` as a critically damped spring, and never beyond it.
float SmoothDamp(float current, float target, float& velocity, float smoothTime, float deltaTime);

} // namespace game
