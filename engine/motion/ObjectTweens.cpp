#include "engine/motion/ObjectTweens.h"

#include <cmath>

#include "engine/base/Euler.h"
#include "engine/motion/MemberTweens.h"

namespace engine
{

using detail::BindGetter;
using detail::BindSetter;

namespace
{

using Setter3 = void (SceneObject::*)(glm::vec3);

// A whole vector of the object.
template <class Value>
struct Whole
{
    SceneObject* Object;
    Value (SceneObject::*Getter)() const;
    void (SceneObject::*Setter)(Value);

    Value Get() { return (Object->*Getter)(); }
    void Set(Value value) { (Object->*Setter)(value); }
};

// One number of such a vector.
template <class Value>
struct Part
{
    SceneObject* Object;
    Value (SceneObject::*Getter)() const;
    void (SceneObject::*Setter)(Value);
    int Index;

    float Get() { return (Object->*Getter)()[Index]; }
    void Set(float number)
    {
        Value value = (Object->*Getter)();
        value[Index] = number;
        (Object->*Setter)(value);
    }
};

template <class Value>
Tween MoveWhole(SceneObject& object, Value (SceneObject::*getter)() const, void (SceneObject::*setter)(Value),
                Value end, float seconds)
{
    return Tween::To(Whole<Value>{&object, getter, setter}, end, seconds).Target(&object);
}

template <class Value>
Tween MovePart(SceneObject& object, Value (SceneObject::*getter)() const, void (SceneObject::*setter)(Value),
               Along axis, float end, float seconds)
{
    return Tween::To(Part<Value>{&object, getter, setter, int(axis)}, end, seconds).Target(&object);
}

constexpr Setter3 SetScale = &SceneObject::SetLocalScale;
constexpr Setter3 SetAnchored = &SceneObject::SetAnchoredPosition;

glm::vec3 Flat(glm::vec2 value)
{
    return {value, 0.f};
}

// ---- Turning -------------------------------------------------------------------------------------------

struct Rotation
{
    SceneObject* Object;
    bool InWorld;

    glm::quat Get() const { return InWorld ? Object->Rotation() : Object->LocalRotation(); }
    void Set(glm::quat rotation) const
    {
        InWorld ? Object->SetRotation(rotation) : Object->SetLocalRotation(rotation);
    }
};

// The rotations at the start of the current loop and at the start of the first one.
struct StartRotation
{
    glm::quat ThisLoop{}, FirstLoop{0.f, 0.f, 0.f, 0.f}; // all 0: not read yet

    void Read(const Rotation& turned)
    {
        ThisLoop = turned.Get();
        if (FirstLoop == glm::quat(0.f, 0.f, 0.f, 0.f))
            FirstLoop = ThisLoop;
    }
};

// The shortest way to a rotation.
struct TurnTo
{
    Rotation Turned;
    glm::quat End;
    StartRotation Start{};

    float Get()
    {
        Start.Read(Turned);
        return 0.f;
    }

    void RewindLoop(bool toFirstLoop)
    {
        if (toFirstLoop) // all others begin where the last one ended
            Start.ThisLoop = Start.FirstLoop;
    }

    void Set(float fraction)
    {
        Turned.Set(fraction == 1.f ? End : glm::slerp(Start.ThisLoop, End, fraction));
    }
};

// Rotates by angles that may be more than a whole turn, from the start rotation.
struct TurnAdding
{
    Rotation Turned;
    glm::vec3 Degrees;
    RotateMode Mode;
    StartRotation Start{};

    float Get()
    {
        Start.Read(Turned);
        return 0.f;
    }

    void RewindLoop(bool toFirstLoop) { Start.ThisLoop = toFirstLoop ? Start.FirstLoop : After(-1.f); }
    void Set(float fraction) { Turned.Set(After(fraction)); }
    glm::quat After(float fraction) const
    {
        glm::quat turn = FromEuler(Degrees * std::abs(fraction));
        if (fraction < 0.f)
            turn = glm::inverse(turn);
        return Mode == RotateMode::WorldAxisAdd ? turn * Start.ThisLoop : Start.ThisLoop * turn;
    }
};

// Rotates from angles to angles, number by number.
struct TurnByNumbers
{
    Rotation Turned;

