#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

class DragCursor : public PlayedGame
{
protected:
    glm::vec2 MiddleOf(const std::string& name)
    {
        const SceneObject& object = _driver.FindObject(name);
        return ScreenRectOf(object, Canvas::Of(object)->WorldCamera()).Center();
    }
    void MoveTo(glm::vec2 finger)
    {
        Input::MovePointer(finger);
        _driver.Frame();
    }
};

} // namespace

TEST_F(DragCursor, MovesTheCarFromItsSlotToTheFinger)
{
    Do("unit 1");
    Do("run 1");
    const glm::vec2 car = MiddleOf("BoardUnit/Body/Image");
    const glm::vec2 finger = MiddleOf("slot:0") + glm::vec2(30, -30);
    Input::PressPointer(finger);
    _driver.Frame();
    MoveTo(finger + glm::vec2(20, 0));
    EXPECT_LT(glm::distance(MiddleOf("DragCursor/Picture"), car), 8);
    MoveTo(finger + glm::vec2(100, 0));
    Do("run 0.6");
    // Held a little below its middle.
    EXPECT_LT(glm::distance(MiddleOf("DragCursor/Picture"), finger + glm::vec2(100, 10)), 2);
    Input::LiftPointer(finger);
    _driver.Frame();
    EXPECT_FALSE(_driver.FindObject("DragCursor/Picture").IsActive());
}

TEST_F(DragCursor, DropsTheCarWhenTheModeChanges)
{
    Do("unit 1");
    Do("run 1");
    const glm::vec2 finger = MiddleOf("slot:0");
    Input::PressPointer(finger);
    _driver.Frame();
    MoveTo(finger + glm::vec2(100, 0));
    EXPECT_TRUE(_driver.FindObject("DragCursor/Picture").IsActive());
    Do("mode event");
    Do("run 0.25"); // the old board is still there, but its mode is gone
    Input::LiftPointer(finger);
    Do("run 5");
    EXPECT_FALSE(_driver.FindObject("DragCursor/Picture").IsActive());
}

TEST_F(DragCursor, OnlyRelevantHintsReplaceTheProgressBar)
{
    const auto hintFor = [this](const std::string& slot) {
        Do("run 3"); // until the last one has disappeared
        Do("press " + slot);
        Do("run 0.5");
        std::string hint;
        if (_driver.FindObject("MainButtons/DragHint").Get<CanvasGroup>()->Alpha() > 0.5f)
            hint = _driver.FindObject("DragHint/Full").IsActive() ? "full" : "room";
        Do("lift");
        return hint;
    };
    Do("unit 1");
    Do("unit 2");
    EXPECT_EQ(hintFor("slot:0"), "room");
    Do("drag slot:0 track");
    Do("drag slot:1 track");
    Do("run 20"); // until a crate comes
    EXPECT_EQ(hintFor("slot:2"), "full") << "a crate is opened by the press";
    Do("press slot:0");
    Do("move 560,900");
    Do("run 0.5");
    EXPECT_EQ(_driver.FindObject("MainButtons/DragHint").Get<CanvasGroup>()->Alpha(), 0)
        << "it drives already";
    Do("lift");
}

TEST_F(DragCursor, TheBinShowsWhatASalePays)
{
    Do("unit 1");
    Do("unit 2");
    Do("run 1");
    Do("press slot:0");
    Do("run 0.1");
    Do("move Grid/Bin");
    Do("run 0.1");
    EXPECT_EQ(Do("text Bin/Refund/Text")["text"].As<std::string>(), "+1") << "before it is too late";
    Do("lift");
    Do("run 0.1");
    EXPECT_FALSE(_driver.FindObject("Grid/Bin/Refund").IsActive());
    EXPECT_EQ(Do("text Bin/Sum/CurrencyAdd/Amount")["text"].As<std::string>(), "+1");
}

} // namespace played
