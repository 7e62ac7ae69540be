#include <gmock/gmock.h>

#include "engine/core/JsonSerializer.h"
#include "engine/core/TestWorld.h"
#include "game/model/town/BuildingCurrencyGeneratorData.h"
#include "game/model/town/TownWorldDefinition.h"

namespace game
{
namespace
{

struct TownTest : TestWorld
{
};

} // namespace

TEST_F(TownTest, WorldsLookUpTownsAndBuildings)
{
    auto definition = Make<TownWorldDefinition>();
    const TownWorldDefinition& world = *definition;
    EXPECT_EQ(JsonSerializer()
                  .Fill(definition, R"({
        "ToolsPrice": 7, "KeysForDia": { "base": 2, "mult": 5 }, "OnStartAllowedUpgradeBtns": [true, false],
        "Towns": [
            { "ID": 3, "UpgradeType": 5, "ProgressRewards": [{ "ID": 1, "Value": 20 }, { "Value": 5 }],
              "BuildingsDefinitions": [{ "ID": 9, "Levels": [
                  { "RequiredToolsAmount": 40, "BuildingSpriteID": 12, "LevelUpDiaAmount": 2 },
                  { "RequiredToolsAmount": 10, "BuildingSpriteID": 29 }] }] },
            { "ID": 4 },
            { "ID": 5, "BuildingsDefinitions": [{ "ID": 9, "Levels": [{ "RequiredToolsAmount": 10 }] }] }]
    })")
                  .Error,
              "");
    EXPECT_EQ(world.KeysForDia().Evaluate(3), 40);
    EXPECT_THAT(world.GetSortedUpgradePrices(), testing::ElementsAre(10, 10, 40));
    EXPECT_EQ(world.TryGetTownDefinition(6), nullptr);
    EXPECT_EQ(world.GetBuildingDefinition(4, 9), nullptr);

    const TownDefinition& town = *world.TryGetTownDefinition(3);
    EXPECT_EQ(town.UpgradeType(), PrestigeUpgradeType::Autoplay);
    EXPECT_EQ(town.TryGetProgressReward(0)->Value, 20);
    EXPECT_FALSE(town.TryGetProgressReward(1)) << "of no currency";
    EXPECT_FALSE(town.TryGetProgressReward(2));

    const TownBuildingDefinition& farm = *world.GetBuildingDefinition(3, 9);
    for (auto [level, picture] : {std::pair(0, TownBuildingID::Farm_1),
                                  {1, TownBuildingID::Farm_1},
                                  {2, TownBuildingID::Villa_1},
                                  {7, TownBuildingID::Villa_1}})
        EXPECT_EQ(farm.GetBuildingSpriteAtLevel(level), picture) << level;
}

TEST_F(TownTest, GeneratorsSaveEnumNamesAndRejectUnknownLevels)
{
    BuildingCurrencyGeneratorData generator;
    generator.GeneratorType = BuildingCurrencyGeneratorType::DIAMONDS_SHORT;
    generator.CurrencyToGenerate = CurrencyID::Diamonds;
    generator.TimesToBuild = {60};
    const std::string text = JsonSerializer().Write(generator);
    EXPECT_THAT(text,
                testing::HasSubstr(R"("generator_type":"DIAMONDS_SHORT","currency_to_generate":"Diamonds")"));
    EXPECT_EQ(generator.GetTimeToBuild(0), 60);
    EXPECT_THROW(generator.GetTimeToBuild(1), ArgumentOutOfRange);
}

} // namespace game
