#include <fmt/format.h>

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Screen.h"
#include "framework/data/currency/Currency.h"
#include "game/board/slots/SlotManager.h"
#include "game/board/themes/AnimalSlotPillowController.h"
#include "game/board/themes/DwarfMiner.h"
#include "game/board/themes/MachineSlotUnits.h"
#include "game/board/themes/SharkView.h"
#include "game/model/economy/Economy.h"
#include "game/shell/displays/CurrencyAddDisplay.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/views/SpriteUnitViews.h"
#include "game/track/ABaseEarningArea.h"
#include "game/track/scenery/ClickableBonus.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Themes without a road: their units earn in their slots.
class Roadless : public PlayedGame
{
protected:
    Roadless()
    {
        Do("remote free_unit_box_frequency 100000");
        RestartGame();
    }
    void Enter(const std::string& theme)
    {
        Do("mode event " + theme);
        Do(R"(until {"mode": "event"} 10)");
        Do("run 2");
    }
    template <class T>
    static T& In(int slot)
    {
        const auto& slots = GameMode::Current()->SlotManager()->Slots();
        return *slots[size_t(slot)]->Owner().GetInChildren<T>(true);
    }
    static bool IsPillowPressed(int slot)
    {
        return In<AnimalSlotPillowController>(slot).Get<Animator>()->GetBool("IsOccupied");
    }
    // A guest's face, as a point for the driver.
    std::string FaceOf(const SceneObject& figure)
    {
        const glm::vec3 face = figure.TransformPoint({0, 100, 0});
        const glm::vec2 point =
            Screen::Size() / 2.f + glm::vec2(_driver.FindObject("MainCanvas").InverseTransformPoint(face));
        return fmt::format("{:.0f},{:.0f}", point.x, point.y);
    }
    const ClickableBonus* GuestInSight(float reach = 440)
    {
        const SceneObject& canvas = _driver.FindObject("MainCanvas");
        for (const ClickableBonus* guest : Scenes::FindComponents<ClickableBonus>())
        {
            const SceneObject& object = guest->Owner();
            const glm::vec3 middle = object.TransformPoint({object.GetRect().Center(), 0});
            if (std::abs(canvas.InverseTransformPoint(middle).x) < reach)
                return guest;
        }
        return nullptr;
    }
    int SecondsToNextGuest(int maxSeconds)
    {
        int waited = 0;
        for (; waited < maxSeconds && !GuestInSight(); waited += 5)
            Do("run 5");
        return waited;
    }
};

} // namespace

TEST_F(Roadless, UnitsAreAssembledByTheirLevel)
{
    Enter("reef");
    Do("unit 1");
    Do("unit 1");
    EXPECT_EQ(In<SharkView>(0).Body->GetSprite()->Name(), "sharks_01_body");
    Do("drag slot:0 slot:1");
    Do("run 1");
    EXPECT_EQ(In<SharkView>(1).Body->GetSprite()->Name(), "sharks_02_body");
    EXPECT_EQ(
        GameMode::Current()->SlotManager()->Slots()[1]->Owner().GetAllInChildren<SharkView>(true).size(), 1u)
        << "the old one went back to its pool";
}

TEST_F(Roadless, NoPlaceholdersRemainOnceAllSlotsAreBuilt)
{
    Enter("reef");
    GameMode& mode = *GameMode::Current();
    const auto areAllFilled = [&] {
        return std::ranges::none_of(
            mode.SlotManager()->SlotParent()->Children(),
            [](const SceneObject* child) { return child->Name() == "PaddingSlot" && child->IsActive(); });
    };
    EXPECT_FALSE(areAllFilled());
    while (int(mode.SlotManager()->Slots().size()) < mode.Economy().MaxMergeSlots())
        mode.SlotManager()->AddSlotController(true);
    Do("run 5");
    EXPECT_TRUE(areAllFilled());
}

TEST_F(Roadless, ProgressBarsAppearOnceTheirUnitHasLanded)
{
    Enter("reef");
    Do("tap MainButtons/Buy");
    const auto& bar = *_driver.FindObject("ReefUnit/Progress").Get<CanvasGroup>();
    EXPECT_EQ(bar.Alpha(), 0) << "the slot is still empty";
    Do("run 1");
    EXPECT_EQ(bar.Alpha(), 1);
}

TEST_F(Roadless, NewUnitsDontShowWhatMergedOnesEarned)
{
    Enter("reef");
    const auto risingAmounts = [](size_t slot) {
        const ABaseSlotController& controller = *GameMode::Current()->SlotManager()->Slots()[slot];
        return controller.Owner().GetAllInChildren<CurrencyAddDisplay>().size();
    };
    Do("unit 1");
    Do("unit 1");
    while (risingAmounts(0) == 0 || risingAmounts(1) == 0)
        _driver.Frame();
    Do("drag slot:0 slot:1");
    Do("run 1");
    Do("unit 1");
    Do("run 0.1");
    EXPECT_EQ(risingAmounts(0), 0u);
}

TEST_F(Roadless, TheBestUnitShowsNoMergeHint)
{
    Enter("reef");
    const int best = GameMode::Current()->Definition()->GetMaxUnitLevel();
    for (const auto& [level, hasHint] : {std::pair(1, true), {best, false}})
    {
        Do("unit " + std::to_string(level));
        Do("run 5");
        DismissReport();
        Do("press slot:" + std::to_string(level == best));
        Do("run 0.5");
        EXPECT_EQ(_driver.FindObject("MainButtons/DragHint").Get<CanvasGroup>()->Alpha() > 0.5f, hasHint);
        Do("lift");
    }
}

