#pragma once

#include "engine/motion/Animator.h"
#include "game/track/UnitOnTrack.h"

namespace game
{

// An animal with a running animation, which is faster during double speed. A lap lasts twice as long and pays
// twice as much.
class AnimalUnitOnTrack : public UnitOnTrack
{
public:
    static void Describe(TypeBuilder<AnimalUnitOnTrack>& type);

    void Initialize(Spline& track, GameMode& mode, const SlotUnitController& unit, float startPosition,
                    bool isTurboTrailActive, bool isOnLoad, bool tweenUnitsOnSpawn) override;

protected:
    void ApplySkin(const AUnitSkinDefinition& skin) override;
    float GetUnitSecPerLoop(GameMode& mode, int level) const override;
    glm::quat RotationOn(const Spline::Sample& sample) const override;

private:
    void UpdateRunSpeed();

    Ref<SceneObject> _templateParent;
    glm::vec3 _rotationOffset{90, 0, 180}; // degrees, from the track's direction
    Ref<SceneObject> _currentInstance;     // the running animal
    Ref<Animator> _currentInstanceAnimator;
};

} // namespace game
