#include "services/analytics/BaseAnalyticsManager.h"

#include "engine/base/Log.h"

namespace velk
{

void BaseAnalyticsManager::Describe(TypeBuilder<BaseAnalyticsManager>& type)
{
    type.Base<AServiceManager<IAnalytics>>().Implements<IAnalytics>().Field(
        "implementation", &BaseAnalyticsManager::_Implementation);
}

// ---- As a service -------------------------------------------------------------------------------

void BaseAnalyticsManager::OnLoaded()
{
    if (!_Implementation)
        return;
    if (_Implementation->Availability() == AvailabilityState::Initialized)
        AServiceManager::OnLoaded();
    else
        _Implementation->OnAvailabilityStateChange.Add({this, &BaseAnalyticsManager::OnAvailabilityChanged});
}

void BaseAnalyticsManager::OnAvailabilityChanged()
{
    if (_Implementation->Availability() == AvailabilityState::Initialized)
        AServiceManager::OnLoaded();
}

void BaseAnalyticsManager::OnDestroy()
{
    AServiceManager::OnDestroy();
    for (const auto& undo : std::exchange(_undo, {}))
        undo();
}

Ref<EventAggregator> BaseAnalyticsManager::Events()
{
    if (!_eventAggregator)
        _eventAggregator = AGame::Service<EventAggregator>();
    return _eventAggregator;
}

void BaseAnalyticsManager::LogFailedReport(const std::exception& error)
{
    log::Error("[BaseAnalyticsManager] RegisterEventHandler() - {}; the event is not reported", error.what());
}

// ---- Reports ------------------------------------------------------------------------------------

void BaseAnalyticsManager::LogEvent(const std::string& eventName, const AnalyticsParams& parameters)
{
    _Implementation->LogEvent(eventName, parameters);
}

void BaseAnalyticsManager::SetUserProperty(const std::string& propertyName, const std::string& value)
{
    _Implementation->SetUserProperty(propertyName, value);
}

void BaseAnalyticsManager::SetCurrentScreen(const std::string& screenName, const std::string& screenClass)
{
    if (screenName == _lastScreenName && screenClass == _lastScreenClass)
        return;
    if (_Implementation)
        _Implementation->SetCurrentScreen(screenName, screenClass);
    _lastScreenName = screenName;
    _lastScreenClass = screenClass;
}

std::optional<AnalyticsParameter> BaseAnalyticsManager::ParamTimeInGame()
{
    if (!_engagementTimeTracker)
        _engagementTimeTracker = AGame::Service<IEngagementTimeTracker>();
    if (!_engagementTimeTracker || !_engagementTimeTracker->IsUserEligibleForTracking())
        return {};
    const std::optional<int64_t> seconds = _engagementTimeTracker->TotalUserEngagement();
    return seconds ? std::optional(Param("timeInGame", *seconds)) : std::nullopt;
}

} // namespace velk
