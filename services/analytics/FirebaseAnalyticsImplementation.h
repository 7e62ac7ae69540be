#pragma once

#include "services/analytics/AAnalyticsImplementation.h"

namespace velk
{

// The hosted analytics service, whichever implementation `Device<IAnalyticsSink>()` returns. Anything
// reported before it is ready, or after it has failed, is lost and logged.
class FirebaseAnalyticsImplementation : public AAnalyticsImplementation
{
public:
    AvailabilityState Availability() const override { return _availability; }
    void LogEvent(const std::string& eventName, const AnalyticsParams& parameters) override;
    void SetUserProperty(const std::string& propertyName, const std::string& value) override;
    void SetCurrentScreen(const std::string& screenName, const std::string& screenClass) override;
    void OnStart() override;

private:
    void OnBackendAnswered(bool ok);
    bool CheckReady(const char* kind, const std::string& name) const;

    AvailabilityState _availability = AvailabilityState::Uninitialized;
};

} // namespace velk
