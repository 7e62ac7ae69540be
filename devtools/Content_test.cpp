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

// A copy of the game's content, to which a test adds files.
struct ContentCopy : TestWorld
{
    ContentCopy() : TestWorld(true)
    {
        RegisterAllTypes();
        std::filesystem::copy("content", Runtime::ContentFolder(), std::filesystem::copy_options::recursive);
    }
    void ExpectMistakes(std::initializer_list<const char*> expected)
    {
        std::string mistakes;
        for (const std::string& mistake : FindContentMistakes())
            mistakes += mistake + "\n";
        for (const char* text : expected)
            EXPECT_THAT(mistakes, HasSubstr(text));
    }
};

} // namespace

TEST(Content, HasNoMistakes)
{
    Arguments arguments;
    arguments.Drive = true;
    GameRun game(arguments);
    game.StartEmpty();
    for (const std::string& mistake : FindContentMistakes())
        ADD_FAILURE() << mistake;
}

TEST_F(ContentCopy, ReportsContentTheGameWouldSilentlySkip)
{
    AddContent("remote/z.json",
               "{ \"special_offers_v2\": { \"offers_v2\": [\n{ \"id\": \"new\", \"boxs\": 3 }] } }");
    AddContent(
        "remote/z2.json",
        "{ \"specialoffers_v2\": {},\n\"baner_min_lvl\": 5,\n\"ui_scale\": [],\n\"banner_min_lvl\": 9 }");
    AddContent("remote/z3.json", R"({ "lucky_wheel_rewards": [{ "r": { "reward": "diamonds" } }] })");
    AddContent("windows/Garage.json", "{ \"FeatureWindowController\":\n{ \"feature\": \"Garage\" } }");
    AddContent("windows/Stop.json", R"({ "HideUntilUnitDiscovered": "Qests" })");
    AddContent("data/GameModeDefinition/bikes.json", R"({ "extends": "cars", "economy": "event" })");
    AddContent("data/AQuestDefinition/park.json", "{\n\"type\": \"QuestParkDefinition\" }");
    AddContent("data/ABaseRewardTypeDefinition/tyres.json", R"({ "extends": "diamonds" })");
    ExpectMistakes(
        {"remote/z.json:2: SpecialOfferRewardPack has no field \"boxs\"; did you mean \"boxes\"?",
         "remote/z2.json:1: there is no remote value \"specialoffers_v2\"; did you mean "
         "\"special_offers_v2\"?",
         "remote/z2.json:2: there is no remote value \"baner_min_lvl\"; did you mean \"banner_min_lvl\"?",
         "remote/z2.json:3: expected a number", "remote/z2.json:4: \"banner_min_lvl\" is already defined in ",
         "remote/z3.json:1: RewardDefinition has no field \"reward\"\n",
         "windows/Garage.json:2: feature \"Garage\" never opens",
         "windows/Stop.json:1: feature \"Qests\" never opens: content/data/FeatureUnlockLevels "
         "has no level for it; did you mean \"Quests\"?",
         " units, but content/data/EconomyDefinition/event.json has ",
         "data/AQuestDefinition/park.json:2: there is no class \"QuestParkDefinition\"",
         "ABaseRewardTypeDefinition/tyres.json: its \"uniqueID\" is already used by diamonds"});
}

