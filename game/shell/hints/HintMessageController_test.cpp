#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiTypes.h"
#include "game/shell/hints/HintMessageController.h"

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
        AddContent(
            "templates/LongMessage.json",
            R"({ "HintMessageController": { "text": "Line" }, "/Line": { "size": [900, 60], "Text": "Track full! Call one back first." } })");
        AddContent("templates/Message.json", R"({ "HintMessageController": { "driftToCenter": 0.1 } })");
    }
};

} // namespace

// An overlay's world is the screen, measured from its corner.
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

TEST_F(HintMessageTest, LongMessagesStayOnTheScreen)
{
    SceneObject& overlay = SceneObject::New("Overlay", nullptr, true);
    overlay.Add<Canvas>().SetMode(CanvasMode::Overlay);
    SceneObject& message = Instantiate(*FindTemplate("LongMessage"), &overlay);
    const AText& line = *message.Find("Line")->Get<AText>();
    for (const float finger : {0.f, Screen::Width()})
    {
        message.SetPosition({finger, 0, 0});
        Frame();
        const float half = line.PreferredTextSize().x / 2 * overlay.LossyScale().x;
        ASSERT_GT(half, 100);
        EXPECT_GT(message.Position().x - half, 0);
        EXPECT_LT(message.Position().x + half, Screen::Width());
    }
}

} // namespace game
