#include "game/track/soccer/GoalShootingController.h"

#include <cmath>

#include "framework/core/random/RandomHelper.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "game/skins/SoundModel.h"
#include "game/track/soccer/PuppetOnTrack.h"

namespace game
{

void GoalShootingController::Describe(TypeBuilder<GoalShootingController>& type)
{
    using Self = GoalShootingController;
    type.Base<Component>()
        .Field("goal", &Self::_goal)
        .Field("animator", &Self::_goalAnimator)
        .Field("shaken", &Self::_goalGraphicTransforms)
        .Field("punchDuration", &Self::_punchPositionDuration)
        .Field("punchStrength", &Self::_punchPositionStrength)
        .Field("punchVibrato", &Self::_punchPositionVibrato)
        .Field("punchElasticity", &Self::_punchPositionElasticity)
        .Field("punchAngle", &Self::_punchPositionAngle)
        .Field("pool", &Self::_spawnPool)
        .Field("shot", &Self::_shotOnGoalTemplate);
}

void GoalShootingController::OnStart()
{
    PuppetOnTrack::SignalShootAtGoal().Add({this, &GoalShootingController::OnShootAtGoal});
}

void GoalShootingController::OnShootAtGoal(PuppetOnTrack& shooter, glm::vec3 start)
{
    auto& shot = *_spawnPool->Spawn(*_shotOnGoalTemplate, &Owner()).Get<ShotOnGoal>();
    // By the time the ball arrives, the player may have been called back and the object reused for another.
    shot.Shoot(start, _goal->GetRandomTarget(),
               {this, [this, shooter = Weak<PuppetOnTrack>(&shooter),
                       lap = shooter.Lap()](bool isBarHit) { OnHit(shooter, lap, isBarHit); }},
               {this, [this](ShotOnGoal& ball) { _spawnPool->Despawn(ball.Owner()); }});
}

void GoalShootingController::OnHit(const Weak<PuppetOnTrack>& shooter, EarningLap lap, bool isBarHit)
{
    if (!shooter.Get() || !IsActiveAndEnabled()) // another mode has begun, with other coins
        return;
    if (_goalAnimator)
        _goalAnimator->SetTrigger("Impact");
    SoundModel::Play(isBarHit ? &SoundModel::BallHitBar : &SoundModel::BallHitGoal);
    ShakeGoal();
    EarningUnit::OnFinishReachedByAnyUnit().Dispatch(*shooter.Get(), lap); // pays like a lap
}

void GoalShootingController::ShakeGoal()
{
    const float angle =
        glm::radians(RandomHelper::GlobalRng().NextFloat(_punchPositionAngle.Min, _punchPositionAngle.Max));
    const glm::vec3 direction(std::sin(angle), std::cos(angle), 0);
    for (const Ref<SceneObject>& graphic : _goalGraphicTransforms)
        BlendablePunchPosition(*graphic, direction * _punchPositionStrength, _punchPositionDuration,
                               _punchPositionVibrato, _punchPositionElasticity);
}

} // namespace game
