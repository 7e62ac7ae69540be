#pragma once

#include <any>
#include <string>
#include <type_traits>

#include "engine/core/Tracked.h"

namespace engine
{

namespace detail
{
template <class T>
struct IsRef : std::false_type
{
};
template <class T>
struct IsRef<Ref<T>> : std::true_type
{
};
} // namespace detail

// Holds nothing, a value, or a reference to an object: for window contexts and results, event and screen
// parameters. A reference can be read as any base class or interface of its object; a value only as its own
// type (an enum isn't an int).
class Any
{
public:
    Any() = default;
    Any(std::nullptr_t) {}
    Any(const char* text) : _value(std::string(text)) {}

    template <class T>
    requires(!std::is_same_v<std::remove_cvref_t<T>, Any>) Any(T value)
    {
        using V = std::remove_cvref_t<T>;
        // Pointers to constants, such as `const Type*`, are plain values.
        if constexpr (std::is_pointer_v<V> && !std::is_const_v<std::remove_pointer_t<V>>)
            HoldObject(value);
        else if constexpr (detail::IsRef<V>::value)
            HoldObject(value.Get());
        else
            _value = std::move(value);
    }

    // Also true for a reference whose object was destroyed.
    bool IsNone() const { return !_value.has_value() && !_object; }

    template <class T>
    bool Is() const
    {
        return TryGet<T>() != nullptr;
    }

    // The value or object as a T; null when it is something else.
    template <class T>
    T* TryGet() const
    {
        if constexpr (std::is_polymorphic_v<T>)
            if (Tracked* object = _object)
                return dynamic_cast<T*>(object);
        if constexpr (std::is_copy_constructible_v<T> && !std::is_abstract_v<T>)
            return const_cast<T*>(std::any_cast<T>(&_value));
        else
            return nullptr;
    }

    template <class T>
    T& Get() const
    {
        T* value = TryGet<T>();
        if (!value)
            throw InvalidCast("Specified cast is not valid");
        return *value;
    }

    template <class T>
    T ValueOr(T fallback) const
    {
        T* value = TryGet<T>();
        return value ? *value : fallback;
    }

    Tracked* Object() const { return _object; }
    const std::any& Value() const { return _value; }

private:
    template <class T>
    void HoldObject(T* object)
    {
        if constexpr (std::is_base_of_v<Tracked, T>)
            _object = object;
        else
            _object = dynamic_cast<Tracked*>(object);
    }

    std::any _value;
    Ref<Tracked> _object;
};

} // namespace engine
