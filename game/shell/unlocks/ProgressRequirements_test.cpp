#include <gtest/gtest.h>

#include "engine/core/JsonSerializer.h"
#include "engine/core/TestWorld.h"
#include "game/shell/ShellTypes.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/unlocks/ProgressRequirements.h"

using namespace game;

namespace
{

struct ProgressRequirementsTest : TestWorld
{
    ProgressRequirementsTest() : TestWorld(true)
    {
        RegisterShellTypes(TypeRegistry::Instance());
        AddContent("palette.json", "{}");
    }

    // `fields` is JSON that names the class, and which units or upgrades it counts.
    static bool IsMet(const std::string& fields, int target)
    {
        Ref<ARequirement> requirement;
        const JsonReadResult result = JsonSerializer().Fill(
            requirement, "{" + fields + R"(, "ActivationVal": )" + std::to_string(target) + "}");
        EXPECT_EQ(result.Error, "") << fields;
        return requirement && requirement->CheckUnlocked();
    }
};

} // namespace

TEST_F(ProgressRequirementsTest, EachReadsItsOwnStatisticOfTheMainGame)
{
    const std::pair<const char*, int> cases[] = {
        {R"("$type": "MaxEarningsPerSecReq")", 11},
        {R"("$type": "MergeCountReq")", 12},
        {R"("$type": "ProfileLvlReq")", 13},
        {R"("$type": "TotalEarningsReq")", 14},
        {R"("$type": "TotalSpendingsReq")", 15},
        {R"("$type": "UnitsBoughtReq")", 16},
        {R"("$type": "UnitsBoughtReq", "UnitLevel": 2)", 17},
        {R"("$type": "UpgradeLvlReq")", 18},
        {R"("$type": "UpgradeLvlReq", "UpgradeType": 2)", 19},
    };
    GameModeSaveData& main = GameModeSaveData::Main();
    for (const auto& [fields, value] : cases)
        EXPECT_FALSE(IsMet(fields, 1)) << fields << " before the saves are loaded";

    MergerGame::Instance()->Start(main.LoadAsync());
    for (int i = 0; i < 20 && !main.IsLoaded(); ++i)
        Frame();
    ASSERT_TRUE(main.IsLoaded());
    main.Statistics().MaxEarningsPerSec = 11;
    main.Statistics().TotalMergedUnits = 12;
    main.Economy().PlayerLevel = 13;
    main.Statistics().TotalEarnings = 14;
    main.Statistics().TotalSpendings = 15;
    main.Statistics().TotalUnitsBought = 16;
    main.Economy().UnitsBought = std::vector<int>{1, 17};
    main.Economy().ShopTrackUpgradeBought = 18;
    main.Economy().ShopDiscountUpgradeBought = 19;
    for (const auto& [fields, value] : cases)
    {
        EXPECT_TRUE(IsMet(fields, value)) << fields;
        EXPECT_FALSE(IsMet(fields, value + 1)) << fields;
    }
}
