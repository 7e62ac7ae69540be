#pragma once

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "framework/data/remote/FirebaseInitializer.h"
#include "services/analytics/IAnalytics.h"

namespace velk
{

// A back-end for analytics: a component that the analytics service is wired to.
class AAnalyticsImplementation : public Component
{
public:
    static void Describe(TypeBuilder<AAnalyticsImplementation>& type) { type.Base<Component>(); }

    virtual AvailabilityState Availability() const = 0;
    Event<> OnAvailabilityStateChange;

    virtual void LogEvent(const std::string& eventName, const AnalyticsParams& parameters) = 0;
    virtual void SetUserProperty(const std::string& propertyName, const std::string& value) = 0;
    virtual void SetCurrentScreen(const std::string& screenName, const std::string& screenClass) = 0;
};

// Always ready, and discards everything.
class MockAnalyticsImplementation : public AAnalyticsImplementation
{
public:
    AvailabilityState Availability() const override { return AvailabilityState::Initialized; }
    void LogEvent(const std::string&, const AnalyticsParams&) override {}
    void SetUserProperty(const std::string&, const std::string&) override {}
    void SetCurrentScreen(const std::string&, const std::string&) override {}
};

// Reports to several back-ends; ready as soon as one of them is.
class MultiAnalyticsManager : public AAnalyticsImplementation
{
public:
    static void Describe(TypeBuilder<MultiAnalyticsManager>& type);
    AvailabilityState Availability() const override;
    void LogEvent(const std::string& eventName, const AnalyticsParams& parameters) override;
    void SetUserProperty(const std::string& propertyName, const std::string& value) override;
    void SetCurrentScreen(const std::string& screenName, const std::string& screenClass) override;
    void OnCreate() override;

private:
    void OnImplementationChanged() { OnAvailabilityStateChange(); }

    std::vector<Ref<AAnalyticsImplementation>> _Implementations;
};

} // namespace velk
