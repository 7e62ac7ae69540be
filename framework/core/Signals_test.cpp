#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "framework/core/CallbackPromise.h"
#include "framework/core/ConsumableSignal.h"
#include "framework/core/SafeSignal.h"

using namespace velk;
using testing::ElementsAre;

namespace
{

struct Calls
{
    std::vector<std::string> Names;
    Action<> Note(std::string name)
    {
        return [this, name] { Names.push_back(name); };
    }
};

} // namespace

TEST(SafeSignal, AThrowingListenerIsReportedAndDoesNotStopOthers)
{
    Calls calls;
    std::vector<std::string> errors;
    BaseSafeSignal::OnExceptionEvent->Add(
        [&](const std::exception& error) { errors.push_back(error.what()); });

    SafeSignal<> signal;
    signal.AddListener(calls.Note("A"));
    signal.AddListener([] { throw Error("B failed"); });
    signal.AddListener(calls.Note("C"));
    signal.Dispatch();
    EXPECT_THAT(calls.Names, ElementsAre("A", "C"));
    EXPECT_THAT(errors, ElementsAre("B failed"));

    SafeSignal<int> withArgument;
    withArgument.AddListener([](int) { throw Error("not reported"); });
    withArgument.AddListener(calls.Note("D"));
    withArgument.Dispatch(1);
    EXPECT_EQ(calls.Names.back(), "D");
    EXPECT_EQ(errors.size(), 1u);
    ResetRunStatics();
}

TEST(SafeSignal, OneCallbackCanBePermanentAndOneTimeAtOnce)
{
    Calls calls;
    SafeSignal<> signal;
    Action<> both = calls.Note("both"), once = calls.Note("once");
    signal.AddListener(both);
    signal.AddListener(both);
    signal.AddOnce(both);
    signal.AddOnce(once);
    signal.RemoveListener(once); // removes only permanent listeners
    signal.Dispatch();
    EXPECT_THAT(calls.Names, ElementsAre("both", "both", "once"));
    signal.Dispatch();
    EXPECT_THAT(calls.Names, ElementsAre("both", "both", "once", "both"));
}

TEST(ConsumableSignal, CallsListenersByPriorityUntilOneConsumesIt)
{
    std::vector<int> asked;
    auto listener = [&](int id, bool consumes) {
        return Func<bool>([&asked, id, consumes] {
            asked.push_back(id);
            return consumes;
        });
    };
    ConsumableSignal signal;
    Func<bool> consuming = listener(50, true);
    signal.AddListener(listener(100, false), 100);
    signal.AddListener(listener(101, false), 100);
    signal.AddListener(consuming, 50);
    signal.AddListener(consuming, 500); // keeps its first priority

    EXPECT_TRUE(signal.Dispatch());
    EXPECT_THAT(asked, ElementsAre(50));

    asked.clear();
    signal.RemoveListener(consuming);
    EXPECT_FALSE(signal.Dispatch());
    EXPECT_THAT(asked, ElementsAre(100, 101));
}

TEST(CallbackPromise, RunsCallbacksByPriorityAndLateOnesAtOnce)
{
    Calls calls;
    CallbackPromise promise;
    Action<> twice = calls.Note("twice");
    promise.OnFulfilled(twice, CallbackPriority::LowPriority);
    promise.OnFulfilled(twice, CallbackPriority::LowPriority);
    promise.OnFulfilled(calls.Note("first"), CallbackPriority::MaxPriority);
    promise.OnFulfilled(twice);
    promise.OnFulfilled([&] { promise.OnFulfilled(calls.Note("added meanwhile"), -2000); });
    promise.DispatchCallbacks();
    EXPECT_THAT(calls.Names, ElementsAre("first", "twice", "twice", "added meanwhile"));

    promise.OnFulfilled(calls.Note("late"));
    EXPECT_EQ(calls.Names.back(), "late");

    promise.Clear();
    promise.OnFulfilled(calls.Note("waits"));
    EXPECT_EQ(calls.Names.back(), "late");
}

TEST(CallbackPromise, RestartsFromTheFirstCallbackAfterAnError)
{
    Calls calls;
    bool fails = true;
    CallbackPromise promise;
    promise.OnFulfilled(calls.Note("A"), -1);
    promise.OnFulfilled([&] {
        if (fails)
            throw Error("broken");
    });
    promise.OnFulfilled(calls.Note("B"), 1);
    EXPECT_THROW(promise.DispatchCallbacks(), Error);
    EXPECT_EQ(promise.State(), CallbackPromiseState::Pending);
    fails = false;
    promise.DispatchCallbacks();
    EXPECT_THAT(calls.Names, ElementsAre("A", "A", "B"));
}
