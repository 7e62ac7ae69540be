#include "engine/base/Files.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/ScrollView.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/data/storage/Crypt.h"
#include "game/meta/quests/Quest.h"
#include "game/model/events/QuestEvents.h"
#include "game/model/save/StorePasswords.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Quests : public PlayedGame
{
protected:
    // By name: "2/5".
    Json QuestProgress() { return Do("state")["quests"]; }
    double Money(const char* currency) { return Do("state")["currencies"][currency].As<double>(); }
    Quest& Finish(const std::string& name)
    {
        for (const Ref<Quest>& quest : GameMode::Current()->QuestsManager()->ActiveQuests)
            if (quest->Definition->Name() == name)
            {
                while (!quest->IsClaimable())
                    quest->Definition->IncrementSignal.Dispatch();
                return *quest;
            }
        throw Error("no quest " + name);
    }
    void OpenQuests()
    {
        Do("tap QuestsButton");
        Do(R"(until {"windows": ["Quests"]} 3)");
        Do("run 1");
    }
};

} // namespace

TEST_F(Quests, TheFirstPrizeIsClaimedOnceEvenIfTheGameIsKilled)
{
    EXPECT_EQ(QuestProgress().Size(), 0u);
    Discover(4); // brings quests
    EXPECT_EQ(QuestProgress().Size(), 7u);
    EXPECT_EQ(QuestProgress()["first_prize"].As<std::string>(), "1/1");
    const double before = Diamonds();
    OpenQuests();
    MergerGame::EventAggregator()->Register<EventQuestClaimed>(
        [](EventQuestClaimed&) { throw Error("a listener's mistake"); });
    Do("tap Quests/Frame/List/Content/1/ClaimableState/ClaimButton");
    Do("run 0.1");
    EXPECT_EQ(Do("log")["lines"].Size(), 1u);
    EXPECT_EQ(Diamonds(), before + 5);
    RestartGame(true);
    EXPECT_EQ(Diamonds(), before + 5);
    EXPECT_EQ(QuestProgress().Size(), 6u);
    EXPECT_EQ(QuestProgress()["first_prize"].Or(std::string()), "");
}

TEST_F(Quests, FinishedOnesPayOnceIfAnUpdateRemovesThem)
{
    Discover(4);
    OpenQuests(); // shows the prize
    const double before = Diamonds();
    const velk::Crypt crypt(StorePasswords::Current()->Quests);
    _game.Quit();
    const std::string path = _device.Path() + "/quests.dat", name = "first_prize";
    std::string board = crypt.Decrypt(*files::Read(path)).value();
    files::Write(path, crypt.Encrypt(board.replace(board.find(name), name.size(), "removed")));
    for (int start = 0; start < 2; ++start)
    {
        RestartGame(true);
        EXPECT_EQ(QuestProgress().Size(), 6u);
        EXPECT_EQ(Diamonds(), before + 5);
    }
}

TEST_F(Quests, FinishedOnesStayIfTheServerMakesThemImpossible)
{
    Discover(4);
    Finish("fill_track");
    Do("remote disable_track_interaction true"); // all cars drive by themselves
    RestartGame();
    EXPECT_EQ(QuestProgress()["fill_track"].Or(std::string()), "1/1");
}

TEST_F(Quests, RowsMoveUpSmoothlyWhenOneIsClaimed)
{
    Discover(4); // brings quests
    OpenQuests();
    const auto positionOf = [this](const char* row) {
        return Do(std::string("tree Quests/Frame/List/Content/") + row)["rect"][1].As<int>();
    };
    const int top = positionOf("1");
    int position = positionOf("2");
    Do("tap Quests/Frame/List/Content/1/ClaimableState/ClaimButton");
    for (int frame = 0; frame < 40; ++frame)
    {
        if (frame == 10) // quick hands
        {
            position = positionOf("2");
            Finish("first_merges").Claim(1, "questWindow");
        }
        const int next = positionOf("1");
        EXPECT_NEAR(next, position, 60) << "a jump in frame " << frame;
        position = next;
        Do("run 0.016");
    }
    EXPECT_EQ(position, top);
}

