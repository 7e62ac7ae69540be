#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/data/regeneration/RegeneratingCurrenciesHelper.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "framework/data/timers/LocalTimerManager.h"
#include "framework/data/timers/TimerManager.h"

using namespace velk;
using namespace std::chrono_literals;

namespace
{

struct RegeneratingCurrencyTest : TestWorld
{
    static constexpr double Hour = 3600;
    static constexpr double NoRecharge = -99; // hours left if no refill is pending

    RegeneratingCurrencyTest()
    {
        SceneObject::New("holder").Add<TimerManager>().tm =
            &SceneObject::New("timers").Add<LocalTimerManager>();
        Open();
    }

    void Open()
    {
        Helper = &SceneObject::New("currencies").Add<RegeneratingCurrenciesHelper>();
        Spins = Make<RegeneratingCurrency>("spins", 3, 3, 24);
        EXPECT_EQ(Spins->CurrentValue(), 0);
        Run(100ms);
    }

    void Reopen(double seconds)
    {
        Helper->DestroyTemporarily();
        Frame();
        Clock().Advance(seconds);
        Open();
    }

    double HoursLeft() const
    {
        return Spins->GetTimeToNextRecharge().value_or(TimeSpan::FromHours(NoRecharge)).TotalSeconds() / Hour;
    }

    Ref<RegeneratingCurrenciesHelper> Helper;
    Ref<RegeneratingCurrency> Spins;
};

} // namespace

TEST_F(RegeneratingCurrencyTest, RefillsInStepsEvenWhileTheGameIsClosed)
{
    EXPECT_EQ(Spins->CurrentValue(), 3);
    EXPECT_EQ(HoursLeft(), NoRecharge);
    Spins->SetCurrentValue(0);
    EXPECT_EQ(HoursLeft(), 1);
    Frame();

    Reopen(2.5 * Hour);
    EXPECT_EQ(Spins->CurrentValue(), 2);
    EXPECT_NEAR(HoursLeft(), 0.5, 0.01);
    int regenerated = 0;
    Spins->SignalOnRegenerated.Add([&] { ++regenerated; });
    Clock().Advance(1000 * 365 * 24 * Hour);
    Run(300ms);
    EXPECT_EQ(Spins->CurrentValue(), 3);
    EXPECT_EQ(regenerated, 1);
    EXPECT_EQ(HoursLeft(), NoRecharge);
}

TEST_F(RegeneratingCurrencyTest, CorrectingAFastClockCostsAtMostOneStep)
{
    Clock().Utc += DateTime::Of(2026, 3, 1).Ticks() - DateTime::Of(2026, 1, 1).Ticks();
    Spins->SetCurrentValue(0);
    Frame();
    Clock().Utc = DateTime::Of(2026, 1, 2).Ticks();
    Reopen(0);
    EXPECT_NEAR(HoursLeft(), 1, 0.01);
    Reopen(1.5 * Hour);
    EXPECT_EQ(Spins->CurrentValue(), 1) << "the new date was saved";

    // The clock is corrected while the game runs.
    Clock().Utc += 60 * TimeSpan::TicksPerDay;
    Run(300ms);
    Spins->SetCurrentValue(0);
    Clock().Utc -= 60 * TimeSpan::TicksPerDay;
    Run(300ms);
    EXPECT_NEAR(HoursLeft(), 1, 0.01);
}

TEST_F(RegeneratingCurrencyTest, RemoteValuesOverrideItAndInvalidRatesStopRefills)
{
    struct Case
    {
        int64_t Deposit, Max;
        double PerDay;
        int64_t Value;
        bool Refills;
    };
    constexpr int64_t Huge = std::numeric_limits<int64_t>::max();
    for (const Case& c : std::vector<Case>{{5, 5, 24, 5, false},
                                           {1, 3, 24, 1, true},
                                           {3, 8, 24, 3, true}, // a full counter continues when there is room
                                           {0, 8, 0, 0, false},
                                           {0, 8, -3, 0, false},
                                           {0, Huge, 1e300, 0, false},
                                           {0, 8, 1e-300, 0, false},
                                           {-Huge, Huge, 24, 0, true}})
    {
        auto counter = Make<RegeneratingCurrency>("counter", 3, 3, 24);
        counter->Override(c.Deposit, c.Max, c.PerDay);
        Run(300ms);
        EXPECT_EQ(counter->CurrentValue(), c.Value) << c.Deposit << " " << c.PerDay;
        EXPECT_EQ(counter->GetTimeToNextRecharge().has_value(), c.Refills) << c.Deposit << " " << c.PerDay;
        counter->Override(3, 3, 24);
        counter->SetCurrentValue(3);
    }
}

TEST_F(RegeneratingCurrencyTest, NumbersThatTheServerDoesNotSendStayAsTheyAre)
{
    Spins->Override(RemoteConfigValue(R"({"RegenMax": 5})"));
    Run(300ms);
    EXPECT_EQ(Spins->CurrentValue(), 3);
    EXPECT_NEAR(HoursLeft(), 1, 0.01);
}

TEST_F(RegeneratingCurrencyTest, ShortSessionsReachAMaximumThatTheServerRaised)
{
    for (int start = 0; start < 3; ++start)
    {
        Spins->Override(3, 5, 24);
        Run(300ms);
        EXPECT_EQ(Spins->CurrentValue(), start < 2 ? 3 : 4) << "start " << start;
        Reopen(0.6 * Hour);
    }
}

TEST_F(RegeneratingCurrencyTest, NoRefillIsAnnouncedOnceTheServerHasLoweredTheMaximum)
{
    Spins->SetCurrentValue(2);
    Spins->Override(3, 2, 24);
    EXPECT_EQ(HoursLeft(), NoRecharge);
    Clock().Advance(5 * Hour);
    Spins->SetCurrentValue(1);
    EXPECT_EQ(HoursLeft(), 1) << "the old one is no longer due";
}

TEST_F(RegeneratingCurrencyTest, ANewStartDoesNotShortenTheServersInterval)
{
    Spins->Override(3, 3, 4);
    Spins->SetCurrentValue(2);
    Spins = Make<RegeneratingCurrency>("spins", 3, 3, 24); // as the next start does
    Spins->Override(3, 3, 4);
    Run(300ms);
    EXPECT_NEAR(HoursLeft(), 6, 0.01);
}

TEST_F(RegeneratingCurrencyTest, AnotherIdHasItsOwnValue)
{
    int changes = 0;
    Spins->SetCurrentValue(1);
    Spins->SignalOnValueChanged.Add([&] { ++changes; });
    Spins->Reinitialize("spins of trucks");
    EXPECT_EQ(Spins->CurrentValue(), 3);
    Spins->Reinitialize("spins of boats");
    EXPECT_EQ(changes, 1);
    Spins->Reinitialize("spins");
    EXPECT_EQ(Spins->CurrentValue(), 1);
}
