#include <limits>

#include <gtest/gtest.h>

#include "framework/data/requirements/Requirement.h"

using namespace velk;
using Rule = ComparisonActivationRule;

namespace
{

template <class Base, class T>
struct Counting : Base
{
    using Base::Base;
    T SourceValue() const override { return Source; }
    T Source{};
};

struct FloatRequirement : Counting<AFloatRequirement, float>
{
    using Counting::Counting;
    std::string GetActivationDisplayValue() const override { return ""; }
    std::string GetCurrentDisplayValue() const override { return ""; }
};

template <class R, class T>
bool Unlocks(Rule rule, T activation, T source)
{
    R requirement(rule, activation, T(0));
    requirement.Source = source;
    return requirement.CheckUnlocked();
}

} // namespace

TEST(Requirement, CountsFromItsStartAndStaysUnlocked)
{
    Counting<AIntRequirement, int> merges(Rule::GreaterOrEqualsTo, 5, 10);
    merges.Source = 12;
    EXPECT_FALSE(merges.CheckUnlocked());
    EXPECT_FLOAT_EQ(merges.GetUnlockedRatio(), 0.4f);
    EXPECT_EQ(merges.GetCurrentDisplayValue() + "/" + merges.GetActivationDisplayValue(), "2/5");
    merges.Source = 16;
    EXPECT_EQ(merges.GetCurrentDisplayValue(), "5");
    EXPECT_TRUE(merges.CheckUnlocked());
    merges.Source = 0;
    EXPECT_TRUE(merges.CheckUnlocked());
    EXPECT_EQ(merges.GetUnlockedRatio(), 1);
}

TEST(Requirement, ComparesWithTheToleranceOfItsNumberType)
{
    using Coins = Counting<ADoubleRequirement, double>;
    EXPECT_TRUE(Unlocks<Coins>(Rule::EqualsTo, 100., 99.9995));
    EXPECT_FALSE(Unlocks<Coins>(Rule::EqualsTo, 100., 99.998));
    EXPECT_FALSE(Unlocks<FloatRequirement>(Rule::EqualsTo, 100.f, 99.9995f));
    EXPECT_TRUE(Unlocks<FloatRequirement>(Rule::LessThan, 100.f, 99.9995f));
    EXPECT_FALSE(Unlocks<Coins>(Rule::GreaterThan, 100., 100.));
    EXPECT_TRUE(Unlocks<Coins>(Rule::LessOrEqualsTo, 100., 100.));
    EXPECT_THROW(Unlocks<Coins>(Rule(7), 100., 100.), ArgumentOutOfRange);

    Counting<AIntRequirement, int> extreme(Rule::GreaterOrEqualsTo, 0, std::numeric_limits<int>::min());
    extreme.Source = std::numeric_limits<int>::max();
    EXPECT_EQ(extreme.CurrentValue(), std::numeric_limits<int>::max());
    EXPECT_EQ(extreme.GetUnlockedRatio(), 1);
}

TEST(Requirement, BooleansCanBeRequiredToBeFalse)
{
    Counting<ABoolRequirement, bool> requirement(BoolActivationRule::IsFalse);
    EXPECT_EQ(requirement.GetUnlockedRatio(), 0);
    EXPECT_TRUE(requirement.CheckUnlocked());
    EXPECT_EQ(requirement.GetActivationDisplayValue(), "1");
    requirement.Source = true;
    EXPECT_TRUE(requirement.CheckUnlocked());
}
