#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/bonus/BoostBoxBonusManager.h"
#include "game/board/boxes/BoostBoxController.h"
#include "game/board/boxes/ChestSpawnController.h"
#include "game/board/boxes/PromoCodeBoxController.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/meta/bonus/BonusPity.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Boxes that hold something other than a unit.
class SpecialBoxes : public PlayedGame
{
protected:
    SpecialBoxes() { Boxes().Suspend(); }

    UnitBoxManager& Boxes() { return *GameMode::Current()->UnitBoxManager(); }
    ABaseSlotController& Slot(size_t index) { return *GameMode::Current()->SlotManager()->Slots().at(index); }
    bool HoldsBoost(size_t slot) { return Slot(slot).ContentAs<BoostBoxController>(); }
    std::string Windows() { return Do("state")["windows"].Write(); }
    AppDataSO& App() { return *SaveData::AppData(); }
};

} // namespace

TEST_F(SpecialBoxes, BoostBoxesExpireAndReturnLater)
{
    Do(R"(remote boost_box {"SpawnIntervalMin": 60, "SpawnIntervalMax": 90, "ExpirationDuration": 15})");
    RestartGame();
    EventNewUnitLevelDiscovered discovered(5, GameMode::Current()->Definition());
    GameMode::Current()->Economy().SetCurrentLastUnitLevelDiscovered(5);
    MergerGame::EventAggregator()->Trigger(discovered);
    Do("run 5.5");
    ASSERT_TRUE(HoldsBoost(0));

    Do("run 10");
    RestartGame();
    ASSERT_TRUE(HoldsBoost(0)) << "it is saved, and has aged";
    Boxes().Suspend();
    Do("run 6");
    EXPECT_FALSE(Slot(0).IsOccupied());
    double waited = 0;
    for (; waited < 95 && !HoldsBoost(0); ++waited)
        Do("run 1");
    EXPECT_GT(waited, 50);
    EXPECT_TRUE(HoldsBoost(0));
}

TEST_F(SpecialBoxes, TheNextBoostBoxWaitsEvenAcrossRestartsAndModes)
{
    const auto hasBoost = [this] {
        for (size_t slot = 0; slot < GameMode::Current()->SlotManager()->Slots().size(); ++slot)
            if (HoldsBoost(slot))
                return true;
        return false;
    };
    Do(R"(remote boost_box {"SpawnIntervalMin": 60, "SpawnIntervalMax": 90, "ExpirationDuration": 15})");
    RestartGame();
    GameMode::Current()->Economy().SetCurrentLastUnitLevelDiscovered(7); // past the level that opens them
    MergerGame::EventAggregator()->Trigger(EventNewUnitLevelDiscovered(7, GameMode::Current()->Definition()));
    Do("run 5.5");
    ASSERT_TRUE(hasBoost());
    Do("run 16");
    ASSERT_FALSE(hasBoost());

    RestartGame();
    Do("run 3");
    EXPECT_FALSE(hasBoost());
    RestartGame(true);
    Do("run 3");
    EXPECT_FALSE(hasBoost());
    Do("mode event trucks");
    Do("mode cars");
    Do("run 3");
    EXPECT_FALSE(hasBoost());
    Boxes().Suspend(); // there must be room for it
    for (int second = 0; second < 90 && !hasBoost(); ++second)
        Do("run 1");
    EXPECT_TRUE(hasBoost());
}

