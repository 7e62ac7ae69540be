#include "played/PlayedGame.h"

namespace played
{
namespace
{

class NewCar : public PlayedGame
{
protected:
    bool IsActive(const std::string& path) { return Do("tree " + path + " 0")["active"].As<bool>(); }
};

} // namespace

// The window is kept for the next time, and must begin anew.
TEST_F(NewCar, EachIsBuiltAndCelebrated)
{
    Do("unit 3");
    Do("unit 3");
    for (int level : {4, 5})
    {
        Do("drag slot:0 slot:1");
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
        Do("run 0.3");
        EXPECT_TRUE(IsActive("NewCar/Old1")) << level;
        EXPECT_FALSE(IsActive("NewUnitDiscovered/Confetti")) << level;
        Do("run 2");
        EXPECT_FALSE(IsActive("NewCar/Old1")) << level;
        EXPECT_TRUE(IsActive("NewUnitDiscovered/Confetti")) << level;
        Do("tap NewUnitDiscovered/Hero/Continue");
        Do(R"(until {"windows": []} 3)");
        Do("unit " + std::to_string(level));
    }
}

} // namespace played
