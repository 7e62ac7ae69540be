#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/EventAggregator.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

struct UnitMerged : IEvent
{
    int Level = 0;
};
struct UnitMergedTwice : UnitMerged
{
};
struct CoinsEarned : IValueEvent
{
    int Coins = 0;
};

struct EventAggregatorTest : testing::Test
{
    EventAggregator Events;
    std::vector<std::string> Calls;

    EventHandler<UnitMerged> Note(std::string name)
    {
        return [this, name] { Calls.push_back(name); };
    }
    std::vector<std::string> Trigger()
    {
        Calls.clear();
        Events.Trigger(UnitMerged());
        return Calls;
    }
};

struct EventComponentTest : TestWorld
{
};

} // namespace

TEST_F(EventAggregatorTest, CallsHighPriorityThenNewestHandlersFirst)
{
    for (const char* name : {"A", "B", "C"})
        Events.Register<UnitMerged>(Note(name));
    Events.Register<UnitMerged>(Note("D"), HandlerPriority::High);
    Events.RegisterOnce<UnitMerged>(Note("once"));
    EXPECT_THAT(Trigger(), ElementsAre("D", "once", "C", "B", "A"));
    EXPECT_THAT(Trigger(), ElementsAre("D", "C", "B", "A"));
    EXPECT_EQ(Events.GetNumberOfHandlers(), 4);
}

TEST_F(EventAggregatorTest, HandlerChangesDuringAnEventApplyToTheNextOne)
{
    auto a = Note("A"), added = Note("added");
    Events.Register<UnitMerged>(a);
    Events.RegisterOnce<UnitMerged>([&] {
        Events.Unregister<UnitMerged>(a);
        Events.Register<UnitMerged>(added);
    });
    EXPECT_THAT(Trigger(), ElementsAre("A"));
    EXPECT_THAT(Trigger(), ElementsAre("added"));
}

TEST_F(EventAggregatorTest, HandlersMayTriggerTheirOwnEventRecursively)
{
    int depth = 0;
    auto a = Note("A");
    Events.Register<UnitMerged>(a);
    Events.Register<UnitMerged>(Note("B"));
    Events.Register<UnitMerged>([&] {
        if (++depth != 1)
            return;
        Events.Unregister<UnitMerged>(a);
        Events.Trigger(UnitMerged());
    });
    EXPECT_THAT(Trigger(), ElementsAre("B", "B", "A")); // A still gets the event that was under way
    EXPECT_THAT(Trigger(), ElementsAre("B"));
}

TEST_F(EventAggregatorTest, OneTimeHandlersRunOnceDespiteNestedEvents)
{
    int depth = 0;
    Events.Register<UnitMerged>([&] {
        if (++depth == 1)
            Events.Trigger(UnitMerged());
    });
    Events.RegisterOnce<UnitMerged>(Note("once"));
    EXPECT_THAT(Trigger(), ElementsAre("once"));
    EXPECT_EQ(depth, 2);
    EXPECT_EQ(Events.GetNumberOfHandlers(), 1);
}

TEST_F(EventAggregatorTest, ReachesOnlyHandlersOfTheExactType)
{
    Events.Register<UnitMerged>(Note("base"));
    UnitMergedTwice event;
    Events.Trigger(event);
    EXPECT_THAT(Calls, IsEmpty());
    Events.TriggerAs<UnitMerged>(event);
    EXPECT_THAT(Calls, ElementsAre("base"));
}

TEST_F(EventAggregatorTest, ObjectEventsAreSharedAndValueEventsAreCopied)
{
    int seenLevel = 0, seenCoins = 0;
    Events.Register<UnitMerged>([&](const UnitMerged& event) { seenLevel = event.Level; });
    Events.Register<UnitMerged>([](UnitMerged& event) { event.Level = 7; });
    Events.Register<CoinsEarned>([&](const CoinsEarned& event) { seenCoins = event.Coins; });
    Events.Register<CoinsEarned>([](CoinsEarned& event) { event.Coins = 7; });
    Events.Trigger(UnitMerged());
    Events.Trigger(CoinsEarned());
    EXPECT_EQ(seenLevel, 7);
    EXPECT_EQ(seenCoins, 0);
}

