#include <cmath>

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "framework/data/variables/Variable.h"

using namespace velk;
using testing::ElementsAre;

TEST(Variable, StartsAtItsInitialValueAndNotifiesOnlyOfChanges)
{
    IntVariable lives;
    lives.InitialValue = 3;
    lives.OnLoad();
    std::vector<std::string> calls;
    lives.OnValueChangedEvent.Add(
        [&](VariableOf<int>&, int old) { calls.push_back("was " + std::to_string(old)); });
    lives.OnChanged.Add([&](AVariable& variable) { calls.push_back("is " + variable.ToString()); });
    lives.Value(3);
    lives.SetValue(4);
    lives.ForceUpdate();
    EXPECT_THAT(calls, ElementsAre("was 3", "is 4", "was 4", "is 4"));
    EXPECT_THROW(lives.SetValue("four"), InvalidCast);

    FloatVariable ratio;
    ratio.Value(std::nanf(""));
    bool isNotified = false;
    ratio.OnChanged.Add([&] { isNotified = true; });
    ratio.Value(std::nanf(""));
    EXPECT_FALSE(isNotified);
}

TEST(Variable, AnAutoUpdateIsRegisteredOnceAndCalledAtOnce)
{
    IntVariable variable;
    int calls = 0;
    IntVariable::OnValueChangedDelegate count = [&] { ++calls; };
    variable.RegisterAutoUpdate(count);
    variable.RegisterAutoUpdate(count);
    EXPECT_EQ(calls, 2);
    variable.Value(1);
    EXPECT_EQ(calls, 3);
}

TEST(Variable, EachTypeConvertsToText)
{
    auto textOf = [](auto variable, auto value, const std::string& format = {}) {
        variable.Value(value);
        return variable.ToString(format);
    };
    EXPECT_EQ(textOf(BoolVariable(), true), "True");
    EXPECT_EQ(textOf(FloatVariable(), 2.5f), "2.50");
    EXPECT_EQ(textOf(DoubleVariable(), 2.5, "0.0"), "2.5");
    EXPECT_EQ(textOf(IntVariable(), 7, "000"), "007");
    EXPECT_EQ(textOf(FloatRangeVariable(), FloatRange{1, 2}, "0"), "[L: 1 ] [U: 2 ]");
    EXPECT_EQ(textOf(StringVariable(), std::string("hello")), "hello");
}

TEST(FloatRange, RatiosStayBetweenZeroAndOne)
{
    FloatRange range{0, 10};
    EXPECT_EQ(range.GetRangeRatio(5), 0.5f);
    EXPECT_EQ(range.GetRangeRatio(20), 1);
    EXPECT_EQ(range.GetRangeRatio(-1), 0);
    EXPECT_EQ(range.LinearEvaluateFor(2), 10);
}
