#include "game/board/hands/AHandController.h"

#include "engine/motion/UiTweens.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "game/board/items/IHandTargetingListener.h"
#include "game/skins/elements/GameModeSpriteSwitcher.h"
#include "services/ads/BannerUtil.h"

namespace game
{
namespace
{

constexpr float HandReach = 200; // from the finger tip, in canvas units

// From the lower left corner of the canvas.
glm::vec2 PositionOnCanvas(const SceneObject& canvas, glm::vec3 position)
{
    return glm::vec2(canvas.InverseTransformPoint(position)) - canvas.GetRect().Min;
}

// In canvas units. The banner sits above the system's gesture bar.
float UpperEdgeOfBanner(const Canvas& canvas)
{
    return (BannerUtil::GetBannerHeight(BannerSize::Normal) + Screen::SafeArea().Min.y) /
           canvas.ScaleFactor();
}

} // namespace

HandTarget::HandTarget(SceneObject& object)
    : HandTarget(object.TransformPoint({object.GetRect().Center(), 0}), &object)
{
}

HandTarget HandTarget::OnButton(SceneObject& button)
{
    const auto at = [&button](float height) {
        return button.TransformPoint({button.GetRect().Lerp({0.5f, height}), 0});
    };
    const Canvas& canvas = Canvas::Of(button)->Root();
    HandTarget target(at(0.12f), &button);
    if (PositionOnCanvas(canvas.Owner(), target.Position).y < UpperEdgeOfBanner(canvas) + HandReach / 2)
    {
        target.Position = at(0.88f);
        target.IsFromAbove = true;
    }
    return target;
}

void AHandController::Describe(TypeBuilder<AHandController>& type)
{
    using Self = AHandController;
    type.Base<Component>()
        .Field("speed", &Self::SpeedMultiplier)
        .Field("offset", &Self::_handOffset)
        .Field("hand", &Self::_handImage)
        .Field("switcher", &Self::_handSpriteSwitcher)
        .Field("touchCircle", &Self::TouchCircleImage)
        .Field("shadow", &Self::_shadowImage)
        .Field("openSprite", &Self::_handSpriteInitial)
        .Field("pressedSprite", &Self::_handSpriteTouch)
        .Field("fadeIn", &Self::_durationFadeIn)
        .Field("moveToStart", &Self::_durationMoveToStartPos)
        .Field("touch", &Self::_durationTouchStartPos)
        .Field("moveToTarget", &Self::_durationMoveToTargetPos)
        .Field("holdTarget", &Self::DurationHoldTargetPos)
        .Field("releaseTouch", &Self::_durationReleaseTouchCircle)
        .Field("holdReleased", &Self::DurationHoldReleasedPos)
        .Field("fadeOut", &Self::_durationFadeOut)
        .Field("initialOffset", &Self::_initialOffset);
}

void AHandController::OnCreate()
{
    Component::OnCreate();
    SetInitialState(Owner().Position());
}

// ---- Guides -------------------------------------------------------------------------------------

bool AHandController::ShowTapGuide(HandTarget target, int loops, Action<> onFinished, bool force, float delay)
{
    if (IsRunning() && !force)
        return false;
    CancelRunningSequence();
    ExecuteTapGuide(target, loops, std::move(onFinished), delay);
    return true;
}

bool AHandController::ShowDragGuide(HandTarget from, HandTarget to, int loops, Action<> onFinished,
                                    bool force)
{
    if (IsRunning() && !force)
        return false;
    CancelRunningSequence();
    ExecuteDragGuide(from, to, loops, std::move(onFinished));
    return true;
}

void AHandController::ExecuteTapGuide(HandTarget target, int loops, Action<> onFinished, float delay)
{
    SetInitialState(target.Position);
    MirrorAtScreenEdge(target);
    const Tween guide = BeginSequence({target.Object});
    guide.Append(FadeIn()).Append(MoveToStartPos());
    for (int tap = 0; tap < 3; ++tap)
        guide.Append(SingleTap(target.Object));
    guide.Interval(ScaleDuration(DurationHoldReleasedPos)).Append(FadeOut());
    if (delay > 0)
        guide.Delay(delay);
    Run(guide, loops, std::move(onFinished));
}

void AHandController::ExecuteDragGuide(HandTarget from, HandTarget to, int loops, Action<> onFinished)
{
    SetInitialState(from.Position);
    MirrorAtScreenEdge(from);
    const Tween guide = BeginSequence({from.Object, to.Object});
    guide.Append(FadeIn())
        .Append(MoveToStartPos())
        .Callback({this, [this] { ShowPressed(true); }})
        .Append(TouchStartPos(from.Object))
        .Append(MoveToTargetPos(to.Position))
        .Interval(ScaleDuration(DurationHoldTargetPos))
        .Callback({this, [this] { ShowPressed(false); }})
        .Append(ReleaseTouchCircle())
        .Interval(ScaleDuration(DurationHoldReleasedPos))
        .Append(FadeOut());
    Run(guide, loops, std::move(onFinished));
}

Tween AHandController::BeginSequence(std::vector<Ref<SceneObject>> targets)
{
    return Tween::Sequence().Target(this).Callback(
        {this, [this, targets = std::move(targets)] {
             ReleaseTargets();
             for (const Ref<SceneObject>& target : targets)
                 if (auto* listener = target ? target->Get<IHandTargetingListener>() : nullptr)
                 {
                     listener->SetIsTargetedByHand(true);
                     _targets.push_back(listener);
                 }
         }});
}

// The callback may begin the next guide.
void AHandController::Run(const Tween& sequence, int loops, Action<> onFinished)
{
    _runningSequence = sequence;
    sequence.Loops(loops).OnComplete({this, [this, onFinished = std::move(onFinished)] {
                                          _runningSequence = {};
                                          ReleaseTargets();
                                          onFinished();
                                      }});
}

void AHandController::ReleaseTargets()
{
    for (const Ref<IHandTargetingListener>& target : std::exchange(_targets, {}))
        if (target)
            target->SetIsTargetedByHand(false);
}

void AHandController::CancelRunningSequence()
{
    if (!IsRunning())
        return;
    std::exchange(_runningSequence, {}).Kill();
    ReleaseTargets();
    SetInitialState(Owner().Position());
}

void AHandController::FadeOutImmediately()
{
    std::exchange(_runningSequence, {}).Kill();
    ReleaseTargets();
    Run(Tween::Sequence().Target(this).Append(FadeOut()), 1, {});
}

// ---- Parts of the gestures ----------------------------------------------------------------------

void AHandController::SetInitialState(glm::vec3 position)
{
    constexpr Color Invisible{1, 1, 1, 0};
    Owner().SetPosition(AtOwnDepth(position));
    ShowPressed(false);
    for (const Ref<Image>& image : {_handImage, _shadowImage, TouchCircleImage})
        image->SetColor(Invisible);
    _handOffset->SetLocalPosition({_initialOffset, 0});
    _handImage->Owner().SetLocalScale(0);
    _shadowImage->Owner().SetLocalScale(0);
    _isCurrentlyVisible = false;
}

void AHandController::MirrorAtScreenEdge(const HandTarget& target)
{
    const SceneObject& canvas = Canvas::Of(Owner())->Root().Owner();
    const bool isAtRightEdge =
        PositionOnCanvas(canvas, target.Position).x > canvas.GetRect().Size.x - HandReach;
    _handOffset->SetLocalScale({isAtRightEdge ? -1 : 1, target.IsFromAbove ? -1 : 1, 1});
}

void AHandController::ShowPressed(bool pressed)
{
    if (!_handSpriteSwitcher)
        return;
    _handSpriteSwitcher->SpriteID = pressed ? _handSpriteTouch : _handSpriteInitial;
    _handSpriteSwitcher->Refresh();
}

glm::vec3 AHandController::AtOwnDepth(glm::vec3 position) const
{
    return {position.x, position.y, Owner().Position().z};
}

Tween AHandController::FadeIn()
{
    _isCurrentlyVisible = true;
    const float seconds = ScaleDuration(_durationFadeIn);
    return Tween::Sequence()
        .Append(TweenFade(*_shadowImage, 1, seconds).Ease(Ease::InOutCubic))
        .Join(TweenFade(*_handImage, 1, seconds).Ease(Ease::InOutCubic))
        .Join(TweenScale(_shadowImage->Owner(), 1, seconds).Ease(Ease::OutBack))
        .Join(TweenScale(_handImage->Owner(), 1, seconds).Ease(Ease::OutBack));
}

Tween AHandController::MoveToStartPos()
{
    return TweenLocalMove(*_handOffset, glm::vec3(0), ScaleDuration(_durationMoveToStartPos))
        .Ease(Ease::InOutCubic);
}

Tween AHandController::MoveToPos(glm::vec3 position)
{
    return TweenMove(Owner(), AtOwnDepth(position), ScaleDuration(_durationMoveToStartPos))
        .Ease(Ease::InOutCubic);
}

Tween AHandController::PressTouchCircle(Ref<SceneObject>)
{
    return TweenFade(*TouchCircleImage, 1, ScaleDuration(_durationTouchStartPos * 0.4f))
        .Ease(Ease::InOutCubic);
}

Tween AHandController::TouchStartPos(Ref<SceneObject> target)
{
    const float seconds = ScaleDuration(_durationTouchStartPos);
    SceneObject& circle = TouchCircleImage->Owner();
    return Tween::Sequence()
        .Append(PressTouchCircle(std::move(target)))
        .Join(TweenScale(circle, 1.2f, seconds * 0.6f).Ease(Ease::OutCubic))
        .Append(TweenScale(circle, 1, seconds * 0.4f).Ease(Ease::InOutCubic));
}

Tween AHandController::ReleaseTouchCircle()
{
    return TweenFade(*TouchCircleImage, 0, ScaleDuration(_durationReleaseTouchCircle)).Ease(Ease::InQuad);
}

Tween AHandController::SingleTap(Ref<SceneObject> target)
{
    return Tween::Sequence()
        .Callback({this, [this] { ShowPressed(true); }})
        .Append(TouchStartPos(std::move(target)))
        .Callback({this, [this] { ShowPressed(false); }})
        .Append(ReleaseTouchCircle());
}

Tween AHandController::MoveToTargetPos(glm::vec3 position)
{
    return TweenMove(Owner(), AtOwnDepth(position), ScaleDuration(_durationMoveToTargetPos))
        .Ease(Ease::InOutCubic);
}

Tween AHandController::FadeOut()
{
    const float seconds = ScaleDuration(_durationFadeOut);
    return Tween::Sequence()
        .Append(TweenFade(*_handImage, 0, seconds))
        .Join(TweenFade(*_shadowImage, 0, seconds))
        .Callback({this, [this] { _isCurrentlyVisible = false; }});
}

} // namespace game
