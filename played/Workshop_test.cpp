#include "engine/ui/CanvasGroup.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

// Vehicles are put together in the window that announces them.
class Workshop : public PlayedGame
{
protected:
    Workshop()
    {
        Do("mode event trucks");
        Do(R"(until {"mode": "event"} 10)");
        Do("run 2");
    }
    void OpenFor(int level)
    {
        Do("unit " + std::to_string(level - 1));
        Do("unit " + std::to_string(level - 1));
        Do("run 0.5");
        Do("drag slot:0 slot:1");
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 5)");
    }
    bool IsAttached(const std::string& part)
    {
        return _driver.FindObject("NewVehicle/Built/" + part).Get<CanvasGroup>()->Alpha() > 0;
    }
    bool IsComplete() { return Do("tree NewUnitDiscovered/Confetti 0")["active"].As<bool>(); }
    void Close()
    {
        Do("tap NewUnitDiscovered/Hero/Continue");
        Do(R"(until {"windows": []} 3)");
    }
};

} // namespace

TEST_F(Workshop, TrucksAreBuiltBySwipesOrAutomaticallyAndStartOver)
{
    OpenFor(3);
    Do("run 1");
    EXPECT_FALSE(IsAttached("Truck/Wheels"));
    EXPECT_FALSE(IsAttached("Truck/Cargo"));

    // A swipe down, the way the cargo comes.
    Do("press 540,1300");
    Do("move 540,1150");
    Do("lift");
    Do("run 0.2");
    EXPECT_TRUE(IsAttached("Truck/Cargo"));
    EXPECT_FALSE(IsAttached("Truck/Wheels"));
    Close();

    OpenFor(4);
    Do("run 1");
    EXPECT_FALSE(IsAttached("Truck/Cargo")) << "the view is used again";
    EXPECT_FALSE(IsComplete());
    Do("run 4");
    for (const char* part : {"Wheels", "Cargo", "Details", "Lights"})
        EXPECT_TRUE(IsAttached(std::string("Truck/") + part)) << part;
    EXPECT_TRUE(IsComplete());
    Close();

    Do("run 2");
    OpenFor(5);
    Do("run 5");
    EXPECT_TRUE(IsComplete()) << "a while after one that was finished";
}

TEST_F(Workshop, ATruckIsBuiltEvenIfThePlayerHurriedPastTheLastOne)
{
    OpenFor(3);
    Do("run 0.4");
    Do("back");
    Do("run 4");
    OpenFor(4);
    Do("run 5");
    EXPECT_TRUE(IsComplete());
}

} // namespace played
