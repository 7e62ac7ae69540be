#include <string>

#include <gmock/gmock.h>

#include "framework/data/collections/PriorityList.h"
#include "framework/data/collections/SerializableDictionary.h"
#include "framework/data/collections/ToggleableField.h"

namespace velk
{
namespace
{

using testing::ElementsAre;

struct Job : IIntPriorityItem
{
    explicit Job(int priority) : Priority(priority) {}
    int ItemPriority() const override { return Priority; }
    int Priority;
};

TEST(PriorityListTest, EqualItemsKeepTheirInsertionOrder)
{
    Job first(5), urgent(1), second(5), middle(3);
    IntPriorityList<Job*> list;
    list.AddRange(std::vector{&first, &urgent, &second, &middle});

    EXPECT_THAT(list, ElementsAre(&urgent, &middle, &first, &second));
    EXPECT_THROW(list.Insert(0, &first), Error);
    EXPECT_TRUE(list.Remove(&urgent));
    list.RemoveAt(1);
    EXPECT_THAT(list, ElementsAre(&middle, &second));

    PriorityList<std::string> texts;
    for (const char* text : {"b", "c", "a"})
        texts.Add(text);
    EXPECT_THAT(texts, ElementsAre("a", "b", "c"));
}

TEST(PriorityListTest, TemporaryListsStartEmptyAndReuseMemory)
{
    const std::string* memory;
    {
        TempPriorityList<std::string> list(std::vector<std::string>{"b", "a"});
        EXPECT_THAT(list, ElementsAre("a", "b"));
        memory = &list[0];
    }
    TempPriorityList<std::string> list;
    EXPECT_EQ(list.Count(), 0);
    list.Add("c");
    EXPECT_EQ(&list[0], memory);
}

TEST(SerializableDictionaryTest, PairsStayInOrderAndAreFoundAfterRemovals)
{
    SerializableDictionary<std::string, int> prices;
    prices.Add("truck", 1);
    prices.Add("van", 2);
    prices.Set("bus", 3);
    prices.Set("van", 20);
    auto copy = prices;
    EXPECT_TRUE(prices.Remove("truck"));
    EXPECT_FALSE(prices.Remove("truck"));

    EXPECT_THAT(prices.Keys(), ElementsAre("van", "bus"));
    EXPECT_EQ(prices.Get("bus"), 3);
    EXPECT_EQ(copy.Get("truck"), 1);
    EXPECT_THROW(prices.Get("truck"), ArgumentError);
    EXPECT_THROW(prices.Add("bus", 4), ArgumentError);
}

TEST(SerializableDictionaryTest, NullKeysAreNeverAdded)
{
    int key = 0;
    SerializableDictionary<int*, int> counts;
    counts.Add(nullptr, 1);
    counts.Add(&key, 2);
    EXPECT_EQ(counts.Count(), 1);
    EXPECT_EQ(counts.Get(nullptr), 0);
    EXPECT_FALSE(counts.ContainsKey(nullptr));
    EXPECT_THROW(counts.Set(nullptr, 1), ArgumentNull);
}

TEST(ToggleableFieldTest, SwitchedOffValuesCanBeListed)
{
    const std::vector<ToggleableField<int>> fields{{1, true}, {2, false}, {3, false}};
    EXPECT_THAT(ToValueList(fields), ElementsAre(1, 2, 3));
    EXPECT_THAT(ToValueListFiltered(fields, false), ElementsAre(2, 3));
}

} // namespace
} // namespace velk
