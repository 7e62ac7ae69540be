#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/Animator.h"
#include "framework/data/values/Ranges.h"
#include "game/track/soccer/ShotOnGoal.h"

namespace game
{

struct EarningLap;
class PuppetOnTrack;

// Sends the balls that players kick into the goal. Each hit shakes it and pays the player.
class GoalShootingController : public Component
{
public:
    static void Describe(TypeBuilder<GoalShootingController>& type);

    void OnStart() override;

private:
    void OnShootAtGoal(PuppetOnTrack& shooter, glm::vec3 start);
    void OnHit(const Weak<PuppetOnTrack>& shooter, EarningLap lap, bool isBarHit);
    void ShakeGoal();

    Ref<SoccerGoal> _goal;
    Ref<Animator> _goalAnimator;                          // may be null
    std::vector<Ref<SceneObject>> _goalGraphicTransforms; // these shake
    float _punchPositionDuration = 0.2f;                  // seconds
    float _punchPositionStrength = 2;                     // world units
    int _punchPositionVibrato = 1;
    float _punchPositionElasticity = 1;
    MinMaxPair _punchPositionAngle{190, 250}; // degrees, clockwise from straight up
    Ref<SpawnPool> _spawnPool;
    Ref<SceneObject> _shotOnGoalTemplate;
};

} // namespace game
