#include <random>

#include <gmock/gmock.h>

#include "engine/base/DateTime.h"
#include "engine/base/JsonWriter.h"
#include "engine/core/Clocks.h"
#include "engine/core/JsonSerializer.h"

namespace engine
{
namespace
{

using ::testing::ElementsAre;
using ::testing::HasSubstr;

class SlotItem : public Tracked
{
public:
    static void Describe(TypeBuilder<SlotItem>& type) { type.Field("level", &SlotItem::Level); }
    int Level = 0;
};

class BoxInSlot : public SlotItem
{
public:
    static void Describe(TypeBuilder<BoxInSlot>& type)
    {
        type.Base<SlotItem>().JsonName("Box").Field("taps", &BoxInSlot::Taps);
    }
    int Taps = 3;
};

struct Purse
{
    static void Describe(TypeBuilder<Purse>& type)
    {
        type.Field("coins", &Purse::Coins).Field("gems", &Purse::Gems);
    }
    double Coins = 10;
    int Gems = 5;
};

struct Store
{
    static void Describe(TypeBuilder<Store>& type)
    {
        type.Field("name", &Store::Name)
            .Field("items", &Store::Items)
            .Field("purse", &Store::Money)
            .Field("best", &Store::Best)
            .Field("seen", &Store::Seen, Field::LeaveOutDefault)
            .Field("rates", &Store::Rates)
            .Field("grid", &Store::Grid)
            .Field("last", &Store::Last);
    }
    std::string Name = "new";
    std::vector<Ref<SlotItem>> Items;
    Purse Money;
    Ref<SlotItem> Best;
    int Seen = 0;
    OrderedMap<std::string, float> Rates;
    std::array<int, 2> Grid{4, 5};
    int Last = 1;
};

class Saving : public ::testing::Test
{
protected:
    Saving() { TypeRegistry::Instance().Module("test").Add<SlotItem, BoxInSlot>(); }

    JsonSerializer _serializer;
    Store _store;
};

TEST_F(Saving, ReadsBackWhatItWrites)
{
    _store.Items = {Make<SlotItem>(), Make<BoxInSlot>()};
    _store.Rates["b"] = 1;
    _store.Rates["a"] = 0.1f;
    const std::string text = _serializer.Write(_store);
    EXPECT_EQ(
        text,
        R"({"name":"new","items":[{"level":0},{"$type":"Box","level":0,"taps":3}],)"
        R"("purse":{"coins":10.0,"gems":5},"best":null,"rates":{"b":1.0,"a":0.1},"grid":[4,5],"last":1})");

    Store copy;
    EXPECT_TRUE(_serializer.Fill(copy, text).IsComplete());
    EXPECT_EQ(_serializer.Write(copy), text);
}

TEST_F(Saving, ConvertsLocalTimesToTheCurrentTimeZone)
{
    struct Visit
    {
        static void Describe(TypeBuilder<Visit>& type) { type.Field("at", &Visit::At); }
        DateTime At;
    };
    auto clock = std::make_unique<ManualClock>();
    ManualClock& zone = *clock;
    Clocks::Use(std::move(clock));
    zone.LocalOffset = 2 * TimeSpan::TicksPerHour;
    const std::string text =
        _serializer.Write(Visit{DateTime::Of(2026, 1, 1, 12, 0, 0, DateTimeKind::Local)});
    zone.LocalOffset = -5 * TimeSpan::TicksPerHour;
    Visit visit;
    _serializer.Fill(visit, text);
    EXPECT_EQ(visit.At, DateTime::Of(2026, 1, 1, 5));
    _serializer.Fill(visit, R"({"at":"2026-01-01T10:00:00Z"})");
    EXPECT_EQ(visit.At, DateTime::Of(2026, 1, 1, 10));
    Clocks::Use(std::make_unique<ManualClock>());
}

TEST_F(Saving, MergesIntoExistingData)
{
    _store.Items = {Make<SlotItem>()};
    _store.Rates["a"] = 1;
    _store.Seen = 9;
    Ref<BoxInSlot> best = Make<BoxInSlot>();
    _store.Best = best;
    const auto result = _serializer.Fill(
        _store, R"({"items": [{"$type": "Box, any", "taps": 1}], "purse": {"gems": 6}, "rates": {"b": 2},
                    "best": {"level": 8}, "grid": [7], "removed": {"x": 1}})");

