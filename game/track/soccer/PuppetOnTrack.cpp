#include "game/track/soccer/PuppetOnTrack.h"

#include "engine/core/RunStatic.h"
#include "framework/core/random/RandomHelper.h"
#include "game/skins/SoundModel.h"
#include "game/skins/views/SpriteUnitViews.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

// Fractions of the lap.
constexpr float CatchBallPos = 0.35f;
constexpr float MinKickPos = 0.7f, MaxKickPos = 0.72f;
constexpr float ReferenceRunSpeed = 1.25f; // speed on the track at which the steps look right

RunStatic<Signal<PuppetOnTrack&, glm::vec3>> ShootAtGoal;

void Flip(SceneObject& object, bool flipped)
{
    const glm::vec3 scale = object.LocalScale();
    object.SetLocalScale({flipped ? -std::abs(scale.x) : std::abs(scale.x), scale.y, scale.z});
}

} // namespace

void PuppetOnTrack::Describe(TypeBuilder<PuppetOnTrack>& type)
{
    type.Base<UnitOnTrack>()
        .Field("animator", &PuppetOnTrack::_puppetAnimator)
        .Field("view", &PuppetOnTrack::_puppetView)
        .Field("puppet", &PuppetOnTrack::_puppetTransform)
        .Field("ball", &PuppetOnTrack::_ballTransform);
}

Signal<PuppetOnTrack&, glm::vec3>& PuppetOnTrack::SignalShootAtGoal()
{
    return *ShootAtGoal;
}

void PuppetOnTrack::Initialize(Spline& track, GameMode& mode, const SlotUnitController& unit,
                               float startPosition, bool isTurboTrailActive, bool isOnLoad,
                               bool tweenUnitsOnSpawn)
{
    PlanLap();
    if (startPosition < 0) // at the end of a lap, after the shot
    {
        _caughtBall = _kickedBall = true;
        startPosition += 1;
    }
    _puppetAnimator->SetBool("Running", true);
    _puppetAnimator->SetBool("HasBall", false);
    _puppetAnimator->ResetTrigger("Kick");
    UnitOnTrack::Initialize(track, mode, unit, startPosition, isTurboTrailActive, isOnLoad,
                            tweenUnitsOnSpawn);
    Listen(mode.EarningArea()->OnEarningsPerSecondChanged, &PuppetOnTrack::UpdateRunSpeed);
    UpdateRunSpeed();
}

void PuppetOnTrack::ApplySkin(const AUnitSkinDefinition& skin)
{
    _puppetView->ApplySkin(skin, nullptr);
}

float PuppetOnTrack::GetUnitSecPerLoop(GameMode& mode, int level) const
{
    return 2 * UnitOnTrack::GetUnitSecPerLoop(mode, level);
}

void PuppetOnTrack::UpdateRunSpeed()
{
    _puppetAnimator->SetFloat("RunSpeed", Mode->EarningArea()->GetSpeedFactor() / ReferenceRunSpeed);
}

// ---- A lap ----------------------------------------------------------------------------------------

void PuppetOnTrack::PlanLap()
{
    _kickBallPos = RandomHelper::GlobalRng().NextFloat(MinKickPos, MaxKickPos);
    _caughtBall = _kickedBall = false;
}

void PuppetOnTrack::OnRoundFinished()
{
    UnitOnTrack::OnRoundFinished();
    PlanLap();
}

void PuppetOnTrack::Simulate(float timeDelta)
{
    UnitOnTrack::Simulate(timeDelta);
    SetFlipped(CurrentPosition() < CatchBallPos);
    if (_kickedBall)
        return;
    if (_caughtBall && CurrentPosition() >= _kickBallPos)
        Shoot();
    else if (!_caughtBall && CurrentPosition() >= CatchBallPos)
    {
        _puppetAnimator->SetBool("HasBall", true);
        _caughtBall = true;
    }
}

void PuppetOnTrack::SetFlipped(bool flipped)
{
    if (flipped == _isFlipped)
        return;
    _isFlipped = flipped;
    Flip(*_puppetTransform, flipped);
    Flip(_puppetView->LevelNumber->Owner(), flipped); // stays readable
}

void PuppetOnTrack::Shoot()
{
    _puppetAnimator->SetBool("HasBall", false);
    _puppetAnimator->SetTrigger("Kick");
    _kickedBall = true;
    SoundModel::Play(&SoundModel::BallKick);
    SignalShootAtGoal().Dispatch(*this, _ballTransform->Position());
    SetStartBoostActive(false);
}

} // namespace game
