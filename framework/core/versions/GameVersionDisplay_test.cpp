#include <functional>

#include "engine/core/TestWorld.h"
#include "engine/ui/Text.h"
#include "framework/core/AGame.h"
#include "framework/core/versions/GameVersionDisplay.h"

namespace velk
{
namespace
{

class GameVersionDisplayTest : public TestWorld
{
protected:
    std::string ShownBy(const std::function<void(GameVersionDisplay&)>& setUp)
    {
        SceneObject& label = SceneObject::New("Label");
        auto& text = label.Add<Text>();
        setUp(label.Add<GameVersionDisplay>());
        Frame();
        return text.GetText();
    }
};

TEST_F(GameVersionDisplayTest, ShowsTheRunningVersionOrAnother)
{
    const auto running = Make<GameVersion>();
    running->Version = {1, 2, 3, 4};
    AGame::Instance()->GameVersion = running;

    EXPECT_EQ(ShownBy([](GameVersionDisplay&) {}), "v.1.2.3.04");
    EXPECT_EQ(ShownBy([](GameVersionDisplay& display) { display.UseCurrentVersion = false; }), "v.0.0.0.00");
}

} // namespace
} // namespace velk
