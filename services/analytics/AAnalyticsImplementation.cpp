#include "services/analytics/AAnalyticsImplementation.h"

#include <algorithm>

namespace velk
{

void MultiAnalyticsManager::Describe(TypeBuilder<MultiAnalyticsManager>& type)
{
    type.Base<AAnalyticsImplementation>().Field("implementations", &MultiAnalyticsManager::_Implementations);
}

AvailabilityState MultiAnalyticsManager::Availability() const
{
    const auto any = [this](AvailabilityState state) {
        return std::ranges::any_of(_Implementations,
                                   [state](const auto& one) { return one && one->Availability() == state; });
    };
    for (AvailabilityState state : {AvailabilityState::Initialized, AvailabilityState::Uninitialized})
        if (any(state))
            return state;
    return AvailabilityState::Failed;
}

void MultiAnalyticsManager::OnCreate()
{
    AAnalyticsImplementation::OnCreate();
    for (const Ref<AAnalyticsImplementation>& one : _Implementations)
        if (one && one->Availability() != AvailabilityState::Initialized)
            one->OnAvailabilityStateChange.Add({this, &MultiAnalyticsManager::OnOneChanged});
}

void MultiAnalyticsManager::LogEvent(const std::string& eventName, const AnalyticsParams& parameters)
{
    for (const Ref<AAnalyticsImplementation>& one : _Implementations)
        if (one)
            one->LogEvent(eventName, parameters);
}

void MultiAnalyticsManager::SetUserProperty(const std::string& propertyName, const std::string& value)
{
    for (const Ref<AAnalyticsImplementation>& one : _Implementations)
        if (one)
            one->SetUserProperty(propertyName, value);
}

void MultiAnalyticsManager::SetCurrentScreen(const std::string& screenName, const std::string& screenClass)
{
    for (const Ref<AAnalyticsImplementation>& one : _Implementations)
        if (one)
            one->SetCurrentScreen(screenName, screenClass);
}

} // namespace velk
