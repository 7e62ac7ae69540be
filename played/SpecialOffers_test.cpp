#include "engine/core/Assets.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Button.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/offers/SpecialOfferSlot.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/skins/views/vehicles/PlaneViews.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;
using testing::AnyOf;
using testing::Each;
using testing::Ge;
using testing::SizeIs;

constexpr double Hour = 3600;

class SpecialOffers : public PlayedGame
{
protected:
    SpecialOffers()
    {
        Do(R"(remote special_offers_v2 {"shared": {"min_delay_hrs": 116, "min_show_delay_hrs": 6}, "offers_v2": [)"
           R"({"id": "pit_stop", "rq_unit_lvl": 8, "hrs": 2, "discount": 50, "dm": 15, "boxes": 3},)"
           R"({"id": "race_day", "rq_unit_lvl": 10, "hrs": 3, "discount": 60, "dm": 20, "boxes": 4},)"
           R"({"id": "grand_prix", "rq_unit_lvl": 12, "hrs": 4, "discount": 70, "dm": 30, "boxes": 6},)"
           R"({"id": "champion", "rq_unit_lvl": 15, "hrs": 6, "discount": 75, "dm": 40, "boxes": 8}]})");
        RestartGame();
    }

    // Makes this the level of the player's best car, and takes all diamonds away.
    void SetBestCar(int level)
    {
        Do("unit " + std::to_string(level));
        Do("run 1");
        CloseWindows();
        SpendDiamonds();
    }
    void SpendDiamonds() { Currency::Instance()->SpendCurrency(CurrencyID::Diamonds, Diamonds(), true); }
    void CloseWindows()
    {
        for (int i = 0; i < 10 && (IsOpen() || Do("state")["windows"].Size() > 0); ++i)
        {
            _driver.Answer("back");
            Do("run 1");
        }
    }
    // Starts an offer: the player tries to buy a car for diamonds without having any.
    void TriggerOffer()
    {
        Do("tap BuyForDiamonds");
        Do("run 1");
    }
    bool IsOpen() { return Do("state")["windows"].Write().find("\"SpecialOffer\"") != std::string::npos; }
    std::string Running() { return Do("state")["offer"]["id"].Or(std::string()); }

    struct Inventory
    {
        double Diamonds;
        int GoldenBoxes, BestCars;
        friend bool operator==(const Inventory&, const Inventory&) = default;
        friend void PrintTo(const Inventory& inventory, std::ostream* out)
        {
            *out << inventory.Diamonds << " diamonds, " << inventory.GoldenBoxes << " boxes, "
                 << inventory.BestCars << " cars";
        }
    };
    Inventory Count(int bestCar)
    {
        Inventory inventory{Diamonds(), 0, 0};
        const SlotsSO& slots = GameMode::Current()->SaveData().Slots();
        inventory.GoldenBoxes = slots.NumEnqueuedGoldCrates();
        for (const Ref<SlotDataSO>& slot : slots.Slots())
        {
            if (const auto* unit = dynamic_cast<const UnitSO*>(slot->Content()))
                inventory.BestCars += unit->Level == bestCar;
            if (const auto* box = dynamic_cast<const UnitBoxSO*>(slot->Content()))
                inventory.GoldenBoxes += box->BoxQuality == GoldenBox;
        }
        return inventory;
    }
    static Button& Accept() { return *Scenes::FindObject("AcceptButton")->Get<Button>(); }
};

} // namespace

TEST_F(SpecialOffers, StaySpacedApartOverAMonth)
{
    DisableOfflineFailsafe();
    SetBestCar(10);
    std::vector<std::string> started;
    std::map<std::string, double> lastPopUp;
    double lastShown = -1000;
    for (int hour = 0; hour < 30 * 24; hour += 2)
    {
        const std::string before = Running();
        CloseWindows();
        TriggerOffer();
        if (const std::string offer = Running(); offer != before && !offer.empty())
        {
            EXPECT_GE(hour - lastShown, 116) << offer;
            started.push_back(offer);
        }
        if (IsOpen())
        {
            const std::string offer = Running();
            EXPECT_TRUE(!lastPopUp.contains(offer) || hour - lastPopUp[offer] >= 6) << offer;
            lastPopUp[offer] = lastShown = hour;
            // Every third offer is declined.
            Do(started.size() % 3 == 0 ? "tap SpecialOffer/Frame/Close" : "tap AcceptButton");
            Do("run 1");
            EXPECT_FALSE(IsOpen());
            SpendDiamonds();
        }
        Do("sleep 7200");
        Do("run 1");
    }
    ASSERT_THAT(started, SizeIs(Ge(6u)));
    EXPECT_EQ(started.front(), "pit_stop");
    EXPECT_THAT(started, Each(AnyOf("pit_stop", "race_day"))) << "the others want a better car";
}

