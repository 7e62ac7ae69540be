#include <glm/geometric.hpp>

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/freeplacement/ZooAnimalWalk.h"
#include "game/board/freeplacement/ZooSlotManager.h"
#include "game/board/freeplacement/ZooSlotUnitController.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/model/values/UnitRelativeSizeHelper.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Positions are in canvas units, from the middle of the meadow.
class Zoo : public PlayedGame
{
protected:
    Zoo()
    {
        Do("remote free_unit_box_frequency 100000");
        RestartGame();
        Do("mode event zoo");
        Do(R"(until {"mode": "event"} 10)");
        Do("run 2");
    }
    static ZooSlotManager& Meadow()
    {
        return dynamic_cast<ZooSlotManager&>(*GameMode::Current()->SlotManager());
    }
    static ABaseSlotController& Slot(int index) { return Meadow().GetSlotController(index); }
    static ZooAnimalWalk& Walk(int index) { return *Slot(index).Get<ZooAnimalWalk>(); }
    static glm::vec2 PositionOf(int index) { return Slot(index).Owner().LocalPosition(); }
    static void Put(int index, glm::vec2 position) { Slot(index).Owner().SetLocalPosition({position, 0}); }
    static std::string PointAt(glm::vec2 position)
    {
        const SceneObject& meadow = *Meadow().SlotParent();
        const glm::vec2 pixel = ScreenRectOf(meadow, Canvas::Of(meadow)->WorldCamera()).Center() + position;
        return std::to_string(int(pixel.x)) + "," + std::to_string(int(pixel.y));
    }
    static bool AreAllInside()
    {
        const Rect area = Meadow().GetClampRect();
        return std::ranges::all_of(Meadow().Slots(), [&](const auto& slot) {
            const glm::vec2 position = slot->Owner().LocalPosition();
            return position == glm::clamp(position, area.Min, area.Max());
        });
    }
};

} // namespace

TEST_F(Zoo, AnimalsStayWhereTheyAreDropped)
{
    Do("unit 1");
    Do("run 0.5");
    Put(0, {0, 0});
    Do("press slot:0");
    Do("move " + PointAt({150, 200}));
    EXPECT_EQ(Walk(0).CurrentLocation(), nullptr) << "it is in the air";
    Do("lift");
    Do("run 0.5");
    EXPECT_NEAR(glm::distance(PositionOf(0), glm::vec2(150, 200)), 0, 30);
    EXPECT_EQ(Walk(0).CurrentLocation(), &Meadow().GetCellByPoint(PositionOf(0)));

    Do("drag slot:0 " + PointAt({-530, 0}));
    Do("run 0.5");
    EXPECT_FLOAT_EQ(PositionOf(0).x, Meadow().GetClampRect().Min.x) << "the fence is in the way";
}

TEST_F(Zoo, TouchesPickTheFrontmostOrNearestAnimal)
{
    Do("unit 1");
    Do("unit 3");
    Do("run 2");
    struct Case
    {
        glm::vec2 Hedgehog, Penguin;
        int Taken;
    };
    for (const auto& [hedgehog, penguin, taken] : {Case{{0, 0}, {0, -60}, 1},
                                                   {{0, 0}, {0, 60}, 0},
                                                   {{-140, 0}, {155, 0}, 0},
                                                   {{-155, 0}, {120, 0}, 1}})
    {
        Put(0, hedgehog);
        Put(1, penguin);
        Do("press " + PointAt({0, 0}));
        EXPECT_EQ(SlotDragEvents::CurrentlyDraggedSlot(), &Slot(taken)) << hedgehog.x << ", " << penguin.y;
        Do("lift");
    }
}

TEST_F(Zoo, EqualAnimalsMergeWhereTheyMeet)
{
    for (int level : {1, 3, 1})
        Do("unit " + std::to_string(level));
    Do("run 0.5");
    Put(0, {-200, 0});
    Put(1, {0, 0});
    Put(2, {200, 0});
    Do("drag slot:0 slot:1");
    EXPECT_EQ(Board(), "1* 3* 1* - ") << "different animals don't change places";
    Do("drag slot:0 slot:2");
    EXPECT_EQ(Board(), "- 3* 2* - ");
}

TEST_F(Zoo, AutoMergeFindsMatchingAnimals)
{
    for (int level : {1, 2, 1})
        Do("unit " + std::to_string(level));
    Do("run 0.5");
    GameMode::Current()->AutoHandManager()->AddSeconds(30);
    Do("run 20");
    EXPECT_THAT(Board(), testing::HasSubstr("3*")) << "two of level 1, then two of level 2";
}

