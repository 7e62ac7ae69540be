#include "devtools/Touch.h"

#include <gmock/gmock.h>

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiWorld.h"

using namespace engine;
using namespace devtools;

class TouchTest : public UiWorld
{
protected:
    touch::FramePlayer Player()
    {
        return [this]
        {
            Frame();
        };
    }
    static std::string ErrorOf(const std::function<void()>& call)
    {
        try
        {
            call();
        }
        catch (const Error& error)
        {
            return error.what();
        }
        return "";
    }
};

TEST_F(TouchTest, TargetsAreTheShortestUniqueEndOfAPathPointsOrNamesOfTheGame)
{
    SceneObject& shop = Box("Shop", {-200, 300}, {100, 100});
    Box("Buy", {0, 0}, {50, 50}, &shop);
    SceneObject& garage = Box("Garage", {200, 300}, {100, 100});
    SceneObject& other = Box("Buy", {0, 0}, {50, 50}, &garage);

    EXPECT_EQ(touch::PointOf("Shop"), glm::vec2(340, 660)) << "as in a picture, from the upper left";
    EXPECT_EQ(touch::PointOf("Garage/Buy"), glm::vec2(740, 660));
    EXPECT_EQ(touch::PointOf("12,34.5"), glm::vec2(12, 34.5f));
    EXPECT_EQ(ErrorOf([] { touch::PointOf("Buy"); }),
              "\"Buy\" could be 2 objects: Canvas/Shop/Buy, Canvas/Garage/Buy");
    EXPECT_EQ(ErrorOf([] { touch::PointOf("Nothing"); }), "there is no object \"Nothing\"");

    other.SetActive(false);
    EXPECT_EQ(touch::PointOf("Buy"), glm::vec2(340, 660)) << "the visible one is meant";
    EXPECT_EQ(ErrorOf([] { touch::PointOf("Garage/Buy"); }), "\"Canvas/Garage/Buy\" isn't active");

    touch::GiveMeaning("slot", [&](std::string_view number) { return number == "3" ? &garage : nullptr; });
    EXPECT_EQ(touch::PointOf("slot:3"), glm::vec2(740, 660));
    EXPECT_EQ(ErrorOf([] { touch::PointOf("slot:4"); }), "there is no \"slot:4\" now");
}

TEST_F(TouchTest, ATapClicksAndALabelCanBeRead)
{
    int clicks = 0;
    SceneObject& button = Box("Buy", {0, 0}, {50, 50});
    button.Add<Button>().OnClick.Add([&] { ++clicks; });
    SceneObject::New("Price", &button, true).Add<Text>().SetText("25K");

    touch::Tap(touch::PointOf("Buy"), Player());
    EXPECT_EQ(clicks, 1);
    touch::Drag(touch::PointOf("Buy"), {0, 0}, Player());
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(touch::TextOf(button), "25K");
    EXPECT_EQ(touch::Describe(button).Write(),
              R"({"path":"Canvas/Buy","active":true,"activeInHierarchy":true,"rect":[515.0,935.0,50.0,50.0],)"
              R"("components":["Image","Button"],"children":[{"name":"Price","active":true}]})");
}
