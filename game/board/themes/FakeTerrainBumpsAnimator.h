#pragma once

#include "engine/core/SceneObject.h"
#include "engine/motion/Curve.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class AReferencedFloat;

// Bobs something up and down as if the ground below a moving scene had bumps.
class FakeTerrainBumpsAnimator : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<FakeTerrainBumpsAnimator>& type);

    void OnFrame() override;

    Ref<SceneObject> Root;            // position on the ground; its own movement counts too
    Ref<SceneObject> TargetTransform; // the object that bobs
    Curve TerrainBumpsCurve;          // the ground's height over time
    glm::vec3 MovementDirection{1, 0, 0};
    Ref<AReferencedFloat> SpeedSource;
    float SpeedMultiplier = 1;
    float AmplitudeMultiplier = 5;

private:
    float _time = 0;
    float _lastTimeOffset = 0;
    float _lastYPosOffset = 0; // other motion of the target is kept
};

} // namespace game
