#pragma once

#include <cmath>
#include <new>

#include "engine/motion/Tween.h"

// How a tween reads and writes the value it moves. Included by Tween.h.
namespace engine::detail
{

// A value as up to four numbers.
template <class T>
struct TweenNumbers
{
    static_assert(std::is_arithmetic_v<T>, "A tween moves numbers, vectors of 2 to 4 and rectangles");
    static constexpr int Size = 1;
    static void Split(T value, double* numbers) { numbers[0] = double(value); }
    static T Join(const double* numbers)
    {
        if constexpr (std::is_integral_v<T>)
            return static_cast<T>(std::nearbyint(numbers[0]));
        else
            return static_cast<T>(numbers[0]);
    }
};

template <int N, class T, glm::qualifier Q>
struct TweenNumbers<glm::vec<N, T, Q>>
{
    static constexpr int Size = N;
    static void Split(const glm::vec<N, T, Q>& value, double* numbers)
    {
        for (int i = 0; i < N; ++i)
            numbers[i] = double(value[i]);
    }

    static glm::vec<N, T, Q> Join(const double* numbers)
    {
        glm::vec<N, T, Q> value;
        for (int i = 0; i < N; ++i)
            value[i] = TweenNumbers<T>::Join(numbers + i);
        return value;
    }
};

template <>
struct TweenNumbers<Rect>
{
    static constexpr int Size = 4;
    static void Split(const Rect& rect, double* numbers)
    {
        TweenNumbers<glm::vec2>::Split(rect.Min, numbers);
        TweenNumbers<glm::vec2>::Split(rect.Size, numbers + 2);
    }

    static Rect Join(const double* numbers)
    {
        return {TweenNumbers<glm::vec2>::Join(numbers), TweenNumbers<glm::vec2>::Join(numbers + 2)};
    }
};

template <>
struct TweenNumbers<Color>
{
    static constexpr int Size = 4;
    static void Split(const Color& color, double* numbers)
    {
        TweenNumbers<glm::vec4>::Split(color.ToVector(), numbers);
    }

    static Color Join(const double* numbers) { return Color(TweenNumbers<glm::vec4>::Join(numbers)); }
};

enum class TweenKind : uint8_t
{
    To,
    By,    // adds its change to whatever the value is
    Blend, // the same, towards a value
    Punch,
    Shake,
    Jump,
    Sequence
};

struct TweenShape
{
    TweenKind Kind = TweenKind::To;
    int Count = 0;        // swings per second, or jumps
    float Strength = 0.f; // elasticity, randomness, or height of a jump
    bool FadeOut = false;
};

class ATweenAccess
{
public:
    virtual ~ATweenAccess() = default;
    virtual void Read(double* numbers) = 0;
    virtual void Write(const double* numbers) = 0;
    // Called when an incremental loop is left backwards: restores what the property noted for the loop before
    // it.
    virtual void RewindLoop(bool /*toFirstLoop*/) {}
};

template <class Property>
class TweenAccess final : public ATweenAccess
{
public:
    using Value = std::remove_cvref_t<decltype(std::declval<Property&>().Get())>;
    using Numbers = TweenNumbers<Value>;

    explicit TweenAccess(Property property) : _property(std::move(property)) {}
    void Read(double* numbers) override { Numbers::Split(_property.Get(), numbers); }
    void Write(const double* numbers) override { _property.Set(Numbers::Join(numbers)); }
    void RewindLoop(bool toFirstLoop) override
    {
        if constexpr (requires(Property property) { property.RewindLoop(true); })
            _property.RewindLoop(toFirstLoop);
    }

private:
    Property _property;
};

template <class Getter, class Setter>
struct GetterAndSetter
{
    Getter GetFunction;
    Setter SetFunction;

    auto Get() { return GetFunction(); }
    template <class Value>
    void Set(Value value)
    {
        SetFunction(value);
    }
};

} // namespace engine::detail

namespace engine
{

template <class Property, class Value>
Tween Tween::Begin(Property property, const Value& end, float seconds, const detail::TweenShape& shape)
{
    using Access = detail::TweenAccess<Property>;
    double numbers[4] = {};
    Access::Numbers::Split(typename Access::Value(end), numbers);
    Tween tween(NewRecord(shape, seconds));
    auto* access = new (AccessMemory(tween._record, sizeof(Access))) Access(std::move(property));
    SetAccess(tween._record, access, Access::Numbers::Size, numbers);
    return tween;
}

template <class Property, class Value>
Tween Tween::To(Property property, Value end, float seconds)
{
    return Begin(std::move(property), end, seconds, {detail::TweenKind::To});
}

template <class Get, class Set, class Value>
Tween Tween::To(Get get, Set set, Value end, float seconds)
{
    return Begin(detail::GetterAndSetter<Get, Set>{std::move(get), std::move(set)}, end, seconds,
                 {detail::TweenKind::To});
}

template <class Get, class Set, class Value>
Tween Tween::By(Get get, Set set, Value change, float seconds)
{
    return Begin(detail::GetterAndSetter<Get, Set>{std::move(get), std::move(set)}, change, seconds,
                 {detail::TweenKind::By});
}

template <class Get, class Set, class Value>
Tween Tween::Blend(Get get, Set set, Value end, float seconds)
{
    return Begin(detail::GetterAndSetter<Get, Set>{std::move(get), std::move(set)}, end, seconds,
                 {detail::TweenKind::Blend});
}

template <class Get, class Set, class Value>
Tween Tween::Punch(Get get, Set set, Value punch, float seconds, int vibrato, float elasticity)
{
    return Begin(detail::GetterAndSetter<Get, Set>{std::move(get), std::move(set)}, punch, seconds,
                 {detail::TweenKind::Punch, vibrato, elasticity});
}

template <class Get, class Set, class Value>
Tween Tween::Shake(Get get, Set set, Value strength, float seconds, int vibrato, float randomness,
                   bool fadeOut)
{
    return Begin(detail::GetterAndSetter<Get, Set>{std::move(get), std::move(set)}, strength, seconds,
                 {detail::TweenKind::Shake, vibrato, randomness, fadeOut});
}

template <class Get, class Set, class Value>
Tween Tween::Jump(Get get, Set set, Value end, float power, int jumps, float seconds)
{
    return Begin(detail::GetterAndSetter<Get, Set>{std::move(get), std::move(set)}, end, seconds,
                 {detail::TweenKind::Jump, jumps, power});
}

} // namespace engine
