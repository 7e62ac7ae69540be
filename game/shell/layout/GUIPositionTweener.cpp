#include "game/shell/layout/GUIPositionTweener.h"

#include "engine/core/Time.h"
#include "engine/ui/Camera.h"

namespace game
{
namespace
{

constexpr glm::vec3 OffScreenPosition{2, 2, 0};

glm::vec3 ToViewport(glm::vec3 world)
{
    const Camera* camera = Camera::Any();
    return camera ? camera->WorldToViewport(world) : world;
}

glm::vec3 ToWorld(glm::vec3 viewport)
{
    const Camera* camera = Camera::Any();
    return camera ? camera->ViewportToWorld(viewport) : viewport;
}

float CubicInOut(float t)
{
    const float centred = 2 * t - 1;
    return (centred * centred * centred + 1) / 2;
}

// 0 at both ends, 1 in the middle.
float Bump(float t)
{
    const float centred = 2 * t - 1;
    return 1 - centred * centred;
}

} // namespace

void GUIPositionTweener::Describe(TypeBuilder<GUIPositionTweener>& type)
{
    using Self = GUIPositionTweener;
    type.Base<Component>()
        .Field("duration", &Self::Duration)
        .Field("scaleIncrease", &Self::ScaleIncrease)
        .Field("waitAfter", &Self::WaitForSecondsAfterReachingDestination)
        .Field("delay", &Self::Delay);
}

GUIPositionTweener* GUIPositionTweener::Tween(SceneObject* object, glm::vec3 targetWorldPosition,
                                              float duration, float scaleIncrease, float waitAfter)
{
    if (!object)
        return nullptr;
    auto& tweener = object->Add<GUIPositionTweener>();
    tweener.Duration = duration;
    tweener.ScaleIncrease = scaleIncrease;
    tweener.WaitForSecondsAfterReachingDestination = waitAfter;
    tweener.SetTargetPosInScreenSpace(targetWorldPosition);
    return &tweener;
}

glm::vec3 GUIPositionTweener::TargetPosInScreenSpace() const
{
    return ToWorld(TargetPosInViewport);
}

void GUIPositionTweener::SetTargetPosInScreenSpace(glm::vec3 world)
{
    TargetPosInViewport = ToViewport(world);
}

void GUIPositionTweener::OnStart()
{
    Component::OnStart();
    if (!_object)
        _object = &Owner();
    _currentPosInViewport = ToViewport(_object->Position());
    _startingScale = _object->LocalScale();
    Start(Fly());
}

void GUIPositionTweener::MoveTo(glm::vec3 viewport)
{
    _object->SetPosition(ToWorld(viewport));
}

Routine GUIPositionTweener::Fly()
{
    if (Delay > 0)
    {
        MoveTo(OffScreenPosition);
        co_await RealSeconds(Delay);
    }
    float done = 0;
    for (float time = 0; time < Duration; time += Time::UnscaledDeltaTime())
    {
        const float progress = CubicInOut(time / Duration);
        const float step = std::clamp((progress - done) / (1 - done), 0.f, 1.f); // share of what is left
        _currentPosInViewport += (TargetPosInViewport - _currentPosInViewport) * step;
        MoveTo(_currentPosInViewport);
        _object->SetLocalScale(_startingScale + ScaleIncrease * Bump(time / Duration));
        done = progress;
        co_await NextFrame();
    }
    MoveTo(TargetPosInViewport);
    _object->SetLocalScale(_startingScale);
    SignalOnDestinationReached.Dispatch();
    co_await NextFrame();
    if (WaitForSecondsAfterReachingDestination > 0)
    {
        MoveTo(OffScreenPosition);
        co_await RealSeconds(WaitForSecondsAfterReachingDestination);
    }
    SignalOnFinished.Dispatch();
}

} // namespace game
