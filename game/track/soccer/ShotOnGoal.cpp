#include "game/track/soccer/ShotOnGoal.h"

#include <glm/gtc/constants.hpp>

#include "engine/motion/ObjectTweens.h"
#include "engine/motion/UiTweens.h"
#include "engine/world/CircleShape.h"

namespace game
{

void ShotOnGoal::Describe(TypeBuilder<ShotOnGoal>& type)
{
    type.Base<Component>()
        .Field("canvasGroup", &ShotOnGoal::_ballCanvasGroup)
        .Field("root", &ShotOnGoal::_ballRootTransform)
        .Field("offset", &ShotOnGoal::_ballOffsetTransform)
        .Field("speed", &ShotOnGoal::_shotSpeed)
        .Field("bounceDuration", &ShotOnGoal::_bounceDuration)
        .Field("fadeOutDuration", &ShotOnGoal::_fadeOutDuration);
}

void ShotOnGoal::Shoot(glm::vec3 startPosition, const ShotTarget& target, Action<bool> onHit,
                       Action<ShotOnGoal&> onFinish)
{
    SceneObject& root = *_ballRootTransform;
    SceneObject& ball = *_ballOffsetTransform;
    root.SetPosition(startPosition);
    ball.SetAnchoredPosition({0, 0});
    _ballCanvasGroup->SetAlpha(1);

    const float flightDuration = glm::distance(startPosition, target.GroundCoordinates) / _shotSpeed;
    const float restHeight = ball.LocalPosition().y;
    const float lift = root.InverseTransformPoint(root.Position() + glm::vec3(0, target.VerticalOffset, 0)).y;
    const auto heightTo = [&](float height, float seconds, Ease ease) {
        return TweenLocalMove(ball, Along::Y, height, seconds).Ease(ease);
    };
    Tween::Sequence()
        .Append(TweenMove(root, target.GroundCoordinates, flightDuration).Ease(Ease::Linear))
        .Join(heightTo(restHeight + lift, flightDuration, Ease::OutQuad))
        .Callback({this, [onHit, isBarHit = target.IsBarHit] { onHit(isBarHit); }})
        .Append(TweenMove(root, target.BounceCoordinates, _bounceDuration).Ease(Ease::OutQuad))
        .Join(heightTo(restHeight, _bounceDuration, Ease::OutBounce))
        .Interval(_bounceDuration - _fadeOutDuration)
        .Append(TweenFade(*_ballCanvasGroup, 0.f, _fadeOutDuration))
        .Callback({this, [this, onFinish] { onFinish(*this); }})
        .Target(this);
}

// ---- The ball -------------------------------------------------------------------------------------

void BallRotator::Describe(TypeBuilder<BallRotator>& type)
{
    type.Base<Component>()
        .Field("signWeights", &BallRotator::_signWeights)
        .Field("zMultiplier", &BallRotator::_zMultiplier);
}

void BallRotator::OnEnable()
{
    Component::OnEnable();
    _lastPosition = Owner().Position();
}

void BallRotator::OnLateFrame()
{
    if (_circumference <= 0)
        _circumference = glm::two_pi<float>() * std::abs(Owner().LossyScale().x) * Get<CircleShape>()->Radius;
    const glm::vec3 movement = Owner().Position() - _lastPosition;
    _lastPosition = Owner().Position();
    const float sign = glm::dot(movement, _signWeights) < 0 ? -1.f : 1.f;
    const float turns = sign *
                        (std::abs(movement.x) + std::abs(movement.y) + std::abs(movement.z) * _zMultiplier) /
                        _circumference;
    Owner().SetLocalRotation(Owner().LocalRotation() *
                             glm::angleAxis(-turns * glm::two_pi<float>(), glm::vec3(0, 0, 1)));
}

void BallShadowController::Describe(TypeBuilder<BallShadowController>& type)
{
    type.Base<Component>()
        .Field("ball", &BallShadowController::_ball, Field::Main)
        .Field("maxHeight", &BallShadowController::_maxBallHeight);
}

void BallShadowController::OnLateFrame()
{
    Owner().SetLocalScale(glm::vec3(std::max(0.f, 1 - _ball->AnchoredPosition().y / _maxBallHeight)));
}

} // namespace game