TEST_F(Roadless, MachinesPayAfterTheirShot)
{
    Enter("battle");
    Do("unit 1");
    ABaseEarningArea& area = *GameMode::Current()->EarningArea();
    bool hasPaid = false;
    const Action<double> listener([&](double) { hasPaid = true; });
    area.OnFinishReached.Add(listener);
    while (!hasPaid)
        _driver.Frame();
    const auto amounts = [this] { return _driver.FindObject("BattleUnit/Payout").ChildCount(); };
    EXPECT_TRUE(In<Tanks2SlotUnitController>(0).GetInChildren<Animator>());
    EXPECT_EQ(amounts(), 0) << "the shot is still in the gun";
    Do("run 0.3");
    EXPECT_EQ(amounts(), 1);
    area.OnFinishReached.Remove(listener);
}

TEST_F(Roadless, PillowsArePressedByTheAnimalOnThem)
{
    Enter("animals");
    Do("unit 1");
    Do("run 0.5");
    EXPECT_TRUE(IsPillowPressed(0));
    EXPECT_FALSE(IsPillowPressed(1));
    EXPECT_FALSE(In<AnimalViewNew>(0).PillowParts->IsActive()) << "one pillow is enough";

    Do("press slot:0");
    Do("move slot:1");
    EXPECT_FALSE(IsPillowPressed(0)) << "the animal is in the air";
    Do("lift");
    Do("run 0.5");
    EXPECT_FALSE(IsPillowPressed(0));
    EXPECT_TRUE(IsPillowPressed(1));
}

TEST_F(Roadless, TheDwarfDigsWhileGemsEarnAndSpeedsUpOnPurchases)
{
    Enter("gems");
    auto& miner = *_driver.FindObject("World/Miner").Get<DwarfMiner>();
    EXPECT_FALSE(miner.Get<Animator>()->GetBool("IsWorking"));
    Do("run 5");
    EXPECT_FLOAT_EQ(miner.CurrentSpeed(), miner.BaseSpeed);
    Do("tap MainButtons/Buy");
    EXPECT_GT(miner.CurrentSpeed(), miner.BaseSpeed + 0.1f);
    Do("run 12");
    EXPECT_TRUE(miner.Get<Animator>()->GetBool("IsWorking"));
}

TEST_F(Roadless, GuestsPayOnlyOnce)
{
    Enter("battle");
    Do("unit 2");
    double paid = 0;
    const Action<CurrencyAmount> listener([&](CurrencyAmount amount) { paid += amount.Value; });
    ClickableBonus::OnTaken().Add(listener);
    const double before = Do("state")["currencies"]["EventCoins"].As<double>();
    EXPECT_FALSE(GuestInSight(660)) << "or each start would bring one";
    SecondsToNextGuest(620);
    const std::string touch = "tap " + FaceOf(*GuestInSight()->Owner().Find("Figure"));
    Do(touch);
    const double perMinute = 60 * GameMode::Current()->EarningArea()->GetCurrentEarningsSumFromAllSlots();
    EXPECT_GE(paid, 1.4 * perMinute);
    EXPECT_LE(paid, 5.1 * perMinute);
    EXPECT_GE(Do("state")["currencies"]["EventCoins"].As<double>(), before + paid);

    const double once = paid;
    Do(touch);
    EXPECT_EQ(paid, once);
    ClickableBonus::OnTaken().Remove(listener);
}

TEST_F(Roadless, GuestsDoNotPayAgainAfterAVisitToAnotherMode)
{
    Enter("muscle");
    SecondsToNextGuest(620);
    int gifts = 0;
    const Action<CurrencyAmount> listener([&](CurrencyAmount) { ++gifts; });
    ClickableBonus::OnTaken().Add(listener);
    auto tapGuest = [&] { Do("tap " + FaceOf(*GuestInSight()->Owner().Find("Guest/Figure"))); };
    tapGuest();
    Do("mode cars");
    Do(R"(until {"mode": "cars"} 10)");
    Enter("muscle");
    tapGuest();
    EXPECT_EQ(gifts, 1);
    ClickableBonus::OnTaken().Remove(listener);
}

TEST_F(Roadless, GuestsKeepPaceWithTheGroundAfterAVisitToAnotherMode)
{
    Enter("tanks");
    Do("mode cars");
    Do(R"(until {"mode": "cars"} 10)");
    Do("mode event");
    Do(R"(until {"mode": "event"} 10)");
    Do("run 2");
    const auto pace = [] {
        return Scenes::FindComponent<ClickableBonus>()->Get<Animator>()->GetFloat("WalkSpeedMultiplier");
    };
    const float before = pace();
    Do("turbo 60");
    Do("run 0.1");
    EXPECT_GT(pace(), 1.4f * before);
}

TEST_F(Roadless, GuestsOnARoadAreRareAndDoNotBlockIt)
{
    Enter("muscle");
    Do("unit 2");
    Do("run 340");
    EXPECT_FALSE(GuestInSight());
    ASSERT_LT(SecondsToNextGuest(280), 280);
    Do("drag slot:0 " + FaceOf(*GuestInSight()->Owner().Find("Guest/Figure")));
    EXPECT_THAT(Board(), testing::StartsWith("2* "));
}

} // namespace played
