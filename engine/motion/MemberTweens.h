#pragma once

#include <functional>

#include "engine/motion/Tween.h"

// Internal to the engine: tweens of a value that is read and written through member functions.
namespace engine::detail
{

template <class T, class Getter>
auto BindGetter(T& object, Getter getter)
{
    return [&object, getter] { return std::invoke(getter, object); };
}

template <class T, class Setter>
auto BindSetter(T& object, Setter setter)
{
    return [&object, setter](const auto& value) { std::invoke(setter, object, value); };
}

template <class T, class Getter, class Setter, class Value>
Tween TweenMember(T& object, Getter getter, Setter setter, const Value& end, float seconds)
{
    return Tween::To(BindGetter(object, getter), BindSetter(object, setter), end, seconds).Target(&object);
}

// Adds to other blended changes.
template <class T, class Getter, class Setter, class Value>
Tween BlendMember(T& object, Getter getter, Setter setter, const Value& end, float seconds)
{
    return Tween::Blend(BindGetter(object, getter), BindSetter(object, setter), end, seconds).Target(&object);
}

} // namespace engine::detail
