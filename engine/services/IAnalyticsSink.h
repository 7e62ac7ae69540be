#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <variant>
#include <vector>

namespace engine
{

using AnalyticsValue = std::variant<int64_t, double, std::string>;
using AnalyticsParameters = std::vector<std::pair<std::string, AnalyticsValue>>;

class IAnalyticsSink
{
public:
    virtual ~IAnalyticsSink() = default;
    virtual void Event(const std::string& name, const AnalyticsParameters& parameters) = 0;
    virtual void Property(const std::string& key, const std::string& text) = 0;
    virtual void Screen(const std::string& name, const std::string& screenClass) = 0;
};

} // namespace engine
