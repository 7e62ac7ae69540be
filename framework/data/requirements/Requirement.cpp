#include "framework/data/requirements/Requirement.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "framework/core/helpers/FormatHelper.h"

namespace velk
{

void ARequirement::Describe(TypeBuilder<ARequirement>& type)
{
    type.Field("unlocked", &ARequirement::_unlocked, Field::ContentOnly);
}

bool ARequirement::CheckUnlocked()
{
    _unlocked = _unlocked || IsMet();
    return _unlocked;
}

void ABoolRequirement::Describe(TypeBuilder<ABoolRequirement>& type)
{
    type.Base<ARequirement>().Field("ActivationRule", &ABoolRequirement::ActivationRule);
}

bool ABoolRequirement::IsMet() const
{
    if (ActivationRule != BoolActivationRule::IsTrue && ActivationRule != BoolActivationRule::IsFalse)
        throw ArgumentOutOfRange("ActivationRule", std::to_string(int(ActivationRule)));
    return SourceValue() == (ActivationRule == BoolActivationRule::IsTrue);
}

// ---- Numbers -------------------------------------------------------------------------------------

template <class T>
void ANumberRequirement<T>::Describe(TypeBuilder<ANumberRequirement>& type)
{
    type.template Base<ARequirement>()
        .Field("StartVal", &ANumberRequirement::StartVal)
        .Field("ActivationRule", &ANumberRequirement::ActivationRule)
        .Field("ActivationVal", &ANumberRequirement::ActivationVal);
}

template <class T>
T ANumberRequirement<T>::CurrentValue() const
{
    if constexpr (std::is_integral_v<T>)
        return T(std::clamp<int64_t>(int64_t(SourceValue()) - StartVal, std::numeric_limits<T>::min(),
                                     std::numeric_limits<T>::max()));
    else
        return SourceValue() - StartVal;
}

template <class T>
bool ANumberRequirement<T>::IsMet() const
{
    constexpr double EqualityTolerance = 0.001; // sums of coins are rarely exact
    if constexpr (std::is_same_v<T, double>)
        if (ActivationRule == ComparisonActivationRule::EqualsTo)
            return std::abs(CurrentValue() - ActivationVal) < EqualityTolerance;
    return velk::IsMet(ActivationRule, CurrentValue() <=> ActivationVal);
}

template <class T>
float ANumberRequirement<T>::GetUnlockedRatio() const
{
    if (Unlocked())
        return 1;
    const auto ratio = float(double(CurrentValue()) / double(ActivationVal));
    return ratio > 0 ? std::min(ratio, 1.f) : 0; // also for 0 of 0
}

template class ANumberRequirement<int>;
template class ANumberRequirement<double>;
template class ANumberRequirement<float>;

std::string AIntRequirement::GetActivationDisplayValue() const
{
    return std::to_string(ActivationVal);
}

std::string AIntRequirement::GetCurrentDisplayValue() const
{
    return std::to_string(std::min(CurrentValue(), ActivationVal));
}

std::string ADoubleRequirement::GetActivationDisplayValue() const
{
    return FormatHelper::FormatLargeNumber(ActivationVal);
}

std::string ADoubleRequirement::GetCurrentDisplayValue() const
{
    return FormatHelper::FormatLargeNumber(CurrentValue());
}

} // namespace velk