TEST_F(SpecialOffers, AreWeightedByWhatThePlayerAccepted)
{
    SetBestCar(12);
    const SpecialOffersManager& offers = *SpecialOffersManager::Instance();
    const auto end = [](const char* offer, bool taken) {
        AppDataSO& record = *SaveData::AppData();
        record.RegisterSpecialOfferStarted(offer);
        record.RegisterSpecialOfferShown(offer);
        if (taken)
            record.RegisterSpecialOfferBought(offer);
    };
    using testing::ElementsAre;
    EXPECT_THAT(offers.GetOfferWeights(), ElementsAre(1, 0, 0, 0));
    end("pit_stop", false);
    EXPECT_THAT(offers.GetOfferWeights(), ElementsAre(1 / 3.f, 0, 0, 0)) << "the next one waits";
    end("pit_stop", true);
    EXPECT_THAT(offers.GetOfferWeights(), ElementsAre(0, 2, 0, 0)) << "a new one is worth a try";
    end("race_day", false);
    end("race_day", false);
    EXPECT_THAT(offers.GetOfferWeights(), ElementsAre(0.5f, 0.25f, 0, 0));
    end("race_day", true);
    EXPECT_THAT(offers.GetOfferWeights(), ElementsAre(0, 0, 3, 0)) << "the last one wants car 15";
}

TEST_F(SpecialOffers, GiveEverythingOrNothingWhereverTheGameIsKilled)
{
    SetBestCar(9);
    TriggerOffer();
    ASSERT_TRUE(IsOpen());
    const Inventory before = Count(9);
    const auto killAfter = [&](const std::string& step) {
        Do(step);
        RestartGame(true);
        Do("run 1");
    };
    killAfter("press AcceptButton");
    EXPECT_EQ(Count(9), before);
    ASSERT_EQ(Running(), "pit_stop") << "it continues";

    Do("tap Offer/SpecialOffer");
    Do("run 1");
    Do("press AcceptButton");
    killAfter("lift"); // the frame in which the offer is accepted
    const Inventory delivered{before.Diamonds + 15, before.GoldenBoxes + 3, before.BestCars + 1};
    EXPECT_EQ(Count(9), delivered);
    EXPECT_EQ(Running(), "");
    EXPECT_EQ(SaveData::AppData()->GetNumTimesSpecialOfferBought("pit_stop"), 1);
}

TEST_F(SpecialOffers, AreAcceptedOnlyOnceOnADoubleTap)
{
    std::vector<bool> cancelled;
    auto note = [&](EventSpecialOfferResult& result) { cancelled.push_back(*result.IsCancel); };
    MergerGame::EventAggregator()->Register<EventSpecialOfferResult>(
        {SpecialOffersManager::Instance().Get(), note});
    SetBestCar(9);
    TriggerOffer();
    const Inventory before = Count(9);
    Accept().OnClick.Dispatch();
    Accept().OnClick.Dispatch();
    MergerGame::WindowMgr()->GetTopWindow()->WindowController()->HandleBackKeyPress();
    Do("run 2");
    EXPECT_EQ(Diamonds(), before.Diamonds + 15);
    EXPECT_THAT(cancelled, testing::ElementsAre(false)) << "running out of time is not an answer";
}

TEST_F(SpecialOffers, AreDeliveredInFullEvenIfListenersFail)
{
    SetBestCar(9);
    TriggerOffer();
    const Inventory before = Count(9);
    const auto fail = [](auto&) { throw Error("a listener's mistake"); };
    EventAggregator& events = *MergerGame::EventAggregator();
    events.Register<EventUnitRewardReceived>(fail);
    events.Register<EventRewardCurrencyReceived>(fail);
    events.Register<EventSpecialOfferResult>(fail);
    Do("tap AcceptButton");
    Do("run 1");
    EXPECT_EQ(Count(9), (Inventory{before.Diamonds + 15, before.GoldenBoxes + 3, before.BestCars + 1}));
    EXPECT_FALSE(IsOpen());
    EXPECT_EQ(Do("log")["lines"].Size(), 3u);
}

TEST_F(SpecialOffers, CloseIfTheyExpireWhileTheirWindowOpens)
{
    SetBestCar(9);
    Do("offer 1.2");
    Do("run 1");
    Do("tap Offer/SpecialOffer");
    ASSERT_TRUE(IsOpen());
    Do("run 2");
    EXPECT_FALSE(IsOpen());
}

