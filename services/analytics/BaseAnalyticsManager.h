#pragma once

#include "framework/core/EventAggregator.h"
#include "services/analytics/AAnalyticsImplementation.h"
#include "services/analytics/EngagementTime.h"

namespace velk
{

// The analytics service over one back-end. A game's subclass listens to the game; what it registers here ends
// with it.
class BaseAnalyticsManager : public AServiceManager<IAnalytics>, public IAnalytics
{
public:
    static void Describe(TypeBuilder<BaseAnalyticsManager>& type);

    using IAnalytics::LogEvent;
    void LogEvent(const std::string& eventName, const AnalyticsParams& parameters) override;
    void SetUserProperty(const std::string& propertyName, const std::string& value) override;
    // The same screen again isn't reported.
    void SetCurrentScreen(const std::string& screenName, const std::string& screenClass) override;

    template <class T>
    static AnalyticsParameter Param(std::string name, T value)
    {
        return {std::move(name), std::move(value)};
    }
    // "timeInGame", for players whose time is counted.
    std::optional<AnalyticsParameter> ParamTimeInGame();

    void OnLoaded() override;
    void OnDestroy() override;

protected:
    template <class T>
    void RegisterEventHandler(EventHandler<T> handler)
    {
        Ref<EventAggregator> events = Events();
        events->Register<T>(handler);
        _undo.push_back(
            [events, handler]
            {
                if (events)
                    events->Unregister<T>(handler);
            });
    }
    // `owner` is what the signal belongs to, and may go first.
    template <class... Args>
    void RegisterSignalListener(Tracked& owner, Signal<Args...>& signal,
                                std::type_identity_t<Action<Args...>> listener)
    {
        signal.Add(listener);
        _undo.push_back(
            [owner = Ref<Tracked>(&owner), &signal, listener]
            {
                if (owner)
                    signal.Remove(listener);
            });
    }
    const std::string& LastScreenClass() const { return _lastScreenClass; }

private:
    Ref<EventAggregator> Events();
    void OnAvailabilityChanged();

    Ref<AAnalyticsImplementation> _Implementation;
    std::string _lastScreenName, _lastScreenClass;
    Ref<EventAggregator> _eventAggregator;
    Ref<IEngagementTimeTracker> _engagementTimeTracker;
    std::vector<std::function<void()>> _undo;
};

} // namespace velk
