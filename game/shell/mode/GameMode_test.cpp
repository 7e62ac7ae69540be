#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/GameModeService.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/skins/AGameModeSkin.h"

using namespace game;

namespace
{

struct Skin : AGameModeSkin
{
    explicit Skin(const char* prefix, int units = 20) : Units(units) { EventGameModePrefix = prefix; }
    SceneObject* GetUnitTemplateInSlot(const AUnitSkinDefinition*) const override { return nullptr; }
    SceneObject* GetUnitTemplateOnTrack(const AUnitSkinDefinition*) const override { return nullptr; }
    Sprite* GetTimeSkipSpriteByIndex(int) const override { return nullptr; }
    int GetUnitSkinCount() const override { return Units; }
    AUnitSkinDefinition* GetUnitSkinByLevel(int) const override { return nullptr; }
    int Units;
};

struct Switch : ICondition, Tracked
{
    bool Evaluate() const override { return On; }
    bool On = false;
};

struct GameModeTest : TestWorld
{
    GameModeTest() : TestWorld(true)
    {
        AddContent("palette.json", "{}");
        Mode->SetGameModeSkin(Make<Skin>("trucks"));
    }

    Ref<GameModeDefinition> Mode = Make<GameModeDefinition>();
};

} // namespace

TEST_F(GameModeTest, TheMainModeSavesAsMainWhateverItsTheme)
{
    EXPECT_EQ(Mode->GameModePrefix(), "trucks");

    auto& events = SceneObject::New("Events").Add<AEventManager>();
    events.Definitions = Make<EventDefinitions>();
    events.Definitions->MainGameMode = Mode;
    EXPECT_EQ(Mode->GameModePrefix(), "main");
    EXPECT_EQ(GameMode::Main(), Mode);
    EXPECT_EQ(Make<GameModeDefinition>()->GetGameModeCurrency(GameModeCurrencyID::PrestigeKeys),
              CurrencyID::TownKeys);
}

TEST_F(GameModeTest, ThemesAreChosenOncePerEvent)
{
    auto snow = Make<Switch>(), night = Make<Switch>();
    Ref<AGameModeSkin> snowSkin = Make<Skin>("snow"), nightSkin = Make<Skin>("night");
    Mode->GameModeSkinOverrides = {{nullptr, snowSkin}, {snow, snowSkin}, {night, nightSkin}};
    snow->On = night->On = true;
    EXPECT_EQ(Mode->GameModeSkin(), snowSkin);
    snow->On = false;
    EXPECT_EQ(Mode->GameModeSkin(), snowSkin) << "a change while playing waits for the next start";

    Mode->SetGameModeSkin(Make<Skin>("tanks"));
    EXPECT_EQ(Mode->GameModeSkin(), nightSkin);
    night->On = false;
    Mode->SetGameModeSkin(Make<Skin>("neon"));
    EXPECT_EQ(Mode->GameModePrefix(), "neon");
}

TEST_F(GameModeTest, MaxUnitLevelNeedsBothASkinAndAPrice)
{
    Mode->EconomyDefinition = Make<EconomyDefinition>();
    Mode->EconomyDefinition->UnitDefinitions.resize(12, Make<UnitLevelData>());
    EXPECT_EQ(Mode->GetMaxUnitLevel(), 12);
    Mode->SetGameModeSkin(Make<Skin>("gems", 9));
    EXPECT_EQ(Mode->GetMaxUnitLevel(), 9);
}

TEST_F(GameModeTest, ResetProgressRestoresDefaultsInTheSameRecords)
{
    GameModeSaveData& saves = GameModeSaveData::GetSaveData("tanks");
    EXPECT_EQ(&GameModeSaveData::GetSaveData("tanks"), &saves);
    SceneObject::New("Host").Add<AEventManager>().Start(saves.LoadAsync());
    for (int i = 0; i < 20 && !saves.IsLoaded(); ++i)
        Frame();
    ASSERT_TRUE(saves.IsLoaded());
    EXPECT_TRUE(std::filesystem::exists(DataFolder() + "/tanksslotdata.dat"));

    SlotsSO& board = saves.Slots();
    board.AddSlot(true).SetContent(Make<UnitSO>(5));
    saves.Economy().PlayerLevel = 9;
    saves.ResetProgress();
    EXPECT_EQ(&saves.Slots(), &board);
    EXPECT_TRUE(board.Slots().empty());
    EXPECT_EQ(saves.Economy().PlayerLevel, 1);
}

TEST_F(GameModeTest, SwitchersReuseInstancesShownBefore)
{
    AddContent("templates/Day.json", "{}");
    AddContent("templates/Night.json", "{}");
    SceneObject* day = FindTemplate("Day");
    auto& switcher = SceneObject::New("Background").Add<TemplateSwitcher>();
    switcher.SetCurrentInstance(day);
    Ref<SceneObject> first = switcher.CurrentInstance();
    switcher.SetCurrentInstance(FindTemplate("Night"));
    EXPECT_FALSE(first->IsActive());
    switcher.SetCurrentInstance(day);
    EXPECT_EQ(switcher.CurrentInstance(), first);
    EXPECT_TRUE(first->IsActive());
    switcher.SetCurrentInstance(nullptr);
    EXPECT_EQ(switcher.CurrentInstance(), nullptr);

    DestroyImmediate(first);
    switcher.SetCurrentInstance(day);
    EXPECT_TRUE(switcher.CurrentInstance()) << "created again";
}
