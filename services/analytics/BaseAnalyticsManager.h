#pragma once

#include "framework/core/EventAggregator.h"
#include "services/analytics/AAnalyticsImplementation.h"
#include "services/analytics/EngagementTime.h"

namespace velk
{

// The analytics service on top of one back-end. A game's subclass listens to the game; the listeners it
// registers here are removed with it.
class BaseAnalyticsManager : public AServiceManager<IAnalytics>, public IAnalytics
{
public:
    static void Describe(TypeBuilder<BaseAnalyticsManager>& type);

    using IAnalytics::LogEvent;
    void LogEvent(const std::string& eventName, const AnalyticsParams& parameters) override;
    void SetUserProperty(const std::string& propertyName, const std::string& value) override;
    // The same screen twice in a row is reported only once.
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
    // Errors in a report never reach the game: a window that reports its result must still close.
    template <class T>
    void RegisterEventHandler(EventHandler<T> handler)
    {
        const EventHandler<T> reporter = [handler = std::move(handler)](T& event) {
            try
            {
                handler(event);
            }
            catch (const std::exception& error)
            {
                LogFailedReport(error);
            }
        };
        Ref<EventAggregator> events = Events();
        events->Register<T>(reporter);
        _undo.push_back([events, reporter] {
            if (events)
                events->Unregister<T>(reporter);
        });
    }
    // `owner` is the object that the signal belongs to; it may be destroyed first.
    template <class... Args>
    void RegisterSignalListener(Tracked& owner, Signal<Args...>& signal,
                                std::type_identity_t<Action<Args...>> listener)
    {
        signal.Add(listener);
        _undo.push_back([owner = Ref<Tracked>(&owner), &signal, listener] {
            if (owner)
                signal.Remove(listener);
        });
    }
    const std::string& LastScreenClass() const { return _lastScreenClass; }

private:
    static void LogFailedReport(const std::exception& error);
    Ref<EventAggregator> Events();
    void OnAvailabilityChanged();

    Ref<AAnalyticsImplementation> _Implementation;
    std::string _lastScreenName, _lastScreenClass;
    Ref<EventAggregator> _eventAggregator;
    Ref<IEngagementTimeTracker> _engagementTimeTracker;
    std::vector<std::function<void()>> _undo;
};

} // namespace velk
