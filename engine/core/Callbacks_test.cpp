#include <unordered_map>

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/core/Any.h"
#include "engine/core/Listening.h"
#include "engine/core/Promise.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"

using namespace engine;
using testing::ElementsAre;

namespace
{

struct IHears
{
    virtual ~IHears() = default;
    virtual void Hear(int value) = 0;
};

struct Listener : Tracked, IHears
{
    void Hear(int value) override { Heard.push_back(value); }
    void Nod() { Heard.push_back(-1); }
    std::vector<int> Heard;
};

} // namespace

TEST(Delegate, EqualsItsCopiesAndExpiresWithItsTarget)
{
    auto listener = Make<Listener>();
    Action<int> a{listener.Get(), &Listener::Hear};
    Action<int> b{listener.Get(), &Listener::Hear};
    Action<int> other{listener.Get(), &Listener::Nod};
    Action<int> lambda = [](int) {};
    Action<int> copy = lambda;
    Action<int> twin = [](int) {};

    EXPECT_EQ(a, b);
    EXPECT_FALSE(a == other);
    EXPECT_EQ(lambda, copy);
    EXPECT_FALSE(lambda == twin);

    other(7);
    EXPECT_THAT(listener->Heard, ElementsAre(-1));

    listener = nullptr;
    SweepMemory();
    EXPECT_FALSE(a);
    a(3); // does nothing
}

TEST(Signal, CallsOnlyListenersPresentWhenTheDispatchBegan)
{
    Signal<int> signal;
    std::vector<std::string> calls;
    Action<int> late = [&](int) { calls.push_back("late"); };
    Action<int> removed = [&](int) { calls.push_back("removed"); };
    signal.Add([&](int) {
        calls.push_back("first");
        signal.Add(late);
        signal.Remove(removed);
    });
    signal.Add(removed);
    signal.Add(removed); // refused: it is already in the list
    signal.AddOnce([&] { calls.push_back("once"); });

    signal.Dispatch(1);
    EXPECT_THAT(calls, ElementsAre("first", "removed", "once"));
    calls.clear();
    signal.Dispatch(2);
    EXPECT_THAT(calls, ElementsAre("first", "late"));
}

TEST(Signal, AThrowingListenerIsLoggedAndDoesNotStopTheOthers)
{
    Signal<> signal;
    bool called = false;
    signal.Add([] { throw Error("broken view"); });
    signal.Add([&] { called = true; });
    log::TakeLines();

    signal.Dispatch();

    EXPECT_TRUE(called);
    auto lines = log::TakeLines();
    ASSERT_EQ(lines.size(), 1u);
    EXPECT_THAT(lines[0].Text, testing::HasSubstr("broken view"));
}

TEST(Listening, ClearsAllListenersAtOnceAndSkipsDestroyedOnes)
{
    Signal<int> signal;
    Event<int> event;
    Listening listening;
    auto listener = std::make_unique<Listener>();
    signal.Add([&](int value) { value == 3 ? listening.Clear() : void(); });
    listening.Add(signal, listener.get(), &Listener::Hear);
    listening.Add(event, listener.get(), &Listener::Nod);

    signal.Dispatch(1);
    event(2);
    signal.Dispatch(3); // cleared before it is the listener's turn
    event(4);
    EXPECT_THAT(listener->Heard, ElementsAre(1, -1));

    listening.Add(event, listener.get(), &Listener::Nod);
    listener.reset();
    event(5);
}

TEST(Signal, RemovesDestroyedListenersEvenIfNeverDispatched)
{
    Signal<> signal;
    for (int i = 0; i < 1000; ++i)
        signal.Add({std::make_unique<Listener>().get(), &Listener::Nod});
    int held = 0;
    signal.ForEach([&](const auto&) { ++held; });
    EXPECT_LT(held, 10);
}

TEST(Event, AllowsDuplicatesAndRemovesTheLastOne)
{
    Event<> event;
    std::vector<int> calls;
    Action<> one = [&] { calls.push_back(1); };
    Action<> two = [&] { calls.push_back(2); };
    event += one;
    event += two;
    event += one;
    event -= one;
    event();
    EXPECT_THAT(calls, ElementsAre(1, 2));
}

TEST(Ref, ObjectsLiveWhileReferencedAndAreFreedInASweep)
{
    auto first = Make<Listener>();
    Ref<IHears> asInterface = first;
    Weak<Listener> watcher = first;
    first = nullptr;
    SweepMemory();
    ASSERT_TRUE(watcher);
    asInterface->Hear(5);
    EXPECT_THAT(watcher->Heard, ElementsAre(5));

    asInterface = nullptr;
    ASSERT_TRUE(watcher); // still readable until the sweep
    SweepMemory();
    EXPECT_FALSE(watcher);
    EXPECT_THROW(watcher->Nod(), NullReference);
}

TEST(Ref, MapsCanFindAndEraseDestroyedKeys)
{
    std::unordered_map<Ref<Listener>, int> map;
    std::vector<Ref<Listener>> keys;
    for (int i = 0; i < 100; ++i)
        map[keys.emplace_back(Make<Listener>())] = i;
    for (auto& key : keys)
        key->GetControlBlock()->Gone = true; // as if destroyed
    map.rehash(1000);
    EXPECT_EQ(map.count(nullptr), 0u);
    for (const auto& key : keys)
        EXPECT_EQ(map.erase(key), 1u);
}

TEST(Any, MatchesBaseClassesOfObjectsButExactValueTypes)
{
    enum class Fruit
    {
        Apple
    };
    auto listener = Make<Listener>();
    Any object = listener;
    EXPECT_TRUE(object.Is<IHears>());
    EXPECT_TRUE(object.Is<Listener>());
    EXPECT_FALSE(object.Is<int>());
    EXPECT_FALSE(Any(Fruit::Apple).Is<int>());
    EXPECT_EQ(Any("text").Get<std::string>(), "text");
    EXPECT_THROW(Any(3).Get<float>(), InvalidCast);
    EXPECT_TRUE(Any().IsNone());
}

TEST(Promise, ResolvesOnceAndAnswersLateListenersAtOnce)
{
    auto promise = Make<Promise<int>>();
    std::vector<int> results;
    promise->Then([&](int value) { results.push_back(value); });
    promise->Resolve(4);
    promise->Resolve(5);
    promise->Fail("too late");
    promise->Then([&](int value) { results.push_back(value * 10); });
    EXPECT_THAT(results, ElementsAre(4, 40));
}

TEST(RunStatic, ReturnsToItsInitialValueOnReset)
{
    static RunStatic<int> tolerance{90};
    static RunStatic<std::vector<int>> list;
    tolerance = 20;
    list->push_back(1);
    ResetRunStatics();
    EXPECT_EQ(*tolerance, 90);
    EXPECT_TRUE(list->empty());
}
