#include <filesystem>

#include "engine/core/Assets.h"
#include "engine/ui/Localize.h"
#include "framework/data/rewards/Reward.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

// Players of an older version continue where they were. `older_saves` has what it left on the phone.
class OlderSaves : public PlayedGame
{
protected:
    void LoadSave(const std::string& save)
    {
        const std::filesystem::path folder = _device.Path();
        for (const auto& file : std::filesystem::directory_iterator(folder))
            std::filesystem::remove_all(file);
        std::filesystem::copy("played/older_saves/" + save, folder);
        RestartGame(true);
        Do("tutorial none"); // new ones may start by themselves
        Do("run 1");
    }
    // Merges until no pairs are left. Returns how many maps were shown on the way.
    int MergeAll()
    {
        int maps = 0;
        for (int idleSeconds = 0; idleSeconds < 30 && !HasFailure(); ++idleSeconds)
        {
            const Json state = Do("state");
            for (const Json& window : state["opened"].Items())
                maps += window.AsText() == "WorldMap_Neon";
            for (const char* celebration : {"NewUnitDiscovered", "LevelUp"})
                _driver.Answer(std::string("tap ") + celebration + "/Hero/Continue");
            DismissReport();
            if (state["windows"].Size() == 0 && Do("text Next/Merges/Text")["text"].AsText() != "Pairs: 0" &&
                Do("tree Next/Merges 0")["active"].As<bool>())
            {
                Do("tap Next");
                idleSeconds = 0;
            }
            Do("run 1");
        }
        return maps;
    }
};

} // namespace

// There used to be twenty cars, and the last of them filled the board for good.
TEST_F(OlderSaves, FormerLastCarsCanStillMerge)
{
    LoadSave("twenty_cars");
    EXPECT_EQ(Board(), "20* 20* 20* 20* 20* 20* 20* 20* 20* 20* 20 20 ");
    EXPECT_GT(Coins(), 2e10);
    EXPECT_EQ(Do("state")["playerLevel"].As<int>(), 14);
    EXPECT_EQ(Do("state")["opened"].Size(), 0u);

    EXPECT_EQ(MergeAll(), 1) << "the cars lead to the next world, past none of the old ones";
    EXPECT_EQ(Do("state")["highestUnit"].As<int>(), 23);
    EXPECT_THAT(Board(), testing::AllOf(testing::HasSubstr("23"), testing::HasSubstr("22")));
}

// An update may have fewer cars than the last one, until the next one brings them back.
TEST_F(OlderSaves, CarsThatNoLongerExistKeepTheirLevels)
{
    const auto save = []() -> game::GameModeSaveData& { return game::GameMode::Current()->SaveData(); };
    save().Slots().Slots()[0]->SetContent(Make<game::UnitSO>(99));
    save().Economy().CurrentLastUnitLevelDiscovered = 99;
    RestartGame();
    const int last = game::GameMode::Current()->GameModeSkin()->GetUnitSkinCount();
    EXPECT_EQ(Board(), std::to_string(last) + " - - - ");
    EXPECT_EQ(Do("state")["highestUnit"].As<int>(), last);
    RestartGame();
    EXPECT_EQ(dynamic_cast<game::UnitSO&>(*save().Slots().Slots()[0]->Content()).Level, 99);
    EXPECT_EQ(save().Economy().CurrentLastUnitLevelDiscovered, 99);

    velk::RewardInstance(Assets::Load<velk::ABaseRewardTypeDefinition>("legendary_boxes"), 1,
                         velk::RewardVisualSize::Default)
        .TryClaim(true);
    Do("run 1");
    EXPECT_EQ(Do("text PopUps/Unit/Panel/Title")["text"].AsText(),
              Localization::Translate(
                  game::GameMode::Current()->GameModeSkin()->GetUnitSkinByLevel(last)->DisplayName));
}

} // namespace played
