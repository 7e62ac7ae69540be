#include "framework/data/variables/Variable.h"

#include <cmath>

#include <fmt/core.h>

#include "engine/base/NumberText.h"
#include "engine/base/Random.h"

namespace velk
{

// ---- FloatRange ----------------------------------------------------------------------------------

void FloatRange::Describe(TypeBuilder<FloatRange>& type)
{
    type.Field("LowerLimit", &FloatRange::LowerLimit).Field("UpperLimit", &FloatRange::UpperLimit);
}

float FloatRange::LinearEvaluateFor(float t) const
{
    return LowerLimit + (UpperLimit - LowerLimit) * std::clamp(t, 0.f, 1.f);
}

float FloatRange::GetRangeRatio(float value) const
{
    return std::clamp((value - LowerLimit) / (UpperLimit - LowerLimit), 0.f, 1.f);
}

float FloatRange::RandomValueWithinRange() const
{
    return random::Range(LowerLimit, UpperLimit);
}

float FloatRange::ClampValueToRange(float value) const
{
    return value < LowerLimit ? LowerLimit : value > UpperLimit ? UpperLimit : value;
}

// ---- Equality and text of each type --------------------------------------------------------------

namespace
{

template <class T>
bool IsSame(const T& a, const T& b)
{
    if constexpr (std::floating_point<T>)
        if (std::isnan(a) && std::isnan(b))
            return true;
    return a == b;
}

bool IsSame(const FloatRange& a, const FloatRange& b)
{
    return IsSame(a.LowerLimit, b.LowerLimit) && IsSame(a.UpperLimit, b.UpperLimit);
}

template <int N>
bool IsSame(const glm::vec<N, float>& a, const glm::vec<N, float>& b)
{
    for (int i = 0; i < N; ++i)
        if (!IsSame(a[i], b[i]))
            return false;
    return true;
}

std::string TextOf(bool value, const std::string&)
{
    return value ? "True" : "False";
}

std::string TextOf(int value, const std::string& format)
{
    return format.empty() ? ToText(value) : FormatNumber(value, format);
}

template <std::floating_point T>
std::string TextOf(T value, const std::string& format)
{
    return FormatNumber(value, format.empty() ? "0.00" : format);
}

std::string TextOf(const std::string& value, const std::string&)
{
    return value;
}

std::string TextOf(const FloatRange& value, const std::string&)
{
    return fmt::format("[L: {} ] [U: {} ]", ToText(value.LowerLimit), ToText(value.UpperLimit));
}

template <int N>
std::string TextOf(const glm::vec<N, float>& value, const std::string&)
{
    std::string text;
    for (int i = 0; i < N; ++i)
        text += (i == 0 ? "(" : ", ") + FormatNumber(value[i], "0.00");
    return text + ")";
}

} // namespace

template <class T>
void VariableOf<T>::Value(const T& newValue)
{
    if (IsSame(_value, newValue))
        return;
    T oldValue = std::exchange(_value, newValue);
    DispatchChangeEvent(oldValue);
}

template <class T>
std::string VariableOf<T>::ToString(const std::string& format) const
{
    return TextOf(_value, format);
}

template class VariableOf<bool>;
template class VariableOf<int>;
template class VariableOf<float>;
template class VariableOf<double>;
template class VariableOf<FloatRange>;
template class VariableOf<std::string>;
template class VariableOf<glm::vec2>;
template class VariableOf<glm::vec3>;

} // namespace velk
