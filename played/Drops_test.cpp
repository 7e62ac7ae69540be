#include <random>

#include "engine/motion/Spline.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/model/economy/Economy.h"
#include "game/track/AEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Twelve blocks and ten places on the road. All cars are equal, so each drop passes some that would merge.
class Drops : public PlayedGame
{
protected:
    static constexpr int Racers = 10, Held = 10, Free = 11; // slots; those before `Held` may race

    Drops()
    {
        Economy& economy = GameMode::Current()->Economy();
        economy.State().PlayerLevel = 15;
        economy.SetLastPlayerLevelRewardedFor(15);
        economy.SetCurrentLastUnitLevelDiscovered(4); // selling the best one would ask first
        RestartGame();
        GameMode::Current()->UnitBoxManager()->Suspend();
        while (GameMode::Current()->SlotManager()->Slots().size() <= Free)
            GameMode::Current()->SlotManager()->AddSlotController(false);
        for (int i = 0; i <= Held; ++i)
            Do("unit 3");
        Do("run 1");
    }

    ABaseSlotController& Slot(int index)
    {
        return *GameMode::Current()->SlotManager()->Slots()[size_t(index)];
    }
    float RandomBetween(float from, float to) { return std::uniform_real_distribution(from, to)(_random); }

    // A random point on the asphalt.
    std::string RandomPointOnRoad()
    {
        const Spline& road = *Scenes::FindComponent<Spline>();
        const Spline::Sample middle = road.SampleAtDistance(RandomBetween(0, road.Length()));
        const glm::vec3 aside = middle.Rotation * glm::vec3(RandomBetween(-45, 45), 0, 0);
        return Point(road.Owner(), middle.Location + aside);
    }
    std::string RandomPointOn(const SceneObject& target)
    {
        const glm::vec2 maxOffset = target.Size() * 0.45f;
        return Point(target,
                     {RandomBetween(-maxOffset.x, maxOffset.x), RandomBetween(-maxOffset.y, maxOffset.y), 0});
    }
    // The point in the form that the driver expects.
    static std::string Point(const SceneObject& object, glm::vec3 localPoint)
    {
        const glm::vec2 screen =
            WorldToScreenPoint(Canvas::Of(object)->WorldCamera(), object.TransformPoint(localPoint));
        const glm::vec2 point = screen * (1080 / Screen::Width());
        return std::to_string(point.x) + "," + std::to_string(point.y);
    }
    void Drop(const std::string& target)
    {
        Do("drag slot:" + std::to_string(Held) + " " + target);
        Do("run 0.5");
    }

private:
    std::mt19937 _random{19};
};

} // namespace

TEST_F(Drops, ReachTheirTargetHoweverManyCarsAreRacing)
{
    DeviceProfile screen = Screen::Profile();
    for (int racers = 0; racers < Racers; ++racers)
    {
        screen.Size.x = racers % 2 == 0 ? 1080 : 2400; // a phone, a desktop
        Screen::SetProfile(screen);
        Do("run 0.5");
        for (int i = 0; i < 10; ++i)
        {
            const std::string road = RandomPointOnRoad();
            Drop(road);
            auto* sent = Slot(Held).ContentAs<SlotUnitController>();
            ASSERT_TRUE(sent && sent->IsEarning()) << "on the road at " << road << ": " << Board();
            sent->SetIsEarning(false);
            Do("run 0.5");

            const std::string block = RandomPointOn(Slot(Free).Owner());
            Drop(block);
            ASSERT_TRUE(!Slot(Held).IsOccupied() && Slot(Free).IsOccupied())
                << "on the empty block at " << block << ": " << Board();
            GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(Slot(Free));
            Do("unit 3");

            const double coins = Coins();
            const std::string bin = RandomPointOn(*Scenes::FindObject("Bin"));
            Drop(bin);
            ASSERT_TRUE(!Slot(Held).IsOccupied() && !Slot(Free).IsOccupied() && Coins() > coins)
                << "on the bin at " << bin << ": " << Board();
            Do("unit 3");
            Do("run 0.5");
        }
        Slot(racers).ContentAs<SlotUnitController>()->SetIsEarning(true);
    }
}

} // namespace played