TEST_F(SpecialBoxes, ClosingTheWindowAfterTheVideoStillGivesTheBonus)
{
    LocalSettings::Set("ads", "rewardAfterClose", true);
    ASSERT_TRUE(Boxes().SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    Do("run 1");
    Do("tap slot:0");
    Do("run 1");
    Do("tap Box/Frame/VideoButton");
    Do("run 6");
    Do("tap LocalAd/Close");
    _driver.Answer("back");
    Do("run 3");
    EXPECT_EQ(Windows(), "[]");
    EXPECT_EQ(Board(), "1b 1b 1b 1b ");
}

TEST_F(SpecialBoxes, BoostBoxesDoNotExpireDuringAVideo)
{
    ASSERT_TRUE(Boxes().SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    velk::Currency::Instance()->SetCurrency(velk::CurrencyID::Coins, 0);
    Do("run 1");
    Do("tap MainButtons/Free/Button");
    Do("run 20");
    Do("tap LocalAd/Close");
    EXPECT_TRUE(HoldsBoost(0));
}

TEST_F(SpecialBoxes, BoostBoxesDatedInTheFutureCountAsNew)
{
    Ref<BoostBoxSO> box = Make<BoostBoxSO>(BonusType::GoldenBox);
    box->TimeStamp += 86400; // a day; the phone's clock was set back since
    ASSERT_TRUE(Boxes().SpawnBox(box));
    Do("run 17");
    EXPECT_FALSE(HoldsBoost(0)) << "no other special box could come before";
}

TEST_F(SpecialBoxes, BoostBoxesPayOnceAndDisappear)
{
    ASSERT_TRUE(Boxes().SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    Do("run 1");
    Do("tap slot:0");
    Do("run 20"); // longer than the box lasts: players can take their time to decide
    EXPECT_EQ(Windows(), R"(["Box"])");
    Do("tap Box/Frame/Close");
    Do("run 1");
    EXPECT_TRUE(HoldsBoost(0));
    EXPECT_EQ(Boxes().NumQueuedGoldenCrates(), 0);

    Do("give Diamonds 20");
    Do("tap slot:0");
    Do("run 1");
    Do("tap Box/Frame/PurchaseWithDiamondsButton");
    Do("run 3");
    EXPECT_EQ(Windows(), "[]");
    EXPECT_EQ(Board(), "1b 1b 1b 1b ");
    EXPECT_EQ(Diamonds(), 35);
}

TEST_F(SpecialBoxes, DoubleTapsOpenOnlyOneWindow)
{
    for (Ref<ABoxSO> record : std::initializer_list<Ref<ABoxSO>>{Make<RateBoxSO>(), Make<PromoCodeBoxSO>(),
                                                                 Make<BoostBoxSO>(BonusType::GoldenBox)})
    {
        GameMode::Current()->SlotContentManager()->SpawnItemInSlot(record, Slot(0), false);
        Do("run 1");
        Slot(0).Content()->ProcessClick();
        Slot(0).Content()->ProcessClick();
        EXPECT_EQ(Do("state")["windows"].Size(), 1u) << Type::Of(*record).Name();
        MergerGame::WindowMgr()->CloseAllWindowsImmediately();
        GameMode::Current()->SlotContentManager()->ClearAllSlots();
    }
}

TEST_F(SpecialBoxes, OnlyOneIsOnTheBoardAndTheNextOneWaits)
{
    ASSERT_TRUE(Boxes().SpawnBox(Make<RateBoxSO>()));
    EXPECT_FALSE(Boxes().SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    EXPECT_TRUE(Boxes().SpawnBox(1, FreeBox));

    Do("run 31"); // the player doesn't rate
    EXPECT_FALSE(Slot(0).IsOccupied());
    EXPECT_GT(App().RateAppPostponedUntilLvl.Get(), 0) << "asked again later";
    EXPECT_FALSE(Boxes().SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
    Do("run 10");
    EXPECT_TRUE(Boxes().SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox)));
}

TEST_F(SpecialBoxes, AreDraggedSoldAndReloadedLikeOthers)
{
    for (Ref<ABoxSO> box : std::initializer_list<Ref<ABoxSO>>{Make<PromoCodeBoxSO>(), Make<RateBoxSO>()})
    {
        const Type& kind = Type::Of(*box);
        GameMode::Current()->SlotContentManager()->SpawnItemInSlot(box, Slot(0), false);
        Do("run 1");
        Do("drag slot:0 slot:2");
        RestartGame(true);
        Boxes().Suspend();
        ASSERT_TRUE(Slot(2).Content()) << kind.Name();
        EXPECT_EQ(&Type::Of(*Slot(2).Data().Content()), &kind);
        Do("run 1");
        Do("drag slot:2 bin");
        Do("run 1");
        Do("tap Confirmation/Frame/LeftButton");
        Do("run 1");
        EXPECT_FALSE(Slot(2).IsOccupied());
    }
}

TEST_F(SpecialBoxes, AreSoldWithoutAQuestionAfterTheFirst)
{
    for (const bool isFirst : {true, false})
    {
        GameMode::Current()->SlotContentManager()->SpawnItemInSlot(Make<RateBoxSO>(), Slot(0), false);
        Do("run 1");
        Do("drag slot:0 bin");
        Do("run 1");
        if (isFirst)
            Do("tap Confirmation/Frame/LeftButton");
        Do("run 1");
        EXPECT_EQ(Windows(), "[]");
        EXPECT_FALSE(Slot(0).IsOccupied());
        RestartGame();
        Boxes().Suspend();
    }
}

TEST_F(SpecialBoxes, TheCodeChestAppearsAfterAMergeAndPaysOnce)
{
    std::vector<double> offeredDiamonds;
    const auto fetchChest = [&](size_t slot) {
        MergerGame::EventAggregator()->Register<EventCodeBoxResult>(
            [&](EventCodeBoxResult& result) { offeredDiamonds.push_back(result.GemsOffered); });
        Boxes().Suspend();
        Do("run 11"); // the pause between special boxes
        SlotInteractionManager::SignalOnMergeUnits().Dispatch(2);
        Do("run 1");
        return Slot(slot).ContentAs<PromoCodeBoxController>() != nullptr;
    };
    const auto waitForItsHour = [this] {
        Do("sleep 50400"); // the longest wait: from 18 to 8 o'clock
        Do("run 1");
        ClaimOfflineEarnings();
        Do("ads watch");
        Do("run 1");
        GameMode::Current()->SlotContentManager()->ClearAllSlots(); // removes the crates that came meanwhile
        Do("unit 10");
    };
    Do("unit 10");
    Do("run 35"); // the box that asks for a rating disappears again
    Do("ads none");
    EXPECT_FALSE(fetchChest(1)) << "only a video opens it";
    Do("ads watch");
    ASSERT_TRUE(fetchChest(1));
    for (bool isKilledBeforeTheClaim : {true, false})
    {
        const double before = Diamonds();
        Do("tap slot:1");
        Do("run 1");
        Do("tap GetTheCodeVideoButton");
        Do("run 8");
        if (!isKilledBeforeTheClaim)
            Do("tap PromoCodeOffer/Frame/Reward/ClaimButton");
        Do("run 1");
        RestartGame(true);
        EXPECT_EQ(Diamonds(), before + 5);
        EXPECT_FALSE(fetchChest(1)) << "until its next hour";
        waitForItsHour();
        ASSERT_TRUE(fetchChest(1));
    }
    offeredDiamonds.clear();
    Do("drag slot:1 bin");
    Do("run 1");
    Do("tap Confirmation/Frame/LeftButton");
    Do("run 1");
    EXPECT_FALSE(Slot(1).IsOccupied());
    EXPECT_THAT(offeredDiamonds, testing::Contains(5)) << "thrown away";
}

// A video pays immediately, so the next chest may come while the player still looks at the reward.
TEST_F(SpecialBoxes, ClaimingLateKeepsTheNextCodeChest)
{
    const auto placeChest = [this] {
        GameMode::Current()->SlotContentManager()->SpawnItemInSlot(Make<PromoCodeBoxSO>(), Slot(0), false);
        Do("run 1");
    };
    Do("ads watch");
    placeChest();
    Do("tap slot:0");
    Do("run 1");
    Do("tap GetTheCodeVideoButton");
    Do("run 8");
    ASSERT_FALSE(Slot(0).IsOccupied());
    placeChest();
    Do("tap PromoCodeOffer/Frame/Reward/ClaimButton");
    Do("run 1");
    EXPECT_TRUE(Slot(0).ContentAs<PromoCodeBoxController>());
}

TEST_F(SpecialBoxes, TheCodeCanAlsoComeFromAWebPage)
{
    Do("remote promo_code_button_type 0");
    Do(R"(remote code_box_reward {"reward_type": 1, "reward_value": -15})"); // can't be intended
    RestartGame();
    const double before = Diamonds();
    MergerGame::WindowMgr()->OpenWindowOnRoot("PromoCodeOffer");
    Do("run 1");
    for (const char* button : {"GetTheCodeButton", "SubmitCodeButton", "Reward/ClaimButton"})
    {
        Do(std::string("tap ") + button);
        Do("run 2"); // the page with the code covers the game for a second
    }
    EXPECT_EQ(Diamonds(), before + 5);
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

TEST_F(SpecialBoxes, EveryBonusAppearsOnceBeforeRandomOnes)
{
    using Pity = std::optional<int>;
    EXPECT_EQ(ABonusManager::ChooseCargoType(), BonusType::EarningsMultiplier);
    BonusPity::UpdateBoostBoxPity(BonusType::EarningsMultiplier);
    EXPECT_EQ(ABonusManager::ChooseCargoType(), BonusType::GoldenBox);

    const struct
    {
        int Multiplier, Golden; // weights
        Pity GoldenPity;
        int After; // the weight of golden boxes after a claim
    } cases[] = {{10, 1, 3, 16}, {4, 4, 0, 5}, {5, 2, Pity(), 4}, {7, 2, 1, 6}};
    for (const auto& [multiplier, golden, pity, after] : cases)
    {
        App().BoostBoxWeightByBonusTypes.Edit([&](auto& weights) {
            weights[BonusType::EarningsMultiplier] = multiplier;
            weights[BonusType::GoldenBox] = golden;
        });
        App().BoostBoxAccumulatedPityByBonusType.Edit([&](auto& pities) {
            pities[BonusType::EarningsMultiplier] = 2;
            pities[BonusType::GoldenBox] = pity;
        });
        BonusPity::UpdateOpenedBoxCount(BonusType::GoldenBox);
        BonusPity::UpdateBoostBoxPity(BonusType::GoldenBox);
        EXPECT_EQ(App().BoostBoxWeightByBonusTypes->at(BonusType::GoldenBox), after);
        EXPECT_EQ(App().BoostBoxAccumulatedPityByBonusType->at(BonusType::GoldenBox), Pity(0));
        EXPECT_EQ(App().BoostBoxAccumulatedPityByBonusType->at(BonusType::EarningsMultiplier), Pity(3));
    }
}

} // namespace played