TEST_F(EventAggregatorTest, PropagationStopsAfterThePriorityGroupOrAtOnce)
{
    bool atOnce = false, stops = true;
    Events.Register<UnitMerged>(Note("normal"));
    Events.Register<UnitMerged>(Note("high"), HandlerPriority::High);
    Events.Register<UnitMerged>(
        [&](const UnitMerged& event) {
            if (stops && atOnce)
                Events.StopPropagationImmediately(event);
            else if (stops)
                Events.StopPropagation(event);
        },
        HandlerPriority::High);
    EXPECT_THAT(Trigger(), ElementsAre("high"));
    atOnce = true;
    EXPECT_THAT(Trigger(), IsEmpty());
    stops = false;
    EXPECT_THAT(Trigger(), ElementsAre("high", "normal"));
}

TEST_F(EventAggregatorTest, ErrorsReachTheCallerAndKeepTheHandlerListsValid)
{
    auto a = Note("A");
    bool fails = true;
    Events.Register<UnitMerged>(a);
    Events.Register<UnitMerged>([&] {
        if (!std::exchange(fails, false))
            return;
        Events.Unregister<UnitMerged>(a);
        throw Error("broken handler");
    });
    EXPECT_THROW(Trigger(), Error);
    EXPECT_THAT(Trigger(), IsEmpty());

    Events.DelayExceptionsOnTrigger = true;
    Events.Register<UnitMerged>(Note("normal"));
    Events.Register<UnitMerged>([] { throw Error("high"); }, HandlerPriority::High);
    EXPECT_THROW(Trigger(), Error);
    EXPECT_THAT(Calls, ElementsAre("normal"));
}

TEST_F(EventAggregatorTest, RemovesHandlersOfDestroyedObjects)
{
    struct Listener : Tracked
    {
        void OnMerged() {}
    };
    auto listener = Make<Listener>();
    Events.Register<UnitMerged>({listener.Get(), &Listener::OnMerged});
    listener = nullptr;
    SweepMemory();
    Trigger();
    EXPECT_EQ(Events.GetNumberOfHandlers(), 0);
}

TEST_F(EventComponentTest, AComponentListensWhileItIsEnabled)
{
    struct Hud : Component
    {
        Ref<EventAggregator> Events = Make<EventAggregator>();
        int Merges = 0;
        void OnEnable() override { Listen(Events->Of<UnitMerged>(), &Hud::OnUnitMerged); }
        void OnUnitMerged(const UnitMerged&) { ++Merges; }
    };
    auto& hud = SceneObject::New("Hud").Add<Hud>();
    hud.Events->Trigger<UnitMerged>();
    hud.SetEnabled(false);
    hud.Events->Trigger<UnitMerged>();
    EXPECT_EQ(hud.Merges, 1);
    hud.SetEnabled(true);
    hud.Events->Trigger<UnitMerged>();
    EXPECT_EQ(hud.Merges, 2);

    for (int i = 0; i < 1000; ++i)
    {
        hud.SetEnabled(false);
        hud.SetEnabled(true);
    }
    EXPECT_EQ(hud.Events->GetNumberOfHandlers(), 1);
}

TEST_F(EventComponentTest, RoutinesCanWaitForAnEventAndLeaveNoHandler)
{
    struct Tutorial : Component
    {
        Routine Run()
        {
            co_await WaitForEvent<UnitMerged>();
            IsOver = true;
        }
        bool IsOver = false;
    };
    auto& tutorial = SceneObject::New("Tutorial").Add<Tutorial>();
    EXPECT_THROW(WaitForEvent<UnitMerged>(), NullReference); // no aggregator is registered yet

    auto events = Make<EventAggregator>();
    AGame::RegisterService(events.Get());
    tutorial.Start(tutorial.Run());
    Frame();
    EXPECT_FALSE(tutorial.IsOver);
    events->Trigger(UnitMerged());
    Frame();
    EXPECT_TRUE(tutorial.IsOver);
    EXPECT_EQ(events->GetNumberOfHandlers(), 0);
}
