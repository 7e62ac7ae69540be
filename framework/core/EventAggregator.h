#pragma once

#include <map>
#include <memory>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/core/Routine.h"
#include "engine/core/Signal.h"
#include "framework/core/AGame.h"

namespace velk
{

// A message between features that don't know each other. All handlers get the same object, so each can see
// what earlier ones changed.
class IEvent
{
public:
    virtual ~IEvent() = default;
};

// An event of which each handler gets its own copy.
class IValueEvent : public IEvent
{
};

// An event that reports when the work it announced is complete.
class ICallbackEvent : public IEvent
{
public:
    virtual Event<ICallbackEvent&>& OnComplete() = 0;
};

enum class HandlerPriority
{
    High, // delivered first
    Normal
};

// May also take a `const T&` or nothing.
template <class T>
using EventHandler = Action<T&>;

// Typed publish and subscribe. An event reaches the handlers of exactly its own class, High before Normal,
// newest first. A handler registered during a delivery is called from the next one on; one unregistered
// during a delivery still gets that event. Errors reach the caller of `Trigger`.
//
//     Listen(events.Of<UnitMergedEvent>(), &Hud::OnUnitMerged); // until the component is disabled
//     events.Register<UnitMergedEvent>({this, &Hud::OnUnitMerged}); // until it is destroyed
//     events.Trigger(UnitMergedEvent(level));
class EventAggregator : public Tracked
{
public:
    // After an error, the other priority still gets the event; the first error is thrown at the end.
    bool DelayExceptionsOnTrigger = false;

    template <class T>
    void Register(EventHandler<T> handler, HandlerPriority priority = HandlerPriority::Normal,
                  bool registerOnce = false);
    template <class T>
    void RegisterOnce(EventHandler<T> handler, HandlerPriority priority = HandlerPriority::Normal)
    {
        Register<T>(std::move(handler), priority, true);
    }
    // Removes the oldest equal handler of each priority.
    template <class T>
    void Unregister(const EventHandler<T>& handler);
    int GetNumberOfHandlers() const;

    // The events of one type, for functions that take a signal.
    template <class T>
    auto Of(HandlerPriority priority = HandlerPriority::Normal);

    void Trigger(IEvent& event) { Deliver(event, typeid(event)); }
    void Trigger(IEvent&& event) { Deliver(event, typeid(event)); }
    // Reuses one pooled object for all triggers of this type: for events without content.
    template <class T>
    void Trigger();
    // Delivers to the handlers of T instead of those of the event's own class.
    template <class T>
    void TriggerAs(T& event)
    {
        Deliver(event, typeid(T));
    }

    // The rest of the handlers of this priority still get the event.
    void StopPropagation(const IEvent& event) { _propagation[typeid(event)].Stopped = true; }
    void StopPropagationImmediately(const IEvent& event) { _propagation[typeid(event)] = {true, true}; }
    bool IsStoppedImmediately(const IEvent& event) const;

    void Dispose();

private:
    struct EventPropagation
    {
        bool Stopped = false;
        bool StoppedImmediately = false;
    };

    class IHandlers
    {
    public:
        virtual ~IHandlers() = default;
        virtual void Trigger(IEvent& event, EventAggregator& aggregator) = 0;
        virtual int Count() const = 0;
    };
    template <class T>
    class Handlers;

    void Deliver(IEvent& event, TypeKey asType);

    std::unordered_map<TypeKey, std::map<HandlerPriority, std::shared_ptr<IHandlers>>> _handlers;
    std::unordered_map<TypeKey, std::unique_ptr<IEvent>> _pool;
    std::unordered_map<TypeKey, EventPropagation> _propagation;
};

using IEventAggregator = EventAggregator;

// `co_await WaitForEvent<TutorialEndedEvent>();` Throws when no aggregator is registered as a service.
template <class T>
Wait WaitForEvent();

// ------------------------------------------------------------------------------------------------

// The handlers of one event type and priority, oldest first.
template <class T>
class EventAggregator::Handlers : public IHandlers
{
public:
    void Add(EventHandler<T> handler, bool invokeOnce)
    {
        // Expired handlers of a rare event mustn't pile up.
        if (_deliveries == 0 && _items.size() == _items.capacity())
            std::erase_if(_items, [](const HandlerSettings& item) { return item.Handler.IsExpired(); });
        _items.push_back({std::move(handler), invokeOnce});
    }

