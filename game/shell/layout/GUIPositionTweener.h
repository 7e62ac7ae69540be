#pragma once

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "game/Framework.h"

namespace game
{

// Flies an object to a place on the screen, enlarging it on the way. A moving target is followed. Continues
// while the game's time is paused.
class GUIPositionTweener : public Component
{
public:
    static void Describe(TypeBuilder<GUIPositionTweener>& type);

    // Begins with the next frame.
    static GUIPositionTweener* Tween(SceneObject* object, glm::vec3 targetWorldPosition,
                                     float duration = 0.5f, float scaleIncrease = 0.5f, float waitAfter = 0);

    float Duration = 0.5f; // seconds, like all here
    float ScaleIncrease = 0.5f;
    float WaitForSecondsAfterReachingDestination = 0; // waits out of sight
    float Delay = 0;                                  // waits out of sight

    glm::vec3 TargetPosInViewport{0.f};
    glm::vec3 TargetPosInScreenSpace() const; // in the world
    void SetTargetPosInScreenSpace(glm::vec3 world);

    Signal<> SignalOnDestinationReached;
    Signal<> SignalOnFinished;

    void OnStart() override;

private:
    Routine Fly();
    void MoveTo(glm::vec3 viewport);

    Ref<SceneObject> _object; // null: its own
    glm::vec3 _currentPosInViewport{0.f};
    glm::vec3 _startingScale{1.f};
};

} // namespace game
