#include "services/analytics/FirebaseAnalyticsImplementation.h"

#include "engine/base/Log.h"
#include "engine/services/Device.h"
#include "engine/services/IAnalyticsSink.h"

namespace velk
{
namespace
{

// The hosted service has only one integer type.
AnalyticsValue ValueOf(const AnalyticsParameter& parameter)
{
    return std::visit(
        [](const auto& value) -> AnalyticsValue {
            if constexpr (std::is_integral_v<std::remove_cvref_t<decltype(value)>>)
                return int64_t(value);
            else
                return value;
        },
        parameter.Value);
}

} // namespace

void FirebaseAnalyticsImplementation::OnStart()
{
    AAnalyticsImplementation::OnStart();
    FirebaseInitializer::DoWhenInitialized({this, &FirebaseAnalyticsImplementation::OnBackendAnswered});
}

void FirebaseAnalyticsImplementation::OnBackendAnswered(bool ok)
{
    _availability = ok ? AvailabilityState::Initialized : AvailabilityState::Failed;
    OnAvailabilityStateChange();
}

bool FirebaseAnalyticsImplementation::CheckReady(const char* kind, const std::string& name) const
{
    if (_availability == AvailabilityState::Initialized)
        return true;
    log::Error("[FirebaseAnalyticsImplementation] Firebase not initialized! {} '{}' will not be logged", kind,
               name);
    return false;
}

void FirebaseAnalyticsImplementation::LogEvent(const std::string& eventName,
                                               const AnalyticsParams& parameters)
{
    if (!CheckReady("Event", eventName))
        return;
    AnalyticsParameters values;
    for (const std::optional<AnalyticsParameter>& parameter : parameters)
        if (parameter)
            values.emplace_back(parameter->ParameterName, ValueOf(*parameter));
    Device<IAnalyticsSink>().Event(eventName, values);
}

void FirebaseAnalyticsImplementation::SetUserProperty(const std::string& propertyName,
                                                      const std::string& value)
{
    if (CheckReady("UserProperty", propertyName))
        Device<IAnalyticsSink>().Property(propertyName, value);
}

void FirebaseAnalyticsImplementation::SetCurrentScreen(const std::string& screenName,
                                                       const std::string& screenClass)
{
    if (CheckReady("ScreenName", screenName))
        Device<IAnalyticsSink>().Screen(screenName, screenClass);
}

} // namespace velk
