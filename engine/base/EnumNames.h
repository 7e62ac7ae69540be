#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

// The names of an enum's values, as the code spells them. They don't have to be listed.
//
//     EnumName(Ease::OutBack)        // "OutBack"
//     EnumFromName("OutBack", ease)  // true
namespace engine
{

// Values from -1 to 127 are found automatically. An enum with larger ones has to list them:
//     template <> struct EnumValues<Layers> { static constexpr Layers List[] = {...}; };
template <class E>
struct EnumValues;

namespace detail
{

struct NamedValue
{
    int64_t Value;
    std::string_view Name;
};

// `__PRETTY_FUNCTION__` contains every value by name.
template <auto... Values>
const char* SpellValues()
{
    return __PRETTY_FUNCTION__;
}

// Cuts that text into names; `values` are the numbers it was made from, in order.
std::span<const NamedValue> MakeEnumNames(const char* spelling, std::span<const int64_t> values);

template <class E>
std::span<const NamedValue> EnumNamesOf()
{
    static const std::span<const NamedValue> names = [] {
        if constexpr (requires { EnumValues<E>::List; })
        {
            return []<size_t... I>(std::index_sequence<I...>)
            {
                const int64_t values[] = {int64_t(EnumValues<E>::List[I])...};
                return MakeEnumNames(SpellValues<EnumValues<E>::List[I]...>(), values);
            }
            (std::make_index_sequence<std::size(EnumValues<E>::List)>());
        }
        else
        {
            return []<int... I>(std::integer_sequence<int, I...>)
            {
                const int64_t values[] = {int64_t(E(I - 1))...};
                return MakeEnumNames(SpellValues<E(I - 1)...>(), values);
            }
            (std::make_integer_sequence<int, 129>());
        }
    }();
    return names;
}

std::string NameOfValue(std::span<const NamedValue> names, int64_t value);
// Ignores case.
bool ValueOfName(std::span<const NamedValue> names, std::string_view name, int64_t& value);
std::string ListNames(std::span<const NamedValue> names); // "Linear, InBack or OutBack"

} // namespace detail

// The name of a value, or its number as text if it has none.
template <class E>
std::string EnumName(E value)
{
    return detail::NameOfValue(detail::EnumNamesOf<E>(), int64_t(value));
}

// Returns false and keeps `value` if no value has that name.
template <class E>
bool EnumFromName(std::string_view name, E& value)
{
    int64_t number = 0;
    if (!detail::ValueOfName(detail::EnumNamesOf<E>(), name, number))
        return false;
    value = E(number);
    return true;
}

} // namespace engine
