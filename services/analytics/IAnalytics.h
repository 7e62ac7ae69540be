#pragma once

#include "services/analytics/AnalyticsParameter.h"

namespace velk
{

// Reports what happens in the game. Registered as a service once its back-end is ready; null before that.
//
//     analytics->LogEvent("tutorial_progress", {{{"type", type}}, {{"step", 3}}});
class IAnalytics
{
public:
    virtual ~IAnalytics() = default;

    virtual void LogEvent(const std::string& eventName, const AnalyticsParams& parameters) = 0;
    void LogEvent(const std::string& eventName) { LogEvent(eventName, AnalyticsParams()); }
    virtual void SetUserProperty(const std::string& propertyName, const std::string& value) = 0;
    virtual void SetCurrentScreen(const std::string& screenName, const std::string& screenClass) = 0;
};

} // namespace velk