    // Also finds an entry that is already marked for removal.
    void Remove(const EventHandler<T>& handler)
    {
        auto found = std::ranges::find(_items, handler, &HandlerSettings::Handler);
        if (found == _items.end())
            return;
        if (_deliveries > 0)
            found->DisposedIn = _lastDelivery;
        else
            _items.erase(found);
    }

    int Count() const override
    {
        return static_cast<int>(std::ranges::count_if(_items, [](const HandlerSettings& item) {
            return item.DisposedIn == 0 && !item.Handler.IsExpired();
        }));
    }

    void Trigger(IEvent& event, EventAggregator& aggregator) override
    {
        // A handler may trigger its own event type, so entries are erased only after the outermost delivery.
        struct Delivery
        {
            Handlers& Group;
            explicit Delivery(Handlers& group) : Group(group) { ++Group._deliveries; }
            ~Delivery()
            {
                if (--Group._deliveries == 0)
                    std::erase_if(Group._items,
                                  [](const HandlerSettings& item) { return item.DisposedIn > 0; });
            }
        } delivery(*this);
        const int thisDelivery = ++_lastDelivery;

        for (size_t i = _items.size(); i-- > 0;)
        {
            HandlerSettings item = _items[i];
            if (item.WasCalledOnce || (item.DisposedIn > 0 && item.DisposedIn < thisDelivery))
                continue; // already called once, or removed before this delivery
            if (item.Handler.IsExpired())
            {
                _items[i].DisposedIn = thisDelivery;
                continue;
            }
            _items[i].WasCalledOnce = item.InvokeOnce;
            Call(item.Handler, event);
            if (item.InvokeOnce)
                aggregator.Unregister<T>(item.Handler);
            if (aggregator.IsStoppedImmediately(event))
                break;
        }
    }

private:
    struct HandlerSettings
    {
        EventHandler<T> Handler;
        bool InvokeOnce = false;
        bool WasCalledOnce = false;
        int DisposedIn = 0; // the latest delivery at its removal; 0 if not removed
    };

    static void Call(const EventHandler<T>& handler, IEvent& event)
    {
        T& typed = dynamic_cast<T&>(event);
        if constexpr (std::is_base_of_v<IValueEvent, T>)
        {
            T copy = typed;
            handler(copy);
        }
        else
            handler(typed);
    }

    std::vector<HandlerSettings> _items;
    int _deliveries = 0; // how many are under way, nested in each other
    int _lastDelivery = 0;
};

template <class T>
void EventAggregator::Register(EventHandler<T> handler, HandlerPriority priority, bool registerOnce)
{
    auto& group = _handlers[typeid(T)][priority];
    if (!group)
        group = std::make_shared<Handlers<T>>();
    static_cast<Handlers<T>&>(*group).Add(std::move(handler), registerOnce);
}

template <class T>
void EventAggregator::Unregister(const EventHandler<T>& handler)
{
    auto found = _handlers.find(typeid(T));
    if (found == _handlers.end())
        return;
    for (auto& [priority, group] : found->second)
        static_cast<Handlers<T>&>(*group).Remove(handler);
}

template <class T>
auto EventAggregator::Of(HandlerPriority priority)
{
    struct Events
    {
        EventAggregator& Aggregator;
        HandlerPriority Priority;
        void Add(EventHandler<T> handler) { Aggregator.Register<T>(std::move(handler), Priority); }
    };
    return Events{*this, priority};
}

template <class T>
void EventAggregator::Trigger()
{
    auto& pooled = _pool[typeid(T)];
    if (!pooled)
        pooled = std::make_unique<T>();
    Trigger(*pooled);
}

template <class T>
Wait WaitForEvent()
{
    struct Waiter : Tracked
    {
        explicit Waiter(EventAggregator& events) : Events(&events)
        {
            events.Register<T>({this, &Waiter::OnEvent});
        }
        void OnEvent()
        {
            IsComplete = true;
            Events->Unregister<T>({this, &Waiter::OnEvent});
        }
        Ref<EventAggregator> Events;
        bool IsComplete = false;
    };
    return Until([waiter = Make<Waiter>(*AGame::Service<EventAggregator>())] { return waiter->IsComplete; });
}

} // namespace velk
