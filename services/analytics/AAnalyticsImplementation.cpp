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
    const auto isAnyInState = [this](AvailabilityState state) {
        return std::ranges::any_of(_Implementations, [state](const auto& implementation) {
            return implementation && implementation->Availability() == state;
        });
    };
    for (AvailabilityState state : {AvailabilityState::Initialized, AvailabilityState::Uninitialized})
        if (isAnyInState(state))
            return state;
    return AvailabilityState::Failed;
}

void MultiAnalyticsManager::OnCreate()
{
    AAnalyticsImplementation::OnCreate();
    for (const Ref<AAnalyticsImplementation>& implementation : _Implementations)
        if (implementation && implementation->Availability() != AvailabilityState::Initialized)
            implementation->OnAvailabilityStateChange.Add(
                {this, &MultiAnalyticsManager::OnImplementationChanged});
}

void MultiAnalyticsManager::LogEvent(const std::string& eventName, const AnalyticsParams& parameters)
{
    for (const Ref<AAnalyticsImplementation>& implementation : _Implementations)
        if (implementation)
            implementation->LogEvent(eventName, parameters);
}

void MultiAnalyticsManager::SetUserProperty(const std::string& propertyName, const std::string& value)
{
    for (const Ref<AAnalyticsImplementation>& implementation : _Implementations)
        if (implementation)
            implementation->SetUserProperty(propertyName, value);
}

void MultiAnalyticsManager::SetCurrentScreen(const std::string& screenName, const std::string& screenClass)
{
    for (const Ref<AAnalyticsImplementation>& implementation : _Implementations)
        if (implementation)
            implementation->SetCurrentScreen(screenName, screenClass);
}

} // namespace velk