    EXPECT_EQ(result.Error, "");
    EXPECT_EQ(_store.Items.size(), 2u);
    EXPECT_EQ(_store.Money.Coins, 10);
    EXPECT_EQ(_store.Money.Gems, 6);
    EXPECT_EQ(_store.Rates.size(), 2u);
    EXPECT_EQ(best->Level, 8);
    EXPECT_THAT(_store.Grid, ElementsAre(7, 0));
    EXPECT_EQ(_store.Seen, 0); // left out means 0
}

TEST_F(Saving, KeepsWhatWasReadBeforeAnError)
{
    struct
    {
        const char* Text;
        size_t Items;
        int Gems;
    } const cases[] = {
        {R"({"items":[{"level":1},{"level":2)", 1, 5},                   // cut off in a record
        {R"({"items":[{"level":1}],"purse":{"coins":3,"gems":7)", 1, 5}, // ... in a number
        {R"({"items":[{"level":1}],"purse":{"gems":7,"coi)", 1, 7},      // ... in a name
        {R"({"items":[{"level":1},{"level":"high"},{"level":3}],"purse":{"gems":7}})", 1, 5}, // a wrong type
        {R"({"purse":{"gems":7},"best":{"$type":"Ship"},"items":[{"level":1}]})", 1, 7},      // no such class
        {R"({"items":[{"$type":"Ship","level":1},{"level":2}],"purse":{"gems":7}})", 1, 7},   // item dropped
        {R"({"items":[{"level":1}], nonsense)", 1, 5},
        {"", 0, 5},
        {"[1, 2]", 0, 5},
    };
    for (const auto& one : cases)
    {
        Store store;
        _serializer.Fill(store, one.Text);
        EXPECT_EQ(store.Items.size(), one.Items) << one.Text;
        EXPECT_EQ(store.Money.Gems, one.Gems) << one.Text;
        EXPECT_EQ(store.Last, 1);
    }
}

TEST_F(Saving, DamagedTextLeavesAUsableStore)
{
    _store.Items = {Make<SlotItem>(), Make<BoxInSlot>()};
    _store.Best = Make<BoxInSlot>();
    _store.Rates["a"] = 2;
    const std::string whole = _serializer.Write(_store);
    auto load = [&](const std::string& text) {
        Store store;
        const JsonReadResult result = _serializer.Fill(store, text);
        for (const Ref<SlotItem>& item : store.Items)
            EXPECT_TRUE(item) << text;
        Json::Parse(_serializer.Write(store)); // throws if it can't be saved again
        return result.IsComplete();
    };
    for (size_t cut = 0; cut < whole.size(); ++cut)
        EXPECT_FALSE(load(whole.substr(0, cut)));
    std::mt19937 generator(7);
    for (int i = 0; i < 3000; ++i)
    {
        std::string damaged = whole;
        damaged[generator() % whole.size()] = char(generator());
        load(damaged);
    }
}

TEST_F(Saving, OptionsRejectUnknownMembersAndTypes)
{
    _serializer.StopAtUnknownMember = true;
    const auto stopped = _serializer.Fill(_store, R"({"name": "old", "removed": 1, "last": 2})");
    EXPECT_TRUE(stopped.AtUnknownMember);
    EXPECT_THAT(stopped.Error, HasSubstr("Could not find member 'removed'"));
    EXPECT_EQ(_store.Name, "old");
    EXPECT_EQ(_store.Last, 1);

    _serializer.DropUnknownTypes = false;
    EXPECT_FALSE(_serializer.Fill(_store, R"({"items": [{"$type": "Ship"}]})").IsComplete());
}

TEST_F(Saving, UsesTheFirstMatchingConverter)
{
    class ByLevel : public JsonConverter
    {
    public:
        bool CanConvert(const Type& declared) const override { return declared.Is(Type::Of<SlotItem>()); }
        void Write(Tracked* value, const Type&, JsonWriter& writer) override
        {
            writer.Value(value ? dynamic_cast<SlotItem&>(*value).Level : -1);
        }
        Ref<Tracked> Read(const Json& json, const Type&, Tracked*) override
        {
            Ref<SlotItem> item = Make<SlotItem>();
            item->Level = json.As<int>();
            return item.Get();
        }
    };
    class Never : public ByLevel
    {
        bool CanConvert(const Type&) const override { return false; }
    };
    EXPECT_TRUE(_serializer.AddConverter(Make<ByLevel>()));
    EXPECT_FALSE(_serializer.AddConverter(Make<ByLevel>()));
    EXPECT_TRUE(_serializer.AddConverter(Make<Never>(), true));

    std::vector<Ref<SlotItem>> items{Make<SlotItem>(), nullptr};
    EXPECT_EQ(_serializer.Write(items), "[0,-1]");
    EXPECT_FALSE(_serializer.Fill(items, R"([4, "x"])").IsComplete());
    EXPECT_EQ(items.size(), 3u);
    EXPECT_EQ(items.back()->Level, 4);
}

TEST_F(Saving, ThePlainFormReplacesLists)
{
    std::vector<Purse> purses{{1, 2}};
    const std::string text = JsonSerializer::WritePlain(purses);
    EXPECT_TRUE(JsonSerializer::FillPlain(purses, text).IsComplete());
    EXPECT_EQ(purses.size(), 1u);
}

} // namespace
} // namespace engine
