#include <limits>

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "framework/data/observables/Observable.h"
#include "framework/data/observables/Observer.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

namespace
{

template <class T>
struct Changes
{
    std::vector<std::pair<T, T>> Seen;
    ValueChanged<T> Listener()
    {
        return [this](T newValue, T oldValue) { Seen.emplace_back(newValue, oldValue); };
    }
    std::vector<std::pair<T, T>> Take() { return std::exchange(Seen, {}); }
};

struct CoinLabel : Observer<int>
{
    void OnValueChanged(int newValue, int) override { Shown.push_back(newValue); }
    std::vector<int> Shown;
};

} // namespace

TEST(Observable, NotifiesOnlyOfRealChanges)
{
    Changes<int> changes;
    OInt coins(7, changes.Listener());
    coins.Value(7);
    EXPECT_THAT(changes.Take(), IsEmpty());
    coins.Value(3);
    coins.ForceNotify();
    EXPECT_THAT(changes.Take(), ElementsAre(Pair(3, 7), Pair(3, 3)));

    Changes<double> doubles;
    ODouble notANumber(std::nan(""), doubles.Listener());
    notANumber.Value(std::nan(""));
    EXPECT_THAT(doubles.Seen, IsEmpty());
}

TEST(Observable, IntegerArithmeticNeverFails)
{
    constexpr int Min = std::numeric_limits<int>::min(), Max = std::numeric_limits<int>::max();
    struct Case
    {
        int Start;
        std::function<void(OInt&)> Change;
        int Expected;
    };
    for (const Case& c : std::vector<Case>{
             {7, [](OInt& o) { o /= 2; }, 3},
             {7, [](OInt& o) { o /= -1; }, -7},
             {7, [](OInt& o) { o /= 0; }, 0},
             {Min, [](OInt& o) { o /= -1; }, Min},
             {Max, [](OInt& o) { ++o; }, Min},
             {Min, [](OInt& o) { o -= 1; }, Max},
             {Max, [](OInt& o) { o *= 2; }, -2},
         })
    {
        OInt number(c.Start);
        c.Change(number);
        EXPECT_EQ(number.Value(), c.Expected) << "from " << c.Start;
    }
}

TEST(Observable, AMappedValueNotifiesOfEveryWriteAndOutlivesItsObservable)
{
    bool music = true;
    Changes<bool> changes;
    OPBool setting([&] { return music; }, [&](bool on) { music = on; });
    setting.OnChange.Add(changes.Listener());
    setting.Value(true);
    EXPECT_THAT(changes.Take(), ElementsAre(Pair(true, true)));

    setting.Dispose();
    EXPECT_TRUE(music);
    bool value = true;
    EXPECT_FALSE(setting.TryGetValue(value));
    EXPECT_FALSE(setting.TrySetValue(false));
    EXPECT_THROW(setting.Value(), NullReference);
    EXPECT_THROW(setting.Value(false), NullReference);
}

TEST(Observer, FollowsOneObservableAtATime)
{
    auto label = Make<CoinLabel>();
    auto a = Make<OInt>(1), b = Make<OInt>(2);
    label->Observe(a);
    label->Observe(b);
    label->Observe(b);
    a->Value(10);
    b->Value(20);
    EXPECT_THAT(label->Shown, ElementsAre(20));
    EXPECT_TRUE(label->TrySetObservedValue(21));
    EXPECT_THAT(label->Shown, ElementsAre(20, 21));

    int value = 5;
    b->Dispose();
    EXPECT_FALSE(label->TryGetObservedValue(value));
    EXPECT_EQ(value, 0);

    label->Observe(a);
    a = nullptr;
    SweepMemory();
    EXPECT_FALSE(label->TrySetObservedValue(1));
    label->StopObserving();
}
