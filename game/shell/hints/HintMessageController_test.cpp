#include "game/shell/hints/HintMessageController.h"

#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiTypes.h"

namespace game
{
namespace
{

class HintMessageTest : public TestWorld
{
protected:
    HintMessageTest() : TestWorld(true)
    {
        RegisterUiTypes(TypeRegistry::Instance());
        TypeRegistry::Instance().Module("test").Add<HintMessageController>();
        AddContent("templates/Message.json", R"({ "HintMessageController": { "driftToCenter": 0.1 } })");
    }
};

} // namespace

// Whose world is the screen, counted from its corner.
TEST_F(HintMessageTest, DriftsToTheMiddleOfAnOverlayToo)
{
    SceneObject& overlay = SceneObject::New("Overlay", nullptr, true);
    overlay.Add<Canvas>().SetMode(CanvasMode::Overlay);
    SceneObject& message = Instantiate(*FindTemplate("Message"), &overlay);
    const float middle = Screen::Width() / 2;
    message.SetPosition({middle + 100, 0, 0});
    Frame();
    EXPECT_NEAR(message.Position().x, middle + 90, 0.01f);
}

} // namespace game
