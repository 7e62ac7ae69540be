#pragma once

#include <vector>

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

// A value in content with its own on/off switch.
template <class T>
struct ToggleableField
{
    ToggleableField() = default;
    ToggleableField(T field, bool isToggled) : IsToggled(isToggled), Field(std::move(field)) {}

    static void Describe(TypeBuilder<ToggleableField>& type)
    {
        type.Field("isToggled", &ToggleableField::IsToggled).Field("field", &ToggleableField::Field);
    }

    operator const T&() const { return Field; } // whatever the switch says

    bool IsToggled = true;
    T Field{};
};

template <class T>
std::vector<T> ToValueList(const std::vector<ToggleableField<T>>& fields)
{
    return {fields.begin(), fields.end()};
}

// Only the values that are switched on, or only those that are off.
template <class T>
std::vector<T> ToValueListFiltered(const std::vector<ToggleableField<T>>& fields, bool toggled)
{
    std::vector<T> values;
    for (const auto& field : fields)
    {
        if (field.IsToggled == toggled)
            values.push_back(field.Field);
    }
    return values;
}

template <class T>
std::vector<ToggleableField<T>> ToToggleableList(const std::vector<T>& values, bool toggled)
{
    std::vector<ToggleableField<T>> fields;
    for (const T& value : values)
        fields.emplace_back(value, toggled);
    return fields;
}

} // namespace velk