TEST_F(Quests, AClickReachesTheTouchedOneEvenIfTheBoardIsRefilledMeanwhile)
{
    Discover(4); // brings quests
    OpenQuests();
    Do("tap Quests/Frame/CollectionButton");
    for (const char* claimed : {"first_prize", "first_cars", "many_cars"})
        Finish(claimed).Claim(1, "questWindow"); // the list will need fewer rows for quests than before
    Do("tap Quests/Frame/QuestsButton");
    Do("run 1");
    Do("press Quests/Frame/List/Content/3/InactiveState/CancelButton");
    const std::vector<Ref<Quest>> quests = GameMode::Current()->QuestsManager()->ActiveQuests;
    quests[0]->Cancel(QuestCancelSourceType::DefinitionNotValid);
    GameMode::Current()->QuestsManager()->SignalOnQuestboardChanged.Dispatch();
    Do("run 0.1");
    Do("lift");
    Do("run 1");
    Do("tap Confirmation/Frame/LeftButton");
    Do("run 1");
    EXPECT_THAT(GameMode::Current()->QuestsManager()->ActiveQuests,
                testing::ElementsAre(quests[1], quests[3]));
}

TEST_F(Quests, TheCollectionMayStillRollWhenItsWindowCloses)
{
    Discover(4);
    OpenQuests();
    Do("tap CollectionButton");
    Do("run 0.5");
    const Ref<ScrollView> list =
        Scenes::FindObject("Game/Windows/MainUI/Quests/Frame/List")->Get<ScrollView>();
    Do("back");
    for (int frame = 0; frame < 60 && list; ++frame)
    {
        list->SetNormalizedPosition({0, frame % 2}); // so fast that each frame brings other rows
        _driver.Frame();
    }
    EXPECT_EQ(Do("log")["lines"].Size(), 0u);
}

TEST_F(Quests, ClaimedPrizesAreNotOfferedForDoubling)
{
    Discover(4); // brings quests
    OpenQuests();
    Finish("first_merges").Claim(1, "questWindow");
    Do("tap Quests/Frame/List/Content/Folding/ClaimableState/ClaimButton");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["Quests"])");
}

TEST_F(Quests, ProgressIsCountedAndFreePlacesAreRefilled)
{
    Discover(4); // brings quests
    for (const char* merge : {"drag slot:0 slot:2", "drag slot:0 slot:3"})
    {
        Do("unit 1");
        Do("unit 1");
        Do(merge);
        Do("run 0.5");
    }
    EXPECT_EQ(QuestProgress()["first_merges"].As<std::string>(), "2/5") << Do("state").Write();
    Do("mode event");
    Do("run 6");
    EXPECT_EQ(QuestProgress().Size(), 0u);
    Do("mode cars");
    Do("run 6");
    EXPECT_EQ(QuestProgress()["first_merges"].As<std::string>(), "2/5");
    for (const char* quest : {"first_prize", "first_cars", "fill_track"})
        Finish(quest).Claim(1, "questWindow");
    Do("sleep 7200");
    Do("run 2");
    EXPECT_EQ(QuestProgress().Size(), 5u);
}