TEST_F(Zoo, AnimalsTooCloseTogetherArePushedApart)
{
    Do("unit 1");
    Do("unit 1");
    Do("run 0.5");
    Put(0, {0, 0});
    Put(1, {0, 0});
    Do("run 4");
    EXPECT_GT(glm::distance(PositionOf(0), PositionOf(1)), 100);

    Put(0, {0, -10}); // in front
    Put(1, {40, 0});
    Do("press slot:0");
    Do("move " + PointAt({-10, 0}));
    const glm::vec2 other = PositionOf(1);
    Do("run 1");
    EXPECT_EQ(PositionOf(1), other) << "an animal in the air pushes no others";
    Do("lift");
}

TEST_F(Zoo, AnimalsWalkInStepsAndFaceTheirDirection)
{
    Do("unit 1");
    Do("run 0.5");
    Put(0, {-100, 0});
    auto& animal = *Slot(0).ContentAs<ZooSlotUnitController>();
    EXPECT_TRUE(Walk(0).TryWalkTo({20, 0}));
    Do("run 0.55");
    EXPECT_TRUE(Walk(0).IsWalking());
    EXPECT_EQ(PositionOf(0).x, -40) << "half of the way, and a rest";
    EXPECT_TRUE(animal.IsFlipped()) << "it was drawn looking to the left";
    Do("run 0.8");
    EXPECT_FALSE(Walk(0).IsWalking());
    EXPECT_EQ(PositionOf(0).x, 20);

    Walk(0).TryWalkTo({-200, 0});
    Do("run 0.3");
    EXPECT_FALSE(animal.IsFlipped());
    Walk(0).SetIsTargetedByHand(true);
    const glm::vec2 stopped = PositionOf(0);
    Do("run 40");
    EXPECT_LT(glm::distance(PositionOf(0), stopped), 20) << "a hand points at it";
    Walk(0).SetIsTargetedByHand(false);
    Do("run 35");
    EXPECT_NE(PositionOf(0), stopped);
    EXPECT_TRUE(AreAllInside());
}

TEST_F(Zoo, AnimalsThatWalkOffInAHopLandAgain)
{
    Do("unit 1");
    Do("run 0.5");
    Put(0, {-30, 0});
    SceneObject& view = *Slot(0).Content()->Owner().Find("Body/Flip/View");
    view.Get<Animator>()->SetTrigger("Earned");
    Do("run 0.2");
    EXPECT_GT(view.Find("Home")->LocalPosition().y, 20);
    EXPECT_TRUE(Walk(0).TryWalkTo({20, 0}));
    Do("run 1.2");
    EXPECT_FALSE(Walk(0).IsWalking());
    EXPECT_EQ(view.Find("Home")->LocalPosition().y, 0);
}

TEST_F(Zoo, WalkingAnimalsAreNotPushed)
{
    for (int level : {1, 2, 3}) // no hand points at a pair
        Do("unit " + std::to_string(level));
    Do("run 0.5");
    Put(0, {-200, 0});
    Put(1, {-120, 20}); // both stand in its way
    Put(2, {100, -20});
    ASSERT_TRUE(Walk(0).TryWalkTo({200, 0}));
    Do("run 0.1");
    for (float before = PositionOf(0).x; Walk(0).IsWalking(); before = PositionOf(0).x)
    {
        Do("run 0.05");
        ASSERT_GE(PositionOf(0).x, before);
    }
    EXPECT_GT(PositionOf(0).x, 190);
}

TEST_F(Zoo, TheMeadowFollowsTheScreenAndForgetsRemovedAnimals)
{
    for (int level : {1, 2, 3, 4})
        Do("unit " + std::to_string(level));
    Do("run 20");
    EXPECT_EQ(Meadow().KDTree().Population(), 4);
    const DeviceProfile phone = Screen::Profile();
    for (float height : {2400.f, 1920.f})
    {
        DeviceProfile other = phone;
        other.Size.y = height;
        Screen::SetProfile(other);
        Do("run 0.1");
        EXPECT_TRUE(AreAllInside()) << height;
        EXPECT_EQ(Meadow().KDTree().Population(), 4) << height;
    }
    EXPECT_EQ(UnitRelativeSizeHelper::Instance().CurrentMaxSize(), 1.17f);
    EXPECT_NEAR(Do("tree Path/NorthWest")["rect"][2].As<float>(), 160 / 1.17, 1) << "the path is as far away";
    Do("drag slot:2 bin");
    Do("run 1");
    EXPECT_EQ(Meadow().KDTree().Population(), 3);

    Do("mode cars");
    Do(R"(until {"mode": "cars"} 10)");
    EXPECT_EQ(UnitRelativeSizeHelper::Instance().CurrentMaxSize(), 0);
    EXPECT_EQ(UnitRelativeSizeHelper::Instance().GlobalMultiplier(), 1);
}

} // namespace played
