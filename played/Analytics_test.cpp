#include "engine/base/Files.h"
#include "engine/core/Assets.h"
#include "engine/services/LocalServices.h"
#include "engine/ui/Canvas.h"
#include "framework/core/EventAggregator.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/economy_ui/buying/FreeUpgradeContext.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/meta/crosspromo/InjectedCrossPromoContext.h"
#include "game/meta/events/EventSummaryModel.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/OfflineEarningsEvents.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/events/WheelEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/windows/WindowID.h"
#include "played/PlayedGame.h"
#include "services/ads/VideoButton.h"
#include "services/analytics/EngagementTime.h"

namespace played
{
namespace
{

using namespace game;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::IsSupersetOf;

// What the game reports to analytics.
class Analytics : public PlayedGame
{
protected:
    explicit Analytics(bool withIntro = false) : PlayedGame(withIntro) {}

    // Each new line: an event's name and parameters, without the time, which varies, or a property of the
    // player, such as "inv_gems = 20".
    std::vector<std::string> NewReports()
    {
        const std::string text = engine::files::Read(_device.Path() + "/analytics.jsonl").value_or("");
        std::vector<std::string> lines;
        for (size_t end; (end = text.find('\n', _readLength)) != text.npos; _readLength = end + 1)
        {
            Json line = Json::Parse(text.substr(_readLength, end - _readLength));
            if (line.Find("property"))
                lines.push_back(line["property"].AsText() + " = " + line["text"].AsText());
            if (!line.Find("event"))
                continue;
            Json parameters = line["parameters"];
            parameters.Remove("timeInGame");
            lines.push_back(line["event"].AsText() + " " + parameters.Write());
        }
        return lines;
    }
    template <class T>
    std::vector<std::string> ReportsOf(T event)
    {
        NewReports();
        MergerGame::EventAggregator()->Trigger(event);
        return NewReports();
    }
    // Each window opens within a second; videos take a little longer.
    void Touch(const std::vector<const char*>& buttons)
    {
        for (const char* button : buttons)
        {
            Do(std::string("tap ") + button);
            Do("run 1");
        }
        Do("run 9");
    }
    void StartWith(const std::string& remote)
    {
        Do("remote " + remote);
        RestartGame();
        _readLength = 0; // each start of the game begins a new file
    }
    static SlotContentManager& SlotContent() { return *GameMode::Current()->SlotContentManager(); }
    static ABaseSlotController& FirstSlot() { return *GameMode::Current()->SlotManager()->Slots().front(); }

private:
    size_t _readLength = 0;
};

class FirstReports : public Analytics
{
protected:
    FirstReports() : Analytics(true) {}
};

} // namespace

TEST_F(Analytics, EachActionHasItsNameAndItsParameters)
{
    OrderedMap<std::string, double> reward;
    reward["gems"] = 2.96;
    reward["speedUp"] = 12.5;

    EXPECT_THAT(
        ReportsOf(EventFreeUnitForVideo(3)),
        ElementsAre(R"(userAction {"actName":"freeUnit","adWatched":1,"actReward":"{\"unitLevel\":\"3\"}",)"
                    R"("currentUnitLevel":1})"));
    EXPECT_THAT(
        ReportsOf(EventBigSaleResult({{nullptr, 8, 4, 3}, BigSaleResultType::Declined})),
        ElementsAre(R"(userAction {"actName":"bigSale","adWatched":0,"actCancel":1,"gemsSpent":0.0,)"
                    R"("actReward":"{\"unitLevel\":\"8\",\"unitCount\":\"4\"}","currentUnitLevel":1})"));
    EXPECT_THAT(ReportsOf(EventFreeGemsClaimResult(5, {}, true)),
                ElementsAre(R"(userAction {"actName":"cars_gemsFree","actCancel":1,"currentUnitLevel":1})"));
    EXPECT_THAT(
        ReportsOf(EventBoostBoxResult(true, {}, false, reward)),
        ElementsAre(
            R"(userAction {"actName":"cars_boostBox","adWatched":1,)"
            R"("actReward":"{\"gems\":\"3\",\"speedUp\":\"12.5\"}","actCancel":0,"currentUnitLevel":1})"));
    EXPECT_THAT(ReportsOf(EventShopUpgradePurchase(UpgradeType::Nitro, 2, 60, 30)),
                ElementsAre(R"(userAction {"actName":"shopUpgrade_purchase","currentUnitLevel":1,)"
                            R"("actContext":"Nitro;2;60;30"})"));
    EXPECT_THAT(
        ReportsOf(EventSpecialOfferResult(3, 10, reward, true, SpecialOfferSource::InSlot)),
        ElementsAre(
            R"(userAction {"actName":"specialOffer_3","actReward":"{\"gems\":\"3\",\"speedUp\":\"12.5\"}",)"
            R"("actCancel":1,"currentUnitLevel":1,"actContext":"InSlot"})"));
    EXPECT_THAT(ReportsOf(EventCrossPromoVidShow("pond", "1", "2", "idle", 0)),
                ElementsAre(R"(userAction {"actName":"crossPromoVidShow","actContext":"pond;1;2;idle",)"
                            R"("currentUnitLevel":1})"));
    EXPECT_THAT(
        ReportsOf(EventCrossPromoResult("", "games.pond", 10, false)),
        ElementsAre(R"(userAction {"actName":"crossPromo","actReward":"{\"gems\":\"10\"}","actCancel":0,)"
                    R"("currentUnitLevel":1,"actContext":"games.pond;Undefined"})",
                    "cross_promo_clicked {}"));
    OrderedMap<RewardType, double> box;
    box[RewardType::TimeSkip] = 30; // minutes
    box[RewardType::Diamonds] = 5;
    EXPECT_THAT(
        ReportsOf(EventFinalMysteryBoxOpened(box)),
        ElementsAre(R"(userAction {"actName":"mysteryBox","adWatched":0,"actReward":"{\"gems\":\"5\",)"
                    R"(\"coinsX5\":\"0\",\"goldBox\":\"0\",\"speedUp\":\"0\",\"timeSkip\":\"1800\"}",)"
                    R"("boxAD":0,"currentUnitLevel":1})"));
    const Ref<velk::RewardInstance> prize = Make<velk::RewardInstance>(
        Assets::Load<velk::ABaseRewardTypeDefinition>("diamonds").Get(), 5, velk::RewardVisualSize());
    EXPECT_THAT(
        ReportsOf(EventLuckyWheelSpin(true, 0, prize.Get())),
        ElementsAre(
            R"(userAction {"actName":"cars_luckyWheel","adWatched":1,"gemsGained":5.0,"gemsSpent":0.0,)"
            R"("actReward":"{\"gems\":\"5\",\"coinsX5\":\"0\",\"goldBox\":\"0\",)"
            R"(\"speedUp\":\"0\",\"timeSkip\":\"0\"}","currentUnitLevel":1})"));
    const Ref<velk::RewardInstance> tenMinutes = Make<velk::RewardInstance>(
        Assets::Load<velk::ABaseRewardTypeDefinition>("time_skip").Get(), 10, velk::RewardVisualSize());
    EXPECT_THAT(ReportsOf(EventLuckyWheelSpin(true, 0, tenMinutes.Get())),
                ElementsAre(HasSubstr(R"(\"timeSkip\":\"600\"})")));
    EXPECT_THAT(
        ReportsOf(EventOfflineEarningsClaimed(true, 5, 3600)),
        ElementsAre(
            "OfflineEarningsAdWatched {}",
            R"(userAction {"actName":"offlineEarnings","adWatched":1,)"
            R"("actContext":"{\"offlineSec\":\"3600\",\"rewMultiplier\":\"5\"}","currentUnitLevel":1})"));
}

// Every event of the catalogue, sent by playing the feature it belongs to.
TEST_F(Analytics, PlayerActionsAreReportedAsTheyHappen)
{
    Do("ads watch");
    Do("unit Leaderboards"); // every feature is open
    Do("run 5");
    DismissReport();
    Do("drag slot:0 track");
    Do("give Diamonds 200");
    const Economy& economy = GameMode::Current()->Economy();
    const int best = economy.CurrentLastUnitLevelDiscovered(), diamondCarLevel = best - 2;
    const std::string atBest = fmt::format(R"("currentUnitLevel":{})", best);
    struct Action
    {
        std::vector<const char*> Touches; // each window opens within a second
        std::string Report;
    };
    const Action catalogue[] = {
        {{"BuyForDiamonds"},
         fmt::format(R"(userAction {{"actName":"cars_unitBought","gemsSpent":{:.1f},"actReward":"{}")",
                     economy.GetUnitDiamondPrice(diamondCarLevel).Value, diamondCarLevel)},
        {{"MainButtons/Shop", "Shop/Frame/FreeGems/ClaimButton"},
         R"(userAction {"actName":"cars_gemsFree","gemsGained":3.0,"actCancel":0)"},
        {{"EarningsBoard/Boost", "SpeedUp/Frame/PurchaseWithDiamondsButton"},
         R"(userAction {"actName":"cars_turbo","adWatched":0,"gemsSpent":3.0,"actReward":"150","turboSpeed":2.0)"},
        {{"EarningsBoard/Boost", "SpeedUp/Frame/VideoButton"},
         R"(video_ad_watched {"context":"cars_SpeedUp"})"},
        {{"MoreFeatures/More", "Menu/Potions", "TimePotions/Frame/Rows/Small/Buy"},
         R"(userAction {"actName":"cars_timePotion","gemsSpent":10.0,"actReward":"{\"timeSkip\":\"1800\"}")"},
        {{"MoreFeatures/More", "Menu/Wheel", "LuckyWheel/Hero/BuySpin"},
         R"(userAction {"actName":"cars_luckyWheel","adWatched":0,"gemsGained":)"},
        {{"MoreFeatures/More", "Menu/Mystery", "Boxes/1"},
         R"(userAction {"actName":"mysteryBox","adWatched":1,"actReward":"{\"gems\":)"},
        {{"MainButtons/Tune", "Upgrades/Frame/List/Content/1/PurchaseButton"},
         R"(userAction {"actName":"shopUpgrade_purchase",)" + atBest + R"(,"actContext":"Track;1;30;30")"},
        {{"MainButtons/Tune", "Upgrades/Frame/List/Content/1/Upgrading/Skip"},
         R"(userAction {"actName":"shopUpgrade_skip",)" + atBest + R"(,"actContext":"Track;1;30;)"},
        {{"MainButtons/Tune", "Upgrades/Frame/List/Content/1/Claim"},
         R"(userAction {"actName":"shopUpgrade_claim",)" + atBest + R"(,"actContext":"Track;1;30;)"},
        {{"QuestsButton", "Quests/Frame/List/Content/1/ClaimableState/ClaimButton"},
         R"("questDouble":0,"questName":"first_prize","resolvedFrom":"questWindow",)" + atBest +
             R"(,"questReward":"{\"timeSkip\":0.0,\"gems\":5.0}")"},
        {{"QuestsButton", "Quests/Frame/List/Content/1/InactiveState/CancelButton",
          "Confirmation/Frame/LeftButton"},
         R"("resolvedFrom":"questCancel",)" + atBest + R"(,"questReward":)"},
        {{"MainButtons/AutoMerge"}, R"(userAction {"actName":"autoPlay","adWatched":0,"actReward":"20")"},
    };
    for (const Action& action : catalogue)
    {
        NewReports();
        Touch(action.Touches);
        EXPECT_THAT(NewReports(), Contains(HasSubstr(action.Report))) << action.Touches.back();
        for (int i = 0; i < 5 && Do("state")["windows"].Size() > 0; ++i)
        {
            Do("back");
            Do("run 1");
        }
    }
    NewReports();
    GameMode::Current()->Economy().AddPlayerXP(
        GameMode::Current()->Economy().GetPlayerNextLevelXPRequirement());
    Do("run 5");
    Do("tap LevelUp/Hero/Continue");
    Do("run 1");
    EXPECT_THAT(NewReports(), Contains(HasSubstr(R"(level_up {"level":2,)" + atBest)));
}

TEST_F(Analytics, BoxesReportHowTheyWereOpened)
{
    Do("ads watch");
    Do("give Diamonds 100");
    GameMode::Current()->UnitBoxManager()->Suspend();
    const auto boost = []() -> Ref<ABoxSO> { return Make<BoostBoxSO>(BonusType::GoldenBox); };
    const auto rate = []() -> Ref<ABoxSO> { return Make<RateBoxSO>(); };
    const auto code = []() -> Ref<ABoxSO> { return Make<PromoCodeBoxSO>(); };
    const struct
    {
        std::function<Ref<ABoxSO>()> Box;
        std::vector<const char*> Touches;
        const char* Report;
    } cases[] = {
        {boost,
         {"Box/Frame/PurchaseWithDiamondsButton"},
         R"({"actName":"cars_boostBox","adWatched":0,"gemsSpent":5.0,)"
         R"("actReward":"{\"goldBox\":\"4\",\"coinsX5\":\"0\"}","actCancel":0,"currentUnitLevel":1})"},
        {boost,
         {"Box/Frame/VideoButton"},
         R"({"actName":"cars_boostBox","adWatched":1,"gemsSpent":0.0,)"
         R"("actReward":"{\"goldBox\":\"4\",\"coinsX5\":\"0\"}","actCancel":0,"currentUnitLevel":1})"},
        {boost,
         {"Box/Frame/Close"},
         R"({"actName":"cars_boostBox","actReward":"{\"goldBox\":\"4\",\"coinsX5\":\"0\"}",)"
         R"("actCancel":1,"currentUnitLevel":1})"},
        {rate,
         {"RateApp/Frame/Stars/4", "RateApp/Frame/SendRatingButton"},
         R"({"actName":"rateBox","actContext":"4","gemsGained":0.0,"actReward":"{\"goldBox\":\"5\"}",)"
         R"("actCancel":0,"currentUnitLevel":1})"},
        {rate,
         {"RateApp/Frame/Close"},
         R"({"actName":"rateBox","gemsGained":0.0,"actReward":"{\"goldBox\":\"5\"}",)"
         R"("actCancel":1,"currentUnitLevel":1})"},
        {code,
         {"PromoCodeOffer/Frame/Close"},
         R"({"actName":"codeBox","gemsGained":0.0,"actReward":"{\"gems\":\"5\"}",)"
         R"("actCancel":1,"currentUnitLevel":1})"},
        {code,
         {"GetTheCodeVideoButton"},
         R"({"actName":"codeBox","gemsGained":5.0,"actReward":"{\"gems\":\"5\"}",)"
         R"("adWatched":1,"actCancel":0,"currentUnitLevel":1})"},
    };
    for (const auto& [box, touches, report] : cases)
    {
        SCOPED_TRACE(report);
        SlotContent().ClearAllSlots();
        SlotContent().SpawnItemInSlot(box(), FirstSlot(), false);
        Do("run 1");
        NewReports();
        Touch({"slot:0"});
        Touch(touches);
        EXPECT_THAT(NewReports(), Contains(std::string("userAction ") + report));
        MergerGame::WindowMgr()->CloseAllWindowsImmediately();
    }
}

TEST_F(Analytics, OffersMadeWithAPurchaseReportTheirOutcome)
{
    StartWith(R"(big_sale_config {"Enabled":true,"OfferedUnitCount":3,"DiamondCost":3,"TriggerChance":1,)"
              R"("MinUnitLevel":1,"CooldownSeconds":0})");
    Do("ads watch");
    Do("give Coins 10000");
    Do("give Diamonds 100");
    const struct
    {
        const char *Button, *Sale, *Upgrade;
    } answers[] = {
        {"VideoRewardButton", R"("adWatched":1,"actCancel":0,"gemsSpent":0.0)",
         R"("adWatched":1,"gemsSpent":0.0,"actReward":"6","actCancel":0)"},
        {"DiamondRewardButton", R"("adWatched":0,"actCancel":0,"gemsSpent":3.0)",
         R"("adWatched":0,"gemsSpent":3.0,"actReward":"6","actCancel":0)"},
        {"Close", R"("adWatched":0,"actCancel":1,"gemsSpent":0.0)", R"("actReward":"6","actCancel":1)"},
    };
    for (const auto& [button, sale, upgrade] : answers)
    {
        SlotContent().ClearAllSlots();
        Do("run 1");
        NewReports();
        Touch({"MainButtons/Buy", fmt::format("BigSale/Frame/{}", button).c_str()});
        EXPECT_THAT(NewReports(),
                    Contains(fmt::format(R"(userAction {{"actName":"bigSale",{},)"
                                         R"("actReward":"{{\"unitLevel\":\"1\",\"unitCount\":\"3\"}}",)"
                                         R"("currentUnitLevel":1}})",
                                         sale)));
    }
    SlotContent().ClearAllSlots();
    Do("unit 8"); // the shop sells the fifth car
    Do("run 5");
    DismissReport();
    for (const auto& [button, sale, upgrade] : answers)
    {
        MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::FreeUpgrade,
                                                  FreeUpgradeContext{5, GameMode::Current(), &FirstSlot()});
        Do("run 1");
        Touch({fmt::format("FreeUpgrade/Frame/{}", button).c_str()});
        EXPECT_THAT(NewReports(),
                    Contains(fmt::format(
                        R"(userAction {{"actName":"cars_unitUpgrade",{},"currentUnitLevel":8}})", upgrade)));
    }
}

TEST_F(Analytics, ProgressAndAbsencesAreReported)
{
    Do("ads watch");
    Do("unit 10");
    Do("run 5");
    DismissReport();
    EXPECT_THAT(NewReports(), IsSupersetOf({R"(newMaxMerge {"mergeNumber":10,"userLevel":1})",
                                            "max_merge = 10", "main_reached_unit_10 {}"}));
    Do("drag slot:0 track");
    Currency::Instance()->SetCoins(0);
    Do("run 1");
    Touch({"MainButtons/Free/Button"});
    EXPECT_THAT(
        NewReports(),
        Contains(HasSubstr(R"(userAction {"actName":"freeUnit","adWatched":1,"actReward":"{\"unitLevel)")));
    Do("sleep 7200");
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Do("run 2");
    EXPECT_THAT(NewReports(), Contains("OfflineEarningsShown {}"));
    Touch({"OfflineEarnings/Frame/VideoRewardButton"});
    EXPECT_THAT(NewReports(),
                IsSupersetOf({R"(userAction {"actName":"offlineEarnings","adWatched":1,)"
                              R"("actContext":"{\"offlineSec\":\"7200\",\"rewMultiplier\":\"2\"}",)"
                              R"("currentUnitLevel":10})",
                              "OfflineEarningsAdWatched {}"}));

    Touch({"ClaimCurrency/Hero/Continue"});
    Do("offer 600");
    Touch({"Offer/SpecialOffer"});
    const double before = Diamonds();
    Touch({"AcceptButton"});
    EXPECT_THAT(NewReports(),
                IsSupersetOf({HasSubstr(R"("actCancel":0,"currentUnitLevel":10,"actContext":"IconOnRight"})"),
                              HasSubstr(fmt::format("inv_gems = {}", Diamonds()))}));
    EXPECT_NE(Diamonds(), before);
}

TEST_F(FirstReports, IncludeTutorialProgress)
{
    Do("run 2");
    EXPECT_THAT(NewReports(), Contains(R"(tutorial_progress {"type":"intro","step":0})"));
    FollowTutorial();
    Do("run 3");
    EXPECT_THAT(NewReports(), Contains(R"(tutorial_progress {"type":"intro","step":1})"));
}

TEST_F(Analytics, EachVideoButtonOfTheMainScreenHasALocationId)
{
    Do("unit 12");
    Do("run 5");
    const auto buttons = GameMode::Current()->MainCanvas()->Owner().GetAllInChildren<velk::VideoButton>(true);
    EXPECT_GT(buttons.size(), 2u);
    for (const velk::VideoButton* button : buttons)
        EXPECT_NE(button->LocationID, "") << button->Owner().Path();
}

TEST_F(Analytics, InterstitialsAreCounted)
{
    SaveData::AppData()->NumTimesOfflineEarningsPresented = 1;
    StartWith(R"(interstitial_config {"CooldownOnGameLoaded":5,"CooldownAfterInter":30})");
    Do("run 15");
    EXPECT_THAT(NewReports(), Contains("ad_inter_0001 {}"));
    Do("tap LocalAd/Close");
    Do("run 40");
    EXPECT_THAT(NewReports(), IsSupersetOf({"ads_watched_inter = 2", "ad_inter_0002 {}"}));
}

TEST_F(Analytics, OtherGamesThatWereTriedAreReported)
{
    Do("unit 9");
    Do("run 63");
    NewReports();
    Touch({"CornerVideo/Screen/Clip"});
    const std::string clip = R"("actReward":"{\"gems\":\"10\"}",)"
                             R"("actContext":"reef;periglub_clip;periglub_line;idle","currentUnitLevel":9})";
    EXPECT_THAT(NewReports(), Contains(R"(userAction {"actName":"crossPromoVidClick",)" + clip));
    LocalPackageQuery::Install("com.example.periglub");
    Do("back");
    Do("sleep 60");
    Do("run 2");
    Touch({"ClaimCrossPromo/Hero/Continue"});
    EXPECT_THAT(NewReports(),
                Contains(R"(userAction {"actName":"crossPromoVidReward","gemsGained":10.0,)" + clip));

    const Ref<CrossPromotionManager> games = velk::AGame::Service<CrossPromotionManager>();
    const auto game = games->CrossPromotionResourcePackages().at(1);
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::InjectedCrossPromo,
                                              InjectedCrossPromoContext{game, "_lowFunds", true, true});
    Do("run 1");
    Touch({"InjectedCrossPromo/Store/Download"});
    LocalPackageQuery::Install(game->AppPackage);
    Do("back");
    Do("sleep 60");
    Do("run 2");
    Touch({"ClaimCrossPromo/Hero/Continue"});
    const std::string reward = fmt::format(R"("actReward":"{{\"gems\":\"{}\"}}",)", game->Reward().Value);
    const std::string context = fmt::format(R"("actContext":"{};Window_lowFunds"}})", game->AppPackage);
    const std::vector<std::string> reports = NewReports();
    EXPECT_THAT(reports, Contains(R"(userAction {"actName":"crossPromo",)" + reward +
                                  R"("actCancel":0,"currentUnitLevel":9,)" + context));
    EXPECT_THAT(reports, Contains("cross_promo_clicked {}"));
    EXPECT_THAT(reports,
                Contains(fmt::format(R"(userAction {{"actName":"crossPromoReward","gemsGained":{:.1f},)",
                                     game->Reward().Value) +
                         reward + R"("currentUnitLevel":9,)" + context));
}

TEST_F(Analytics, EventsReportThePlayersProgress)
{
    const auto sleepUntilNextStep = [this] {
        Do("sleep " + std::to_string(Do("state")["event"]["seconds"].As<double>() - 0.5));
        Do("run 2");
    };
    DisableOfflineFailsafe();
    Do("unit Events");
    Do("run 1");
    sleepUntilNextStep();
    Do("ads none");
    Do("tap EventButton");
    Do(R"(until {"mode": "event"} 10)");
    Do("run 2");
    Discover(2);
    NewReports();
    sleepUntilNextStep();
    Do(R"(until {"windows": ["EventOver"]} 30)");
    Do("run 1");
    Touch({"ClaimRewardsButton"});
    EXPECT_THAT(NewReports(),
                Contains(R"(userAction {"actName":"liveOpsFinished","gemsGained":30.0,)"
                         R"("actReward":"{\"gems\":\"30\"}","actContext":"{\"gameMode\":\"food\",)"
                         R"(\"maxUnitLvl\":\"2\",\"clickedCP\":\"0\"}","currentUnitLevel":)" +
                         std::to_string(UnlockLevel("Events")) + "}"));
}

TEST_F(Analytics, EventsAreReportedHoweverTheirSummaryIsClosed)
{
    const EventSummaryModel summary{AEventManager::Instance()->GetEventByID("food"), 5, 1, 1, 0, 0, 0};
    for (const char* answer : {"tap ClaimRewardsButton", "tap EventOver/Frame/Close", "back"})
    {
        MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::EventOver, summary);
        Do("run 1");
        NewReports();
        Do(answer);
        Do("run 1");
        EXPECT_THAT(NewReports(), ElementsAre(HasSubstr(R"("actName":"liveOpsFinished")"))) << answer;
    }
}

TEST_F(Analytics, AFailingReportDoesNotStopTheGame)
{
    EXPECT_NO_THROW(ReportsOf(EventLuckyWheelSpin(true, 0, nullptr))); // the prize is missing
    EXPECT_EQ(Do("log")["lines"].Size(), 1u);
}

TEST_F(Analytics, EngagementCountsOnlyTimeInTheForeground)
{
    const int64_t before = velk::Engagement::Time().value();
    Do("run 100");
    Do("sleep 3600");
    Do("run 20");
    EXPECT_NEAR(double(velk::Engagement::Time().value() - before), 120, 2);
    RestartGame(true); // a kill costs half a minute at most
    EXPECT_GE(velk::Engagement::Time().value() - before, 90);
}

TEST_F(Analytics, FirstMinutesAreReportedAndEventsAreKeptSeparate)
{
    EXPECT_THAT(NewReports(), Contains("new_user {}"));
    Do("unit 1");
    Do("unit 1");
    Do("drag slot:0 slot:1");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 5)");
    Do("run 3");
    EXPECT_THAT(NewReports(), Contains(R"(newMaxMerge {"mergeNumber":2,"userLevel":1})"));
    Do("tap NewUnitDiscovered/Hero/Continue");
    Do("run 1");
    DismissReport();

    Do("mode event");
    Do(R"(until {"mode": "event"} 10)");
    Do("run 2");
    EXPECT_THAT(ReportsOf(EventFreeUnitForVideo(3)), IsEmpty());
    EXPECT_THAT(ReportsOf(EventUnitBoughtForDiamonds(7, 4)),
                ElementsAre(R"(userAction {"actName":"food_unitBought","gemsSpent":7.0,"actReward":"4"})"));
}

} // namespace played
