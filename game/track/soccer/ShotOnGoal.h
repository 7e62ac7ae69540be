#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/track/soccer/SoccerGoal.h"

namespace game
{

// A ball on its way: it flies in an arc, bounces in the goal and fades.
class ShotOnGoal : public Component
{
public:
    static void Describe(TypeBuilder<ShotOnGoal>& type);

    // `onHit` receives whether the ball hit the bar.
    void Shoot(glm::vec3 startPosition, const ShotTarget& target, Action<bool> onHit,
               Action<ShotOnGoal&> onFinish);

private:
    Ref<CanvasGroup> _ballCanvasGroup;
    Ref<SceneObject> _ballRootTransform;   // moves over the ground
    Ref<SceneObject> _ballOffsetTransform; // above it, by the ball's height
    float _shotSpeed = 10;                 // world units per second
    float _bounceDuration = 2, _fadeOutDuration = 0.5f;
};

// Rolls its object according to the distance that it moved.
class BallRotator : public Component
{
public:
    static void Describe(TypeBuilder<BallRotator>& type);

    void OnEnable() override;
    void OnLateFrame() override;

private:
    glm::vec3 _signWeights{1.f}; // which direction counts as forwards
    float _zMultiplier = 1;
    float _circumference = 0; // of the CircleShape on the same object, in world units
    glm::vec3 _lastPosition{0.f};
};

// The higher the ball, the smaller its shadow.
class BallShadowController : public Component
{
public:
    static void Describe(TypeBuilder<BallShadowController>& type);

    void OnLateFrame() override;

private:
    Ref<SceneObject> _ball;
    float _maxBallHeight = 267; // canvas units
};

} // namespace game
