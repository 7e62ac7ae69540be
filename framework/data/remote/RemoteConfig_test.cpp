#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/services/LocalAnswers.h"
#include "framework/core/AGame.h"
#include "framework/core/CoreTypes.h"
#include "framework/data/DataTypes.h"
#include "framework/data/remote/FirebaseInitializer.h"
#include "framework/data/remote/RemoteConfigGlobalData.h"
#include "framework/data/remote/RemoteConfigValueUpdater.h"

using namespace velk;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace
{

struct Prices
{
    static void Describe(TypeBuilder<Prices>& type) { type.Field("coins", &Prices::Coins); }
    int Coins = 7;
};

struct RemoteConfigTest : TestWorld
{
    RemoteConfigTest() : TestWorld(true)
    {
        RegisterCoreTypes(TypeRegistry::Instance());
        RegisterDataTypes(TypeRegistry::Instance());
        AddContent("remote/game.json", R"({
            "interval": 20, "empty": "  ", "word": "hello", "broken": "{\"coins\": [",
            "shop": { "open": true, "prices": [{ "coins": 5 }, { "coins": "many" }], "at": [1.5, 2] } })");
        AddContent(
            "data/RemoteConfigGlobalData/Remote.json",
            R"({ "defaultValues": [{ "key": "interval", "value": "30" }, { "key": "own", "value": "1" }] })");
        AddContent("data/GlobalData/Data.json", R"({ "RegisteredAssets": ["Remote"] })");
    }

    void FetchToTheEnd()
    {
        RemoteConfigFetcher::Fetch();
        for (int i = 0; i < 20 && RemoteConfigFetcher::CurrentState() <= FetchState::Fetching; ++i)
            Frame();
    }
    static std::string Text(const std::string& id)
    {
        return RemoteConfigFetcher::GetValueImmediately(id).StringValue();
    }
};

} // namespace

TEST_F(RemoteConfigTest, RequestsAreAnsweredWhenTheFetchEnds)
{
    std::vector<std::string> answers;
    auto ask = [&](const std::string& id) {
        return RemoteConfigFetcher::GetValue(id, [&, id](const RemoteConfigValue& value) {
            answers.push_back(id + "=" + value.StringValue());
        });
    };
    RemoteConfigField<int> early("interval", [] { return 3; });
    EXPECT_EQ(early.Value(), 3);
    EXPECT_FALSE(ask("interval"));
    RemoteConfigFetcher::DoWhenFetchFinished([] { throw Error("one bad listener"); });
    EXPECT_FALSE(ask("own"));
    EXPECT_THAT(answers, IsEmpty());

    FetchToTheEnd();
    EXPECT_EQ(RemoteConfigFetcher::CurrentState(), FetchState::Successful);
    EXPECT_THAT(answers, ElementsAre("interval=20", "own=")); // defaults never fill gaps
    EXPECT_TRUE(ask("empty"));
    EXPECT_EQ(answers.back(), "empty=");
    EXPECT_EQ(early.Value(), 3); // kept for the run
    EXPECT_EQ(RemoteConfigField<int>("interval").Value(), 20);
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("one bad listener")));
}

TEST_F(RemoteConfigTest, UsesDefaultsIfTheFetchFails)
{
    LocalSettings::Set("remote", "failNext", 1);
    LocalSettings::Set("remote", "delay", 2);
    RemoteConfigFetcher::Fetch();
    Run(std::chrono::seconds(1));
    EXPECT_EQ(RemoteConfigFetcher::CurrentState(), FetchState::Fetching);
    EXPECT_EQ(Text("interval"), "");
    Run(std::chrono::milliseconds(1100));
    EXPECT_EQ(RemoteConfigFetcher::CurrentState(), FetchState::Failed);
    EXPECT_EQ(Text("interval"), "30");
    EXPECT_EQ(Text("word"), "hello") << "it is built into the game";
}

TEST_F(RemoteConfigTest, AnswersAfterTheTimeoutAreIgnored)
{
    LocalSettings::Set("backend", "delay", 12);
    RemoteConfigFetcher::Fetch();
    Run(std::chrono::seconds(11));
    EXPECT_EQ(RemoteConfigFetcher::CurrentState(), FetchState::Failed);
    Run(std::chrono::seconds(5));
    EXPECT_EQ(RemoteConfigFetcher::CurrentState(), FetchState::Failed);
    EXPECT_EQ(Text("interval"), "30");
}