TEST_F(SpecialOffers, AreDeliveredInFullEvenDuringAModeChange)
{
    SetBestCar(9);
    TriggerOffer();
    const Inventory before = Count(9);
    const Ref<Button> accept = &Accept();
    MainScreenController::ChangeMode(*Assets::Load<GameModeDefinition>("event"));
    for (int frame = 0; frame < 600 && accept; ++frame)
    {
        accept->OnClick.Dispatch();
        _driver.Frame();
    }
    EXPECT_FALSE(IsOpen());
    Do("run 3");
    Do("mode cars");
    Do("run 3");
    EXPECT_EQ(Count(9), (Inventory{before.Diamonds + 15, before.GoldenBoxes + 3, before.BestCars + 1}));
    EXPECT_EQ(SaveData::AppData()->GetNumTimesSpecialOfferBought("pit_stop"), 1);
}

TEST_F(SpecialOffers, AppearOnTheMainGamesScreenAndBoardUntilTheyExpire)
{
    SetBestCar(9);
    const auto isShown = [&](const std::string& path) {
        const SceneObject& object = _driver.FindObject(path);
        const auto* group = object.Get<CanvasGroup>();
        return object.IsActive() && (!group || group->Alpha() > 0.9f);
    };
    const auto expectShown = [&](bool shown) {
        Do("run 1.5");
        EXPECT_EQ(isShown("Offer/SpecialOffer"), shown);
        EXPECT_EQ(isShown("Grid/Offer"), shown);
    };
    expectShown(false);
    Do("offer 600");
    expectShown(true);
    for (const char* before : {"run 1", "tap Grid/Offer"}) // its window closes on the way
    {
        Do(before);
        Do("run 1");
        Do("mode event food");
        Do("run 3");
        EXPECT_FALSE(isShown("Offer/SpecialOffer"));
        Do("mode cars");
        Do("run 3");
        expectShown(true);
    }

    Do("tap Grid/Offer");
    Do("run 1");
    EXPECT_TRUE(IsOpen());
    Do("sleep 700");
    Do("run 2");
    EXPECT_FALSE(IsOpen()) << "its time is over";
    CloseWindows();
    expectShown(false);
}

TEST_F(SpecialOffers, HaveOnePlaceOnTheBoardEvenAfterAVisitToAnotherBoard)
{
    SetBestCar(9);
    Do("offer 600");
    for (const char* mode : {"mode event animals", "mode cars"})
    {
        Do(mode);
        Do("run 5");
    }
    EXPECT_EQ(_driver.FindObject("CarsBoard/Grid").GetAllInChildren<SpecialOfferSlot>().size(), 1u);
}

// Themes that build their vehicles show the offered one with the view that was built last.
TEST_F(SpecialOffers, ShowACompleteVehicleEvenIfThePlayerHurriedPastItsConstruction)
{
    SetBestCar(9);
    Do("offer 6000");
    Do("mode event planes");
    Do(R"(until {"mode": "event"} 10)");
    Do("run 2");
    Do("unit 3");
    Do("unit 3");
    Do("drag slot:0 slot:1");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    Do("run 0.3");
    CloseWindows();
    Do("run 65"); // until the game may interrupt again
    CloseWindows();
    SpendDiamonds();
    TriggerOffer();
    ASSERT_TRUE(IsOpen());
    const SceneObject& plane = _driver.FindObject("SpecialOffer").GetInChildren<APlaneView>()->Owner();
    for (const SceneObject* part : plane.Children())
    {
        const auto* group = part->Get<CanvasGroup>();
        EXPECT_EQ(group ? group->Alpha() : 1, 1) << part->Name();
    }
}

TEST_F(SpecialOffers, ContinueAfterAStartWithoutANetwork)
{
    Do(R"(remote special_offers_v2 {"offers_v2": [{"id": "of_today", "rq_unit_lvl": 8, "hrs": 48}]})");
    RestartGame();
    SetBestCar(9);
    TriggerOffer();
    ASSERT_EQ(Running(), "of_today");
    _game.PassTime(12 * Hour); // the last fetched values have expired
    Do("restart");
    LocalSettings::Set("remote", "failNext", 1);
    Do(R"(until {"screen": "Main"} 10)");
    Do("run 2");
    EXPECT_EQ(Running(), "") << "its content is unknown";
    RestartGame();
    Do("run 2");
    EXPECT_EQ(Running(), "of_today");
}

TEST_F(SpecialOffers, UncoverTheBinWhileACarIsDragged)
{
    SetBestCar(9);
    Do("offer 600");
    Do("run 1.5");
    EXPECT_THAT(_driver.Answer("tap bin"), testing::HasSubstr("is covered by"));
    Do("drag slot:0 bin");
    Do("run 1");
    Do("tap Confirmation/Frame/LeftButton"); // it is the best one
    Do("run 1");
    EXPECT_EQ(Count(9).BestCars, 0);
}

} // namespace played
