#pragma once

#include "engine/motion/Animator.h"
#include "game/track/UnitOnTrack.h"

namespace game
{

class PuppetView;

// A soccer player, who picks up the ball in every lap and kicks it at the goal.
class PuppetOnTrack : public UnitOnTrack
{
public:
    static void Describe(TypeBuilder<PuppetOnTrack>& type);

    // (player, the ball's position in world space)
    static Signal<PuppetOnTrack&, glm::vec3>& SignalShootAtGoal();

    void Initialize(Spline& track, GameMode& mode, const SlotUnitController& unit, float startPosition,
                    bool isTurboTrailActive, bool isOnLoad, bool tweenUnitsOnSpawn) override;
    void Simulate(float timeDelta) override;

protected:
    void ApplySkin(const AUnitSkinDefinition& skin) override;
    float GetUnitSecPerLoop(GameMode& mode, int level) const override;
    void OnRoundFinished() override;

private:
    void PlanLap();
    void SetFlipped(bool flipped);
    void Shoot();
    void UpdateRunSpeed();

    Ref<Animator> _puppetAnimator;
    Ref<PuppetView> _puppetView;
    Ref<SceneObject> _puppetTransform, _ballTransform;
    bool _isFlipped = false; // runs to the left
    float _kickBallPos = 0;  // fraction of the lap
    bool _caughtBall = false, _kickedBall = false;
};

} // namespace game
