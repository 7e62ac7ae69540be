#include <gmock/gmock.h>

#include "devtools/ContentRules.h"
#include "devtools/GameRun.h"
#include "devtools/Types.h"
#include "engine/core/TestWorld.h"

namespace devtools
{
namespace
{

using namespace engine;
using testing::HasSubstr;

// The game's content, to which a test adds.
struct ContentCopy : TestWorld
{
    ContentCopy() : TestWorld(true)
    {
        RegisterAllTypes();
        std::filesystem::copy("content", Runtime::ContentFolder(), std::filesystem::copy_options::recursive);
    }
};

} // namespace

TEST(Content, HoldsNoMistake)
{
    Arguments arguments;
    arguments.Drive = true;
    GameRun game(arguments);
    game.StartEmpty();
    for (const std::string& mistake : FindContentMistakes())
        ADD_FAILURE() << mistake;
}

TEST_F(ContentCopy, NamesWhatTheGameWouldSilentlySkip)
{
    AddContent("remote/z.json",
               "{ \"special_offers_v2\": { \"offers_v2\": [\n{ \"id\": \"new\", \"boxs\": 3 }] } }");
    AddContent("remote/z2.json", "{ \"specialoffers_v2\": {},\n\"baner_min_lvl\": 5,\n\"ui_scale\": [] }");
    AddContent("windows/Garage.json", "{ \"FeatureWindowController\":\n{ \"feature\": \"Garage\" } }");
    AddContent("windows/Stop.json", R"({ "HideUntilUnitDiscovered": "Qests" })");
    AddContent("data/GameModeDefinition/bikes.json", R"({ "extends": "cars", "economy": "event" })");
    AddContent("data/AQuestDefinition/park.json", "{\n\"type\": \"QuestParkDefinition\" }");
    AddContent("data/ABaseRewardTypeDefinition/tyres.json", R"({ "extends": "diamonds" })");

    std::string mistakes;
    for (const std::string& mistake : FindContentMistakes())
        mistakes += mistake + "\n";
    for (const char* expected :
         {"remote/z.json:2: SpecialOfferRewardPack has no field \"boxs\"; did you mean \"boxes\"?",
          "remote/z2.json:1: there is no remote value \"specialoffers_v2\"; did you mean "
          "\"special_offers_v2\"?",
          "remote/z2.json:2: there is no remote value \"baner_min_lvl\"; did you mean \"banner_min_lvl\"?",
          "remote/z2.json:3: expected a number", "windows/Garage.json:2: feature \"Garage\" never opens",
          "windows/Stop.json:1: feature \"Qests\" never opens: content/data/FeatureUnlockLevels has no level "
          "for it; "
          "did you mean \"Quests\"?",
          "AGameModeSkin/cars.json has 20 units, content/data/EconomyDefinition/event.json 24",
          "data/AQuestDefinition/park.json:2: there is no class \"QuestParkDefinition\"",
          "ABaseRewardTypeDefinition/tyres.json: its \"uniqueID\" is also that of diamonds"})
        EXPECT_THAT(mistakes, HasSubstr(expected));
}

} // namespace devtools
