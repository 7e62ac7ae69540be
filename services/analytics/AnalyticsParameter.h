#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <variant>
#include <vector>

#include "framework/core/Engine.h"

namespace velk
{

// A named value of an event.
struct AnalyticsParameter
{
    std::string ParameterName;
    std::variant<int32_t, int64_t, double, std::string> Value;

    friend bool operator==(const AnalyticsParameter&, const AnalyticsParameter&) = default;
};

// In order. Unknown values are empty and left out.
using AnalyticsParams = std::vector<std::optional<AnalyticsParameter>>;

// Builds the parameters of an event.
class AnalyticsParamsBuilder
{
public:
    AnalyticsParamsBuilder() = default;
    AnalyticsParamsBuilder(std::initializer_list<std::optional<AnalyticsParameter>> parameters)
        : _parameters(parameters)
    {
    }
    AnalyticsParamsBuilder& Add(std::optional<AnalyticsParameter> parameter)
    {
        _parameters.push_back(std::move(parameter));
        return *this;
    }
    AnalyticsParamsBuilder& AddMultiple(const AnalyticsParams& parameters)
    {
        _parameters.insert(_parameters.end(), parameters.begin(), parameters.end());
        return *this;
    }
    operator const AnalyticsParams&() const { return _parameters; }

private:
    AnalyticsParams _parameters;
};

} // namespace velk
