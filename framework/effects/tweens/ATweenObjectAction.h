#pragma once

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Sprite.h"
#include "framework/core/helpers/MathHelper.h"
#include "framework/core/scene/ResolveTarget.h"
#include "framework/effects/tweens/EaseBundle.h"

namespace velk
{

// A stored recipe for one tween of one kind of object. Each call makes a new tween; it reads its start
// value when it begins to move.
template <class T = void>
class ATweenObjectAction;

template <>
class ATweenObjectAction<void> : public Tracked
{
public:
    static void Describe(TypeBuilder<ATweenObjectAction>& type) { type.Name("ATweenObjectAction"); }

    virtual const Type& TargetType() const = 0;
    // Returns false and no tween for a target of another kind.
    virtual bool TryGetTween(Object* target, Tween& tween) const = 0;
    virtual bool IsValidFor(Object* target) const = 0;
    bool IsValidFor(const Type& targetType) const { return targetType.Is(TargetType()); }

    std::string ToString() const; // for tools: "Transform Move"
};

// To add an action, derive from this class or one below, create the tween in `GetTween` and register the
// class in TweenTypes.cpp. T is a component, or a scene object for its position, size and rotation.
template <class T>
class ATweenObjectAction : public ATweenObjectAction<>
{
public:
    static void Describe(TypeBuilder<ATweenObjectAction>& type)
    {
        type.template Base<ATweenObjectAction<>>()
            .Field("delay", &ATweenObjectAction::Delay)
            .Field("duration", &ATweenObjectAction::Duration)
            .Field("ease", &ATweenObjectAction::Ease);
    }

    float Delay = 0; // seconds
    float Duration = 1;
    EaseBundle Ease;

    const Type& TargetType() const override { return Type::Of<T>(); }
    using ATweenObjectAction<>::IsValidFor;
    bool IsValidFor(Object* target) const override { return ResolveTargetOrOwner<T>(target) != nullptr; }
    bool IsDurationZero() const { return std::abs(Duration) < 1e-6f; }

    bool TryGetTween(Object* target, Tween& tween) const override
    {
        T* resolved = ResolveTargetOrOwner<T>(target);
        tween = resolved ? GetTween(*resolved) : Tween();
        if (!tween)
            return false;
        if (!IsDurationZero())
            TweenExtensions::SetEase(tween, Ease);
        tween.Delay(Delay);
        return true;
    }

protected:
    // Empty if there is nothing to show.
    virtual Tween GetTween(T& target) const = 0;
};

// ---- Shared bases ------------------------------------------------------------------------------------

// Animates from the current value to a given one.
template <class T, class Value = float>
class ATweenToAction : public ATweenObjectAction<T>
{
public:
    static void Describe(TypeBuilder<ATweenToAction>& type)
    {
        type.template Base<ATweenObjectAction<T>>().Field("to", &ATweenToAction::EndValue);
    }
    Value EndValue{};
};

// The same, optionally in whole numbers.
template <class T, class Value = float>
class ASnappingTweenToAction : public ATweenToAction<T, Value>
{
public:
    static void Describe(TypeBuilder<ASnappingTweenToAction>& type)
    {
        type.template Base<ATweenToAction<T, Value>>().Field("snap", &ASnappingTweenToAction::Snapping);
    }
    bool Snapping = false;
};

// Actions that need only one call: `Make(target, to, seconds)`.
template <class T, class Value, Tween (*Make)(T&, Value, float)>
struct ATweenCallAction : ATweenToAction<T, std::remove_cvref_t<Value>>
{
    Tween GetTween(T& target) const override { return Make(target, this->EndValue, this->Duration); }
};
template <class T, class Value, Tween (*Make)(T&, Value, float)>
struct ASnappingTweenCallAction : ASnappingTweenToAction<T, Value>
{
    Tween GetTween(T& target) const override
    {
        return Make(target, this->EndValue, this->Duration).Snap(this->Snapping);
    }
};

// The same along one axis.
template <class T, Along Axis, Tween (*Make)(T&, Along, float, float)>
struct ATweenAlongAction : ATweenToAction<T>
{
    Tween GetTween(T& target) const override { return Make(target, Axis, this->EndValue, this->Duration); }
};
template <class T, Along Axis, Tween (*Make)(T&, Along, float, float)>
struct ASnappingTweenAlongAction : ASnappingTweenToAction<T>
{
    Tween GetTween(T& target) const override
    {
        return Make(target, Axis, this->EndValue, this->Duration).Snap(this->Snapping);
    }
};

// A springy push that returns to the start.
template <class T, class Value = glm::vec3>
class ATweenPunchAction : public ATweenObjectAction<T>
{
public:
    static void Describe(TypeBuilder<ATweenPunchAction>& type)
    {
        type.template Base<ATweenObjectAction<T>>()
            .Field("punch", &ATweenPunchAction::Punch)
            .Field("vibrato", &ATweenPunchAction::Vibrato)
            .Field("elasticity", &ATweenPunchAction::Elasticity)
            .Field("snap", &ATweenPunchAction::Snapping);
    }
    Value Punch{0};
    int Vibrato = 10;     // swings in a second
    float Elasticity = 1; // 0 to 1: how far it swings back beyond the start
    bool Snapping = false;
};

template <class T, class Value = glm::vec3>
class ATweenShakeAction : public ATweenObjectAction<T>
{
public:
    static void Describe(TypeBuilder<ATweenShakeAction>& type)
    {
        type.template Base<ATweenObjectAction<T>>()
            .Field("strength", &ATweenShakeAction::Strength)
            .Field("vibrato", &ATweenShakeAction::Vibrato)
            .Field("randomness", &ATweenShakeAction::Randomness)
            .Field("fadeOut", &ATweenShakeAction::FadeOut)
            .Field("snap", &ATweenShakeAction::Snapping);
    }
    Value Strength{3};
    int Vibrato = 10;      // shakes in a second
    float Randomness = 90; // degrees, 0 to 180
    bool FadeOut = true;
    bool Snapping = false;
};

// A flip-book of sprites. An ease that overshoots continues at the other end of the list.
template <class T>
class ATweenSpriteSheetAction : public ATweenObjectAction<T>
{
public:
    static void Describe(TypeBuilder<ATweenSpriteSheetAction>& type)
    {
        type.template Base<ATweenObjectAction<T>>().Field("sprites", &ATweenSpriteSheetAction::Sprites);
    }
    std::vector<Ref<Sprite>> Sprites; // a null entry keeps the previous sprite

protected:
    Tween GetTween(T& target) const override
    {
        if (Sprites.empty())
            return {};
        return Tween::To(Page{&target, Sprites}, int(Sprites.size()) - 1, this->Duration).Target(&target);
    }

private:
    struct Page
    {
        T* Target; // the tween ends with it
        std::vector<Ref<Sprite>> Sprites;
        int Counter = 0;

        int Get() const { return Counter; }
        void Set(int counter)
        {
            Counter = MathHelper::PositiveModulo(counter, int(Sprites.size()));
            if (Sprite* sprite = Sprites[size_t(Counter)])
                Target->SetSprite(sprite);
        }
    };
};

} // namespace velk