TEST_F(ContentCopy, ReportsMistakesInNumbersAndLists)
{
    AddContent("data/EconomyDefinition/slips.json", R"({ "extends": "cars",
        "units": [{ "BasePrice": 2, "BasePriceOffset": 1, "EarningsPerSec": 4, "InstantBuyUnitLevel": 2 },
                  { "BasePrice": 2, "EarningsPerSec": 8, "InstantBuyUnitLevel": 2, "DiamondPrice": -3 }],
        "goldenBoxLevels": [[{ "lvl": 1, "w": 1 }]],
        "playerLevels": [{ "level_up_exp": 3040 },
                         { "level_up_exp": 390 }] })");
    AddContent("data/AQuestDefinition/idle.json", "{ \"extends\": \"merge_cars\",\n\"requiredCount\": 0 }");
    AddContent("data/FeatureUnlockLevels/late.json",
               "{ \"levels\": [\n{ \"feature\": \"Shop\", \"level\": 99 }] }");
    AddContent("data/LeaderboardGenerationSettings/slow.json", R"({ "version": "MAIN", "population": {
        "all_bot_entities_type_data": [{ "_max_leaderboard_starting_value": 3e14 }] } })");
    AddContent("data/AGameModeSkin/koi.json", R"({ "extends": "reef", "family": "koi" })");
    AddContent("data/AGameModeSkin/carts.json", R"({ "extends": "cars", "multiTemplates": "trips",
        "unitView": null, "units": [{}],
        "reports": [{ "level": 2, "report": "space" }, { "level": 2, "report": "kitchen" }] })");
    AddContent("data/MultiTemplatesDefinition/trips.json", R"({ "worldMap": "Sketch",
        "presets": [{ "id": "hill", "background": "MeadowWorld" }, { "id": "lake", "background": "SeasideWorld" },
                    { "id": "moon", "background": "SpaceWorld" }],
        "levels": [{ "lvl": 1, "id": "hill" },
                   { "lvl": 1, "id": "lake" },
                   { "lvl": 9, "id": "lakes" }] })");
    AddContent("windows/Sketch.json", R"({ "WorldMapWindowController": { "pins": ["1", "2"] } })");
    AddContent("data/EventDefinitions/more.json", R"({ "mainGameMode": "cars", "events": [
        { "gameMode": "short_event", "skin": "reef" },
        { "gameMode": "short_event", "skin": "koi" }] })");
    AddContent("services.json", "{ \"ads\":\n{ \"dealy\": 1 } }");
    AddContent("windows/Garage.json", R"({ "EventManager": { "priorityOrder": ["foot"] },
        "/Rows": { "/TutorialStart": { "TriggerTutorialOnShow": { "tutorial": "twins" } } },
        "/Rows": {} })");
    ExpectMistakes({"slips.json:3: unit 2 costs less than unit 1",
                    "slips.json:3: \"DiamondPrice\" is below 0",
                    "slips.json:4: \"goldenBoxLevels\" ends before the last unit",
                    "slips.json:4: with unit 1, golden crates hold less than Buy sells",
                    "slips.json:6: player level 2 takes less experience than level 1",
                    "idle.json:2: \"requiredCount\" must be at least 1",
                    "late.json:2: \"Shop\" opens with unit 99, but the last unit is ",
                    "slow.json:1: a player with unit ",
                    "more.json:3: \"koi\" never starts, and shares its saves with reef",
                    "carts.json:2: unit 1 has no \"trail\"",
                    "carts.json:2: unit 1 has no template for the window that presents new units",
                    "carts.json:3: unit 2 already has a report",
                    "carts.json:3: the last report comes with unit 2, but the last unit of carts is 1",
                    "slips.json:3: this row has no \"BasePriceOffset\"",
                    "trips.json:3: \"moon\" is never reached",
                    "trips.json:5: \"lake\" must begin after level 1",
                    "trips.json:6: \"presets\" has no \"lakes\"; did you mean \"lake\"?",
                    "trips.json:6: \"lakes\" begins with unit 9, but the last unit is 1",
                    "trips.json:6: \"lakes\" has no pin on the map: content/windows/Sketch.json has only 2",
                    "koi.json:1: [SpriteImages] Require() - there is no picture \"koi_01\"",
                    "services.json:2: devtools/FileRules.cpp has no setting \"dealy\" for \"ads\"; did you "
                    "mean \"delay\"?",
                    "Garage.json:1: there is no event \"foot\"; did you mean \"food\"?",
                    "Garage.json:2: this TriggerTutorialOnShow is never shown",
                    "Garage.json:3: \"/Rows\" is already in the same object"});
}