TEST_F(RemoteConfigTest, TheBackendIsInitializedOnceForAllCallers)
{
    LocalSettings::Set("backend", "failNext", 1);
    std::vector<std::string> answers;
    auto ask = [&](const char* name) {
        FirebaseInitializer::DoWhenInitialized(
            [&, name](bool ok) { answers.push_back(name + std::to_string(ok)); });
    };
    ask("a");
    ask("b");
    EXPECT_THAT(answers, IsEmpty());
    Frame();
    Frame();
    EXPECT_THAT(answers, ElementsAre("a0", "b0"));
    ask("c"); // the device isn't checked again
    EXPECT_THAT(answers, ElementsAre("a0", "b0", "c0"));
    FetchToTheEnd();
    EXPECT_EQ(RemoteConfigFetcher::CurrentState(), FetchState::Failed);
}

TEST_F(RemoteConfigTest, ReadsBooleansAndNumbersInCommonFormats)
{
    auto value = [](const char* text) { return RemoteConfigValue(text, "key"); };
    for (const char* text : {"1", "TRUE", "t", "Yes", "y", "on"})
        EXPECT_TRUE(value(text).BooleanValue()) << text;
    for (const char* text : {"0", "False", "f", "no", "N", "off", ""})
        EXPECT_FALSE(value(text).BooleanValue()) << text;
    try
    {
        value("enabled").BooleanValue();
        FAIL();
    }
    catch (const FormatError& error)
    {
        EXPECT_STREQ(error.what(), "ConfigValue 'enabled' is not a boolean value");
    }
    EXPECT_EQ(value("1,000").IntValue(), 1000);
    EXPECT_EQ(value(" (5) ").IntValue(), -5);
    EXPECT_EQ(value("5.0").IntValue(), 5);
    EXPECT_EQ(value("2.5").FloatValue(), 2.5f);
    for (const char* text : {"5.5", "", "3000000000", "five"})
        EXPECT_THROW(value(text).IntValue(), FormatError) << text;
}

TEST_F(RemoteConfigTest, PartsOfAValueAreFoundByTheirPath)
{
    FetchToTheEnd();
    RemoteConfigValue shop = RemoteConfigFetcher::GetValueImmediately("shop"), part;
    ASSERT_TRUE(shop.TryGetChildValue("prices[0].coins", part));
    EXPECT_EQ(part.IntValue(), 5);
    ASSERT_TRUE(shop.TryGetChildValue("open", part));
    EXPECT_TRUE(part.BooleanValue());
    EXPECT_TRUE(part.TypedValue<bool>());
    ASSERT_TRUE(shop.TryGetChildValue("at", part));
    EXPECT_EQ(part.Vector2Value(), glm::vec2(1.5f, 2));
    ASSERT_TRUE(shop.TryGetChildValue(" ", part));
    EXPECT_EQ(part.StringValue(), shop.StringValue());
    for (const char* path : {"closed", "open.wide", "prices[9]", "prices[", "..", "$"})
        EXPECT_FALSE(shop.TryGetChildValue(path, part)) << path;
    EXPECT_FALSE(RemoteConfigValue("3").TryGetChildValue("a", part));

    EXPECT_EQ(RemoteConfigFetcher::GetValueImmediately("word").TypedValue<std::string>(), "hello");
    Prices prices;
    ASSERT_TRUE(shop.TryGetChildValue("prices[1]", part));
    EXPECT_FALSE(part.TryGetTypedValue(prices));
    EXPECT_EQ(prices.Coins, 7);
    EXPECT_FALSE(RemoteConfigFetcher::GetValueImmediately("broken").TryGetTypedValue(prices));
    EXPECT_THAT(TakeWarnings(), ElementsAre(HasSubstr("\"shop.prices[1]\""), HasSubstr("\"broken\"")));
}

TEST_F(RemoteConfigTest, UpdatersReceiveTheirPartOfAValueOrAFailure)
{
    struct Case
    {
        const char* Updater;
        int Coins;
        RemoteUpdateResolveResult Result;
    };
    FetchToTheEnd();
    for (const Case& c : std::vector<Case>{
             {R"({"remoteId":"shop","remoteKeyTree":["prices[0]"]})", 5, RemoteUpdateResolveResult::Success},
             {R"({"remoteId":"shop","remoteKeyTree":["prices","coins"]})", 7,
              RemoteUpdateResolveResult::Fail},
             {R"({"remoteId":"gone"})", 7, RemoteUpdateResolveResult::Fail},
             {R"({})", 7, RemoteUpdateResolveResult::Fail},
         })
    {
        auto updater = JsonDataStorageUtils::Deserialize<RemoteConfigValueUpdater>(c.Updater);
        int calls = 0;
        updater.UpdateValue<Prices>([&](Prices prices, RemoteUpdateResolveResult result) {
            ++calls;
            EXPECT_EQ(prices.Coins, c.Coins) << c.Updater;
            EXPECT_EQ(result, c.Result) << c.Updater;
        });
        EXPECT_EQ(calls, 1);
    }
}