    glm::vec3 Get() const { return ToEuler(Turned.Get()); }
    void Set(glm::vec3 degrees) const { Turned.Set(FromEuler(degrees)); }
};

// Adds the change since the last step to whatever else turns the object.
struct TurnBlending
{
    Rotation Turned;
    bool AboutParentsAxes = Turned.InWorld; // else about its own
    glm::vec3 Added{0.f};

    glm::vec3 Get() const { return Added; }
    void Set(glm::vec3 degrees)
    {
        glm::quat change = FromEuler(degrees - Added);
        Turned.Set(AboutParentsAxes ? change * Turned.Get() : Turned.Get() * change);
        Added = degrees;
    }
};

Tween Turn(const Rotation& turned, glm::vec3 degrees, float seconds, RotateMode mode)
{
    Tween tween;
    if (mode == RotateMode::Fast)
        tween = Tween::To(TurnTo{turned, FromEuler(degrees)}, 1.f, seconds);
    else if (mode == RotateMode::FastBeyond360)
        tween = Tween::To(TurnByNumbers{turned}, degrees, seconds);
    else
        tween = Tween::To(TurnAdding{turned, degrees, mode}, 1.f, seconds);
    return tween.Target(turned.Object);
}

Tween TurnBy(const Rotation& turned, glm::vec3 degrees, float seconds, RotateMode mode)
{
    TurnBlending turn{turned};
    if (mode == RotateMode::Fast)
        for (int axis = 0; axis < 3; ++axis)
            degrees[axis] = std::remainder(degrees[axis], 360.f);
    else if (mode != RotateMode::FastBeyond360)
        turn.AboutParentsAxes = mode == RotateMode::WorldAxisAdd;
    return Tween::To(turn, degrees, seconds).Target(turned.Object);
}

} // namespace

// ---- Position and size ---------------------------------------------------------------------------------

Tween TweenMove(SceneObject& object, glm::vec3 end, float seconds)
{
    return MoveWhole(object, &SceneObject::Position, &SceneObject::SetPosition, end, seconds);
}

Tween TweenMove(SceneObject& object, Along axis, float end, float seconds)
{
    return MovePart(object, &SceneObject::Position, &SceneObject::SetPosition, axis, end, seconds);
}

Tween TweenLocalMove(SceneObject& object, glm::vec3 end, float seconds)
{
    return MoveWhole(object, &SceneObject::LocalPosition, &SceneObject::SetLocalPosition, end, seconds);
}

Tween TweenLocalMove(SceneObject& object, Along axis, float end, float seconds)
{
    return MovePart(object, &SceneObject::LocalPosition, &SceneObject::SetLocalPosition, axis, end, seconds);
}

Tween TweenScale(SceneObject& object, glm::vec3 end, float seconds)
{
    return MoveWhole(object, &SceneObject::LocalScale, SetScale, end, seconds);
}

Tween TweenScale(SceneObject& object, float end, float seconds)
{
    return TweenScale(object, glm::vec3(end), seconds);
}

Tween TweenScale(SceneObject& object, Along axis, float end, float seconds)
{
    return MovePart(object, &SceneObject::LocalScale, SetScale, axis, end, seconds);
}

Tween TweenRotate(SceneObject& object, glm::vec3 degrees, float seconds, RotateMode mode)
{
    return Turn({&object, true}, degrees, seconds, mode);
}

Tween TweenRotate(SceneObject& object, glm::quat end, float seconds)
{
    return Tween::To(TurnTo{{&object, true}, end}, 1.f, seconds).Target(&object);
}

Tween TweenLocalRotate(SceneObject& object, glm::vec3 degrees, float seconds, RotateMode mode)
{
    return Turn({&object, false}, degrees, seconds, mode);
}

Tween TweenLocalRotate(SceneObject& object, glm::quat end, float seconds)
{
    return Tween::To(TurnTo{{&object, false}, end}, 1.f, seconds).Target(&object);
}

Tween TweenLookAt(SceneObject& object, glm::vec3 point, float seconds, AxisConstraint constraint,
                  glm::vec3 up)
{
    // On a constrained axis the point gets the object's own coordinate, so that the object doesn't tilt that
    // way.
    glm::vec3 position = object.Position();
    if (constraint == AxisConstraint::X)
        point.x = position.x;
    else if (constraint == AxisConstraint::Y)
        point.y = position.y;
    else if (constraint == AxisConstraint::Z)
        point.z = position.z;
    glm::vec3 direction = point - position;
    glm::quat end = glm::dot(direction, direction) > 0.f ? LookRotation(direction, up) : object.Rotation();
    return TweenRotate(object, end, seconds);
}

Tween TweenJump(SceneObject& object, glm::vec3 end, float power, int jumps, float seconds)
{
    return Tween::Jump(BindGetter(object, &SceneObject::Position),
                       BindSetter(object, &SceneObject::SetPosition), end, power, jumps, seconds)
        .Target(&object);
}

Tween TweenLocalJump(SceneObject& object, glm::vec3 end, float power, int jumps, float seconds)
{
    return Tween::Jump(BindGetter(object, &SceneObject::LocalPosition),
                       BindSetter(object, &SceneObject::SetLocalPosition), end, power, jumps, seconds)
        .Target(&object);
}

// ---- Punches and shakes --------------------------------------------------------------------------------

Tween TweenPunchPosition(SceneObject& object, glm::vec3 punch, float seconds, int vibrato, float elasticity)
{
    return Tween::Punch(BindGetter(object, &SceneObject::LocalPosition),
                        BindSetter(object, &SceneObject::SetLocalPosition), punch, seconds, vibrato,
                        elasticity)
        .Target(&object);
}

Tween TweenPunchRotation(SceneObject& object, glm::vec3 punch, float seconds, int vibrato, float elasticity)
{
    return Tween::Punch(BindGetter(object, &SceneObject::LocalEuler),
                        BindSetter(object, &SceneObject::SetLocalEuler), punch, seconds, vibrato, elasticity)
        .Target(&object);
}

Tween TweenPunchScale(SceneObject& object, glm::vec3 punch, float seconds, int vibrato, float elasticity)
{
    return Tween::Punch(BindGetter(object, &SceneObject::LocalScale), BindSetter(object, SetScale), punch,
                        seconds, vibrato, elasticity)
        .Target(&object);
}

Tween TweenShakePosition(SceneObject& object, float seconds, glm::vec3 strength, int vibrato,
                         float randomness, bool fadeOut)
{
    return Tween::Shake(BindGetter(object, &SceneObject::LocalPosition),
                        BindSetter(object, &SceneObject::SetLocalPosition), strength, seconds, vibrato,
                        randomness, fadeOut)
        .Target(&object);
}

Tween TweenShakeRotation(SceneObject& object, float seconds, glm::vec3 strength, int vibrato,
                         float randomness, bool fadeOut)
{
    return Tween::Shake(BindGetter(object, &SceneObject::LocalEuler),
                        BindSetter(object, &SceneObject::SetLocalEuler), strength, seconds, vibrato,
                        randomness, fadeOut)
        .Target(&object);
}

Tween TweenShakeScale(SceneObject& object, float seconds, glm::vec3 strength, int vibrato, float randomness,
                      bool fadeOut)
{
    return Tween::Shake(BindGetter(object, &SceneObject::LocalScale), BindSetter(object, SetScale), strength,
                        seconds, vibrato, randomness, fadeOut)
        .Target(&object);
}

// ---- Blendable -----------------------------------------------------------------------------------------

Tween TweenMoveBy(SceneObject& object, glm::vec3 offset, float seconds)
{
    return Tween::By(BindGetter(object, &SceneObject::Position),
                     BindSetter(object, &SceneObject::SetPosition), offset, seconds)
        .Target(&object);
}

Tween TweenLocalMoveBy(SceneObject& object, glm::vec3 offset, float seconds)
{
    return Tween::By(BindGetter(object, &SceneObject::LocalPosition),
                     BindSetter(object, &SceneObject::SetLocalPosition), offset, seconds)
        .Target(&object);
}

Tween TweenScaleBy(SceneObject& object, glm::vec3 change, float seconds)
{
    return Tween::By(BindGetter(object, &SceneObject::LocalScale), BindSetter(object, SetScale), change,
                     seconds)
        .Target(&object);
}

Tween TweenRotateBy(SceneObject& object, glm::vec3 degrees, float seconds, RotateMode mode)
{
    return TurnBy({&object, true}, degrees, seconds, mode);
}

Tween TweenLocalRotateBy(SceneObject& object, glm::vec3 degrees, float seconds, RotateMode mode)
{
    return TurnBy({&object, false}, degrees, seconds, mode);
}

Tween TweenPunchRotationBy(SceneObject& object, glm::vec3 punch, float seconds, int vibrato, float elasticity)
{
    auto get = [] { return glm::vec3(0.f); };
    auto set = [turn = TurnBlending{{&object, false}}](glm::vec3 degrees) mutable { turn.Set(degrees); };
    return Tween::Punch(get, set, punch, seconds, vibrato, elasticity).Target(&object);
}

// ---- Rectangles ----------------------------------------------------------------------------------------

Tween TweenAnchoredPosition(SceneObject& object, glm::vec2 end, float seconds)
{
    auto get = [&object] { return glm::vec2(object.AnchoredPosition()); };
    auto set = [&object](glm::vec2 position) { object.SetAnchoredPosition(position); };
    return Tween::To(get, set, end, seconds).Target(&object);
}

Tween TweenAnchoredPosition(SceneObject& object, glm::vec3 end, float seconds)
{
    return MoveWhole(object, &SceneObject::AnchoredPosition, SetAnchored, end, seconds);
}

Tween TweenAnchoredPosition(SceneObject& object, Along axis, float end, float seconds)
{
    return MovePart(object, &SceneObject::AnchoredPosition, SetAnchored, axis, end, seconds);
}

Tween TweenAnchorMin(SceneObject& object, glm::vec2 end, float seconds)
{
    return MoveWhole(object, &SceneObject::AnchorMin, &SceneObject::SetAnchorMin, end, seconds);
}

Tween TweenAnchorMax(SceneObject& object, glm::vec2 end, float seconds)
{
    return MoveWhole(object, &SceneObject::AnchorMax, &SceneObject::SetAnchorMax, end, seconds);
}

Tween TweenPivot(SceneObject& object, glm::vec2 end, float seconds)
{
    return MoveWhole(object, &SceneObject::Pivot, &SceneObject::SetPivot, end, seconds);
}

Tween TweenPivot(SceneObject& object, Along axis, float end, float seconds)
{
    return MovePart(object, &SceneObject::Pivot, &SceneObject::SetPivot, axis, end, seconds);
}

Tween TweenSizeDelta(SceneObject& object, glm::vec2 end, float seconds)
{
    return MoveWhole(object, &SceneObject::SizeDelta, &SceneObject::SetSizeDelta, end, seconds);
}

Tween TweenSizeDelta(SceneObject& object, Along axis, float end, float seconds)
{
    return MovePart(object, &SceneObject::SizeDelta, &SceneObject::SetSizeDelta, axis, end, seconds);
}

Tween TweenJumpAnchoredPosition(SceneObject& object, glm::vec2 end, float power, int jumps, float seconds)
{
    glm::vec3 goal{end, object.AnchoredPosition().z};
    return Tween::Jump(BindGetter(object, &SceneObject::AnchoredPosition), BindSetter(object, SetAnchored),
                       goal, power, jumps, seconds)
        .Target(&object);
}

Tween TweenPunchAnchoredPosition(SceneObject& object, glm::vec2 punch, float seconds, int vibrato,
                                 float elasticity)
{
    return Tween::Punch(BindGetter(object, &SceneObject::AnchoredPosition), BindSetter(object, SetAnchored),
                        Flat(punch), seconds, vibrato, elasticity)
        .Target(&object);
}

Tween TweenShakeAnchoredPosition(SceneObject& object, float seconds, glm::vec2 strength, int vibrato,
                                 float randomness, bool fadeOut)
{
    return Tween::Shake(BindGetter(object, &SceneObject::AnchoredPosition), BindSetter(object, SetAnchored),
                        Flat(strength), seconds, vibrato, randomness, fadeOut)
        .Target(&object);
}

} // namespace engine
