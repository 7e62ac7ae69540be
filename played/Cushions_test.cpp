#include "game/board/items/AnimalSlotPillowController.h"
#include "game/board/slots/SlotManager.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Cushions : public PlayedGame
{
protected:
    // Which slots have one out.
    static std::string Out()
    {
        std::string out;
        for (const auto& slot : GameMode::Current()->SlotManager()->Slots())
            out += slot->GetInChildren<AnimalSlotPillowController>()->IsOccupied() ? 'o' : '-';
        return out;
    }
};

} // namespace

TEST_F(Cushions, LieUnderAnimalsThatSit)
{
    for (const char* theme : {"animals", "animals_little"})
    {
        SCOPED_TRACE(theme);
        Do("mode event " + std::string(theme));
        Do(R"(until {"mode": "event"} 10)");
        Do("run 1");
        EXPECT_EQ(Out(), "----");
        Do("unit 3");
        EXPECT_EQ(Out(), "----") << "it comes when the animal is seen";
        Do("run 0.1");
        EXPECT_EQ(Out(), "o---");
        Do("press slot:0");
        Do("move slot:1");
        EXPECT_EQ(Out(), "----") << "the animal hangs in the air";
        Do("move slot:0");
        Do("lift");
        Do("run 0.1");
        EXPECT_EQ(Out(), "----") << "it still flies home";
        Do("run 0.3");
        EXPECT_EQ(Out(), "o---");
        Do("drag slot:0 slot:2");
        Do("run 0.3");
        EXPECT_EQ(Out(), "--o-");
        Do("drag slot:2 bin");
        Do("mode cars");
        Do(R"(until {"mode": "cars"} 10)");
    }
}

} // namespace played