TEST_F(Quests, TheBannerShowsOnlyInTheMainGameWhileAPrizeWaits)
{
    const std::string banner = "FeatureButtons/QuestBanner/Panel";
    const auto isBannerThere = [&] {
        const SceneObject& panel = _driver.FindObject(banner);
        return panel.IsActive() && panel.LocalScale().x > 0.5f;
    };
    Discover(4); // brings quests
    Do("run 6");
    OpenQuests();
    Finish("first_merges").Claim(1, "questWindow");
    Do("back");
    Do("run 1");
    EXPECT_FALSE(isBannerThere());

    OpenQuests();
    Finish("first_cars");
    for (const char* event : {"mode event", "mode event soccer"}) // soccer has a banner of its own
    {
        Do(event);
        Do("run 6");
        EXPECT_FALSE(isBannerThere()) << event;
        Do("mode cars");
        for (int i = 0; i < 20 && !isBannerThere(); ++i)
            Do("run 0.5");
        EXPECT_TRUE(isBannerThere()) << event;
    }
    Do("tap " + banner);
    Do(R"(until {"windows": ["Quests"]} 3)");
    EXPECT_TRUE(isBannerThere());
    Finish("first_cars").Claim(1, "questWindow");
    Do("run 0.1");
    EXPECT_FALSE(isBannerThere());
}

TEST_F(Quests, CarsCanBeDroppedOnTheRoadThroughTheBanner)
{
    Discover(4);
    Do("run 6");
    Do("unit 4");
    Finish("first_cars");
    Do("run 2");
    const std::string banner = MiddleOf("QuestBanner/Panel");
    for (const char* step : {"press slot:0", "move 540,800", "run 0.05"})
        Do(step);
    Do("move " + banner);
    Do("lift");
    Do("run 0.5");
    EXPECT_THAT(Board(), testing::HasSubstr("*"));
    Do("tap " + banner);
    Do(R"(until {"windows": ["Quests"]} 3)");
}

TEST_F(Quests, UnclaimedPrizesGrowAfterANewCar)
{
    Discover(4); // brings quests
    Quest& quest = Finish("first_merges");
    const auto* shown = _driver.FindObject("DoubledQuest/Claim/Prize").Get<CurrencyDisplay>();
    const double before = shown->Amount();
    EXPECT_EQ(before, 2 * quest.GetCompletionReward().Value);
    Do("unit 8");
    Do("run 1");
    EXPECT_GT(shown->Amount(), before);
    EXPECT_EQ(shown->Amount(), 2 * quest.GetCompletionReward().Value);

    const double prize = shown->Amount(), coins = Money("Coins");
    Do("ads watch");
    Do("tap DoubledQuest/Claim/Video");
    Do("run 8");
    EXPECT_DOUBLE_EQ(Money("Coins"), coins + prize);
}

// The ad takes a while to appear, and the player looks at the quests meanwhile.
TEST_F(Quests, AnOfferClosesOnceAnotherVideoHasPaidItsPrize)
{
    Discover(4); // brings quests
    Finish("first_merges");
    Finish("first_cars");
    Do("ads watch");
    LocalSettings::Set("ads", "displayDelay", 3);
    const auto windowsAfterVideo = [this](const char* offeredRow) {
        Do("tap DoubledQuest/Claim/Video");
        OpenQuests();
        Do(std::string("tap Quests/Frame/List/Content/") + offeredRow + "/ClaimableState/ClaimButton");
        Do("run 9");
        return Do("state")["windows"].Write();
    };
    EXPECT_EQ(windowsAfterVideo("3"), R"(["Quests","MultiplyReward"])") << "the offer of another quest";
    Do("tap MultiplyReward/Frame/Close");
    Do("run 1");
    Do("back");
    Do("run 1");
    EXPECT_EQ(windowsAfterVideo("2"), R"(["Quests"])");
    EXPECT_EQ(QuestProgress().Size(), 5u);
}

// The tick hides other badges, so it must not stay for ever.
TEST_F(Quests, TheButtonIsTickedUntilFinishedQuestsAreViewed)
{
    const auto isTicked = [this] { return Do("tree QuestsButton/Done")["active"].As<bool>(); };
    Discover(4); // brings one that is done
    EXPECT_TRUE(isTicked());
    OpenQuests();
    Do("back");
    Do("run 1");
    EXPECT_FALSE(isTicked());
}

} // namespace played
