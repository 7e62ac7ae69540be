#include "framework/core/scene/TweenShortcutExtensions.h"

#include <cmath>

#include <glm/geometric.hpp>

#include "engine/core/SceneObject.h"

namespace velk
{
namespace
{

// ---- Blendable offsets ---------------------------------------------------------------------------

// Changes a value by fractions of a vector. The value is never set absolutely, so all changes add up.
struct Offset
{
    SceneObject& Object;
    glm::vec3 Total;
    void (*Add)(SceneObject& object, glm::vec3 offset);
    float Applied = 0;

    void SetFraction(float fraction)
    {
        Add(Object, (fraction - Applied) * Total);
        Applied = fraction;
    }
};

void AddPosition(SceneObject& object, glm::vec3 offset)
{
    object.SetPosition(object.Position() + offset);
}

void AddLocalPosition(SceneObject& object, glm::vec3 offset)
{
    object.SetLocalPosition(object.LocalPosition() + offset);
}

void AddScale(SceneObject& object, glm::vec3 offset)
{
    object.SetLocalScale(object.LocalScale() + offset);
}

template <class MakeTween>
Tween TweenOffset(Offset start, MakeTween makeTween)
{
    auto offset = std::make_shared<Offset>(start);
    Tween tween = makeTween([offset] { return offset->Applied; },
                            [offset](float fraction) { offset->SetFraction(fraction); });
    return tween.Target(&start.Object).OnComplete([offset] { offset->SetFraction(0); });
}

Tween PunchOffset(Offset start, float duration, int vibrato, float elasticity)
{
    return TweenOffset(start, [=](auto get, auto set) {
        return Tween::Punch(get, set, 1.f, duration, vibrato, elasticity);
    });
}

// ---- Flights -------------------------------------------------------------------------------------

struct Flight
{
    Flight(SceneObject& object, SceneObject& target, glm::vec3 localOffset)
        : Object(object), Target(&target), LocalOffset(localOffset)
    {
    }
    SceneObject& Object;
    Ref<SceneObject> Target;
    glm::vec3 LocalOffset;
    float CurrentPos = 0;
    glm::vec3 LastTargetPoint{0.f};

    glm::vec3 TargetPoint()
    {
        if (Target)
            LastTargetPoint = Target->TransformPoint(LocalOffset);
        return LastTargetPoint;
    }

    // The fraction of the remaining distance that is flown in this step.
    float StepTo(float position)
    {
        constexpr float ArrivalTolerance = 0.0000001f;
        float remaining = 1 - CurrentPos;
        float step = std::abs(remaining) < ArrivalTolerance ? 0.f : (position - CurrentPos) / remaining;
        CurrentPos = position;
        return step < 0.f ? 0.f : step > 1.f ? 1.f : step;
    }

    void SetCurrentPos(float position)
    {
        glm::vec3 point = Object.Position();
        Object.SetPosition(point + (TargetPoint() - point) * StepTo(position));
    }
};

glm::quat LookRotation(glm::vec3 forward)
{
    forward = glm::normalize(forward);
    glm::vec3 up = std::abs(forward.y) > 0.9999f ? glm::vec3(0.f, 0.f, 1.f) : glm::vec3(0.f, 1.f, 0.f);
    glm::vec3 right = glm::normalize(glm::cross(up, forward));
    return glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward));
}

struct ParabolicFlight : Flight
{
    using Flight::Flight;
    glm::vec3 ForwardVector{0.f};
    float NormalAmplitude = 0;
    bool Rotate = false;
    glm::vec3 PurePosition = Object.Position(); // on the straight line

    void SetCurrentPos(float position)
    {
        glm::vec3 toTarget = TargetPoint() - PurePosition;
        glm::vec3 normal = glm::cross(toTarget, ForwardVector);
        if (float length = glm::length(normal); length > 0)
            normal /= length;
        PurePosition += toTarget * StepTo(position);

        float fromMiddle = 2 * position - 1;
        glm::vec3 before = Object.Position();
        glm::vec3 after = PurePosition + normal * ((1 - fromMiddle * fromMiddle) * NormalAmplitude);
        Object.SetPosition(after);
        if (Rotate && after != before)
            Object.SetRotation(LookRotation(after - before));
    }
};

template <class F>
Tween Fly(std::shared_ptr<F> flight, float duration)
{
    flight->TargetPoint();
    return Tween::To([flight] { return flight->CurrentPos; },
                     [flight](float position) { flight->SetCurrentPos(position); }, 1.f, duration)
        .Target(&flight->Object);
}

} // namespace

Tween BlendablePunchPosition(SceneObject& object, glm::vec3 punch, float duration, int vibrato,
                             float elasticity)
{
    return PunchOffset({object, punch, &AddPosition}, duration, vibrato, elasticity);
}

Tween BlendablePunchLocalPosition(SceneObject& object, glm::vec3 punch, float duration, int vibrato,
                                  float elasticity)
{
    return PunchOffset({object, punch, &AddLocalPosition}, duration, vibrato, elasticity);
}

Tween BlendablePunchScale(SceneObject& object, glm::vec3 punch, float duration, int vibrato, float elasticity)
{
    return PunchOffset({object, punch, &AddScale}, duration, vibrato, elasticity);
}

Tween BlendableShakeLocalPosition(SceneObject& object, float duration, glm::vec3 strength, int vibrato,
                                  float randomness, bool fadeOut)
{
    return TweenOffset({object, strength, &AddLocalPosition}, [=](auto get, auto set) {
        return Tween::Shake(get, set, 1.f, duration, vibrato, randomness, fadeOut);
    });
}

Tween MoveTo(SceneObject& object, SceneObject& target, float duration)
{
    return MoveTo(object, target, glm::vec3(0.f), duration);
}

Tween MoveTo(SceneObject& object, SceneObject& target, glm::vec3 targetPosLocalOffset, float duration)
{
    return Fly(std::make_shared<Flight>(object, target, targetPosLocalOffset), duration);
}

Tween MoveParabola(SceneObject& object, SceneObject& target, glm::vec3 targetPosLocalOffset,
                   glm::vec3 forwardVector, float amplitude, float duration, bool rotate)
{
    auto flight = std::make_shared<ParabolicFlight>(object, target, targetPosLocalOffset);
    flight->ForwardVector = forwardVector;
    flight->NormalAmplitude = amplitude;
    flight->Rotate = rotate;
    return Fly(flight, duration);
}

Func<float, float, float> ParabolaEase()
{
    return [](float time, float duration) {
        if (time < 0.5f)
        {
            float a = 2 * time / duration;
            return -a * (a - 2);
        }
        float b = 2 * (time - 0.5f) / duration;
        return 1 - b * b;
    };
}

} // namespace velk