// What a newcomer forgets: nothing breaks, but players never see what was added, or never get rid of it.
TEST_F(ContentCopy, ReportsContentPlayersNeverSeeOrCannotDismiss)
{
    AddContent("data/AQuestDefinition/lost.json", R"({ "extends": "merge_cars" })");
    AddContent("data/AQuestDefinition/bare.json",
               R"({ "type": "QuestMergeUnitsDefinition", "requiredCount": 3 })");
    AddContent("data/ABaseRewardTypeDefinition/grey.json",
               R"({ "type": "RewardTypeGoldenBoxes", "uniqueID": "grey" })");
    AddContent("data/ABaseRewardTypeDefinition/poor.json",
               R"({ "type": "RewardTypeCurrency", "uniqueID": "poor", "Skin": "reward_diamonds" })");
    AddContent("data/AGameModeSkin/toys.json", R"({ "extends": "cars", "eventGameModePrefix": "toys" })");
    AddContent("data/AGameModeSkin/dolls.json", R"({ "extends": "gems", "eventGameModePrefix": "dolls",
        "sprites": { "offline_left": "car_05" } })");
    AddContent("data/EventDefinitions/more.json", R"({ "mainGameMode": "cars", "events": [
        { "gameMode": "cars", "skin": "toys" }, { "gameMode": "short_event", "skin": "dolls" }] })");
    AddContent("data/AGameModeSkin/kites.json", R"({ "extends": "planes", "eventGameModePrefix": "kites" })");
    AddContent("data/SoundModel/sounds.json", R"({ "ButtonClick": "ButtonClick" })");
    AddContent("data/MergerTutorialStepList/talk.json", R"({ "steps": { "says": "tutorial_hello" },
        "startIf": { "type": "CanPointAt", "target": "quests_button" } })");
    AddContent("data/TutorialSceneObjectReference/exit.json", "{}");
    AddContent("remote/offers.json", R"({ "special_offers_v2": { "offers_v2": [{ "id": "a" },
        { "id": "a" }] } })");
    AddContent("templates/Menu.json", R"({ "/Garage": { "extends": "MenuFeature",
        "HideUntilUnitDiscovered": {} },
        "/Sale": { "extends": "MenuFeature", "SimpleAlertHint": { "feature": "Shop" } },
        "/Ranks": { "extends": "FeatureButton", "LockUntilUnitDiscovered": { "feature": "Leaderboards" } } })");
    AddContent("windows/Loop.json", "{\n\"extends\": \"Loop\" }");
    ExpectMistakes({"AQuestDefinition/lost.json: this quest is never given",
                    "AQuestDefinition/bare.json:1: a quest needs a \"title\"",
                    "ABaseRewardTypeDefinition/grey.json:1: without a \"Skin\"",
                    "ABaseRewardTypeDefinition/poor.json:1: without a \"CurrencyID\"",
                    "AGameModeSkin/toys.json: \"eventButton\" is the same as in cars",
                    "AGameModeSkin/toys.json: \"titleSprite\" is the same as in cars",
                    "AGameModeSkin/toys.json: \"earningArea\" is the same as in cars",
                    "AGameModeSkin/toys.json: it must extend \"live_event\"",
                    "AGameModeSkin/dolls.json: \"offline_left\" is the same as in cars",
                    "content/data/SoundModel: no file has a clip for \"OpenBox\"",
                    "AGameModeSkin/kites.json: it is never played",
                    "windows/Loop.json: it can't be opened without content/data/WindowDefinition/Loop.json",
                    "windows/Loop.json: content/scenes/gallery/Windows.json must list it",
                    "MergerTutorialStepList/talk.json:1: it would start again and again",
                    "MergerTutorialStepList/talk.json:2: it never starts",
                    "TutorialSceneObjectReference/exit.json: tutorials skip steps that point at it",
                    "remote/offers.json:2: \"a\" is already in this list",
                    "\"/Garage\" must give this HideUntilUnitDiscovered its \"feature\"",
                    "templates/Menu.json:3: \"Shop\" would stay marked as new for ever",
                    "templates/Menu.json:4: \"Leaderboards\" never shows its padlock",
                    "windows/Loop.json:2: the template \"Loop\" extends itself"});
}

TEST_F(ContentCopy, ReportsMissingAndMismatchedTexts)
{
    AddContent("texts/languages.json", "{ \"en\": \"English\",\n\"ar\": \"Arabic\",\n\"fi\": \"Finnish\" }");
    AddContent("texts/en/z.json", R"({ "shop": "Market", "sold": "Cars sold",
        "level": "Level {[PARAM3]}", "rows": "{[PARAM1]} rows" })");
    AddContent("texts/de/z.json", R"({ "level": "Stufe {[PARAM3]}", "rows": "{[PARAM]} Reihen",
        "sould": "Verkauft", "shelf": "" })");
    ExpectMistakes({"texts/en/z.json:1: \"shop\" is already defined in ",
                    "texts/en/z.json:1: \"sold\" has no text in content/texts/de",
                    "texts/en/z.json:2: the game never replaces {[PARAM3]}",
                    "texts/de/z.json:1: \"rows\" must have the same {[...]} as in ",
                    "texts/de/z.json:2: content/texts/en has no \"sould\"",
                    "texts/de/z.json:2: \"shelf\" is empty",
                    "texts/languages.json:3: there are no texts in content/texts/fi",
                    "texts/languages.json:3: players can't choose \"Finnish\"",
                    "content/texts/languages.json doesn't list \"de\""});
}

} // namespace devtools
