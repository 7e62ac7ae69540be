#include <map>
#include <sstream>

#include <fmt/ranges.h>
#include <gmock/gmock.h>

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiWorld.h"

using namespace engine;
using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

// Records the events it gets, with its object's name.
std::vector<std::string> Heard;

class PressNotes : public Component,
                   public IPointerDownHandler,
                   public IPointerUpHandler,
                   public IPointerClickHandler
{
public:
    void OnPointerDown(PointerRecord&) override { Heard.push_back(ObjectName() + " down"); }
    void OnPointerUp(PointerRecord& pointer) override
    {
        Heard.push_back(ObjectName() + (pointer.Used ? " up, used" : " up"));
    }
    void OnPointerClick(PointerRecord&) override { Heard.push_back(ObjectName() + " click"); }
};

class DragNotes : public Component, public IBeginDragHandler, public IDragHandler, public IEndDragHandler
{
public:
    void OnBeginDrag(PointerRecord&) override { Heard.push_back(ObjectName() + " begin"); }
    void OnDrag(PointerRecord&) override { Heard.push_back(ObjectName() + " drag"); }
    void OnEndDrag(PointerRecord& pointer) override
    {
        Heard.push_back(ObjectName() + (pointer.EligibleForClick ? " end, eligible" : " end"));
    }
};

std::vector<std::string> TakeHeard()
{
    return std::exchange(Heard, {});
}

class PointerTest : public UiWorld
{
protected:
    PointerTest() { Heard.clear(); }

    SceneObject* Hit(glm::vec2 at)
    {
        const auto record = Make<PointerRecord>();
        record->Position = OnScreen(at);
        std::vector<RaycastHit> hits;
        Pointer::RaycastAll(*record, hits);
        return hits.empty() ? nullptr : hits.front().Object.Get();
    }

    // In a list of 400 x 400.
    SceneObject& ListContent(float height)
    {
        SceneObject& list = Box("list", {}, {400, 400});
        SceneObject& content = Box("content", {}, {400, height}, &list);
        list.Add<ScrollView>().SetContent(&content);
        return content;
    }
};

} // namespace

TEST_F(PointerTest, ReleaseClickAndDragEndArriveInThisOrder)
{
    SceneObject& slot = Box("slot", {}, {200, 200});
    slot.Add<PressNotes>();
    slot.Add<DragNotes>();

    Press({});
    Move({5, 0}); // not yet a drag
    EXPECT_THAT(TakeHeard(), ElementsAre("slot down"));
    Move({50, 0});
    EXPECT_THAT(TakeHeard(), ElementsAre("slot begin", "slot drag"));
    Lift({50, 0});
    EXPECT_THAT(TakeHeard(), ElementsAre("slot up", "slot click", "slot end"));

    Press({});
    Move({500, 0});
    Heard.clear();
    Lift({500, 0});
    EXPECT_THAT(TakeHeard(), ElementsAre("slot up", "slot end")) << "no click elsewhere";
}

TEST_F(PointerTest, DraggingAButtonInAListScrollsInsteadOfClicking)
{
    SceneObject& list = Box("list", {}, {400, 400});
    list.Add<DragNotes>();
    Box("button", {}, {100, 100}, &list).Add<PressNotes>();

    Press({});
    Move({0, 30});
    Move({0, 20});
    Lift({0, 20});
    EXPECT_THAT(TakeHeard(),
                ElementsAre("button down", "list begin", "button up", "list drag", "list drag", "list end"));

    Run(1s);
    Press({});
    Move({0, 15}); // a finger rolls as it taps
    Lift({0, 15});
    EXPECT_THAT(TakeHeard(), ElementsAre("button down", "button up", "button click"));
}

TEST_F(PointerTest, TouchingAButtonInAMovingListOnlyStopsIt)
{
    SceneObject& content = ListContent(9000);
    int clicks = 0;
    Box("button", {}, {400, 9000}, &content).Add<Button>().OnClick.Add([&] { ++clicks; });
    Press({0, -100});
    for (int y = -80; y <= 100; y += 20)
        Move({0, float(y)});
    Lift({0, 100});
    const float start = content.AnchoredPosition().y;
    Run(100ms);
    const float position = content.AnchoredPosition().y;
    EXPECT_GT(position, start + 20);

    Press({});
    Run(100ms);
    Lift({});
    EXPECT_EQ(content.AnchoredPosition().y, position);
    EXPECT_EQ(clicks, 0);
    Tap({});
    EXPECT_EQ(clicks, 1);
}

TEST_F(PointerTest, ATouchMeantToStopAListIsNoTapIfItsEndStopsItFirst)
{
    SceneObject& content = ListContent(1000);
    int clicks = 0;
    Box("button", {}, {400, 1000}, &content).Add<Button>().OnClick.Add([&] { ++clicks; });
    for (const double frame : {1.0 / 60, 0.3})
    {
        content.SetAnchoredPosition(glm::vec2(0));
        clicks = 0;
        Press({0, -100});
        for (int y = -80; y <= 100; y += 20)
            Move({0, float(y)});
        Lift({0, 100});
        while (content.AnchoredPosition().y < 300)
            Frame();
        Run(100ms);
        Input::PressPointer(OnScreen({}));
        Input::LiftPointer(OnScreen({}));
        Frame(frame);
        EXPECT_EQ(clicks, 0) << frame;
        Run(300ms);
        Tap({});
        EXPECT_EQ(clicks, 1) << frame;
    }
}

// Slow computers draw so few pictures that a quick swipe meets only one of them, or none.
TEST_F(PointerTest, QuickSwipesThrowListsAtTenFramesASecond)
{
    SceneObject& content = ListContent(9000);
    for (const int drawnAt : {-200, -60})
    {
        Input::PressPointer(OnScreen({0, -100}));
        for (int y = -80; y <= 100; y += 20)
        {
            Input::MovePointer(OnScreen({0, float(y)}));
            if (y == drawnAt)
                Frame(0.1);
        }
        Input::LiftPointer(OnScreen({0, 100}));
        Frame(0.1);
        const float position = content.AnchoredPosition().y;
        Run(3s);
        EXPECT_GT(content.AnchoredPosition().y, position + 200) << drawnAt;
    }
}

TEST_F(PointerTest, ListsStayWhereACarefulFingerLeavesThem)
{
    SceneObject& content = ListContent(9000);
    Press({0, -100});
    Move({0, -50});
    Move({0, 50});
    Run(1s);
    Lift({0, 55}); // it rolls
    const float position = content.AnchoredPosition().y;
    Run(1s);
    EXPECT_EQ(content.AnchoredPosition().y, position);
}

TEST_F(PointerTest, ListsSpringBackEvenIfPulledWithinOneFrame)
{
    SceneObject& content = ListContent(400);
    Run(1s);
    Input::PressPointer(OnScreen({}));
    Input::MovePointer(OnScreen({0, 20}));
    Input::LiftPointer(OnScreen({0, 40}));
    Frame(0.1);
    EXPECT_GT(content.AnchoredPosition().y, 1);
    Run(1s);
    EXPECT_NEAR(content.AnchoredPosition().y, 0, 0.01);
}

TEST_F(PointerTest, InterruptedGesturesStillEnd)
{
    SceneObject& slot = Box("slot", {}, {200, 200});
    slot.Add<PressNotes>();
    slot.Add<DragNotes>();
    const auto begin = [&] {
        Press({});
        Move({30, 0});
        Heard.clear();
    };

    begin();
    Runtime::SetPaused(true);
    Runtime::SetPaused(false);
    EXPECT_THAT(TakeHeard(), ElementsAre("slot up, used", "slot end"));
    Lift({30, 0});
    EXPECT_THAT(TakeHeard(), IsEmpty());

    begin();
    slot.SetActive(false); // hidden objects get these too
    Lift({30, 0});
    EXPECT_THAT(TakeHeard(), ElementsAre("slot up", "slot end"));

    slot.SetActive(true);
    begin();
    Destroy(&slot);
    Frame();
    EXPECT_THAT(TakeHeard(), ElementsAre("slot up, used", "slot end"));
}

TEST_F(PointerTest, ASecondTapOnALinkDoesNotOpenItAgainAfterThePause)
{
    int opened = 0;
    Box("link", {}, {200, 200}).Add<Button>().OnClick.Add([&] {
        ++opened;
        Runtime::SetPaused(true); // a web page covers the game
    });
    Tap({});
    Tap({});
    Runtime::SetPaused(false);
    Run(100ms);
    EXPECT_EQ(opened, 1);
    Tap({});
    EXPECT_EQ(opened, 2);
}

// "4+car" presses the car with finger 4, "4-" lifts that finger; "|" ends a frame, "..." a second.
TEST_F(PointerTest, EachFingerTapsUnlessOneDrags)
{
    const std::map<std::string, glm::vec2> places{
        {"button", {}}, {"car", {300, 0}}, {"row", {-300, 0}}, {"away", {300, 300}}};
    Box("button", places.at("button"), {200, 200}).Add<PressNotes>();
    SceneObject& car = Box("car", places.at("car"), {200, 200});
    car.Add<PressNotes>();
    car.Add<DragNotes>();
    SceneObject& list = Box("list", places.at("row"), {200, 400});
    list.Add<DragNotes>();
    Box("row", {}, {200, 200}, &list).Add<PressNotes>();
    const auto touch = [&](const std::string& step) {
        static std::map<char, glm::vec2> fingers;
        const char finger = step[0];
        if (step == "|")
            Frame();
        else if (step == "...")
            Run(1s);
        else if (step == "lost")
            Input::CancelPointer();
        else if (step[1] == '-')
            Input::LiftPointer(fingers[finger], finger);
        else
        {
            fingers[finger] = OnScreen(places.at(step.substr(2)));
            step[1] == '+' ? Input::PressPointer(fingers[finger], finger)
                           : Input::MovePointer(fingers[finger], finger);
        }
    };
    const std::string tapButton = "button down, button up, button click";
    const std::string tapCar = "car down, car up, car click";
    const std::string dragCar = "car down, car begin, car drag, car up, car end";
    const std::tuple<const char*, const char*, std::string> cases[] = {
        {"two thumbs", "4+button | 5+button | 4- | 5-", tapButton + ", " + tapButton},
        {"the second one is quicker", "4+car | 5+button | 5- | 4-", tapCar + ", " + tapButton},
        {"all in one frame", "4+car 5+button 5- 4-", tapCar + ", " + tapButton},
        {"three", "4+button 5+car 6+button | 6- | 4- 5-", tapButton + ", " + tapCar + ", " + tapButton},
        {"a touch beside a drag", "4+car | 5+button | 4>away | 5- 4-", dragCar},
        {"and in the same frame", "4+car 5+button 4>away | 5- | 4-", dragCar},
        {"two fingers push a list", "4+row | 5+row | 4>away 5>away | 4- | 5-",
         "row down, list begin, row up, list drag, list end"},
        {"a resting palm", "4+button ... 5+car | 5>away | 4- | 5-",
         "button down, button up, used, " + dragCar},
        {"a palm on a car", "4+car ... 5+button | 5- | 4-", "car down, car up, used, " + tapButton},
        {"the phone rings", "4+car | 5+button | lost | 4- 5- | 6+button | 6-",
         "car down, car up, used, " + tapButton},
    };
    for (const auto& [name, steps, heard] : cases)
    {
        std::istringstream stream(steps);
        for (std::string step; stream >> step;)
            touch(step);
        Run(1s); // a tap any sooner would still mean what was tapped before
        EXPECT_EQ(fmt::format("{}", fmt::join(TakeHeard(), ", ")), heard) << name;
    }
}

TEST_F(PointerTest, HitsTheTopmostPictureThatGroupsAndMasksAllow)
{
    SceneObject& below = Box("below", {}, {400, 400});
    SceneObject& panel = Box("panel", {}, {200, 200});
    SceneObject& inPanel = Box("inPanel", {150, 0}, {200, 200}, &panel); // sticks out to the right
    auto& group = panel.Add<CanvasGroup>();

    EXPECT_EQ(Hit({}), &panel);
    EXPECT_EQ(Hit({180, 0}), &inPanel);
    group.SetAlpha(0.f); // invisible, but in the way
    EXPECT_EQ(Hit({}), &panel);
    group.SetBlocksRaycasts(false);
    EXPECT_EQ(Hit({180, 0}), &below);
    group.SetBlocksRaycasts(true);
    auto& mask = panel.Add<RectMask>();
    EXPECT_EQ(Hit({180, 0}), &below);
    EXPECT_EQ(Hit({90, 0}), &inPanel);
    mask.SetPadding({0, 0, 20, 0}); // hides it there too
    EXPECT_EQ(Hit({90, 0}), &panel);
    panel.SetAsFirstSibling();
    EXPECT_EQ(Hit({}), &below);

    SceneObject& front = MakeCanvas("front");
    SceneObject& notice = Box("notice", {}, {50, 50}, &front);
    EXPECT_EQ(Hit({}), &notice);
    Canvas::Of(front)->SetSortingOrder(-1);
    EXPECT_EQ(Hit({}), &below);
    Canvas::Of(front)->SetSortingOrder(0);
    Canvas::Of(front)->SetPlaneDistance(20); // behind the other canvas
    EXPECT_EQ(Hit({}), &below);
}

TEST_F(PointerTest, DisabledButtonsDoNotClickButStillBlockTaps)
{
    int clicks = 0, clicksBelow = 0;
    SceneObject& panel = Box("panel", {}, {300, 300});
    panel.Add<Button>().OnClick.Add([&] { ++clicksBelow; });
    SceneObject& inner = Box("inner", {}, {100, 100}, &panel);
    auto& group = inner.Add<CanvasGroup>();
    auto& button = Box("button", {}, {100, 100}, &inner).Add<Button>();
    button.OnClick.Add([&] { ++clicks; });

    Tap({});
    EXPECT_EQ(clicks, 1);
    group.SetInteractable(false);
    Tap({});
    EXPECT_EQ(clicks, 1);
    group.SetInteractable(true);
    button.SetInteractable(false);
    Tap({});
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(clicksBelow, 0);

    // A click sent by code counts like any other.
    button.SetInteractable(true);
    const auto record = Make<PointerRecord>();
    Pointer::Send(button.Owner(), PointerEvent::Click, *record);
    EXPECT_EQ(clicks, 2);
}

TEST_F(PointerTest, AButtonPressedWhileItGrowsStillReachesItsFullSize)
{
    SceneObject& button = Box("button", {}, {200, 200});
    button.Add<PressEffect>();
    button.SetLocalScale(0);
    TweenScale(button, 1, 0.3f);
    Run(200ms);
    Press({});
    EXPECT_LT(button.LocalScale().x, 0.95f);
    Lift({});
    Run(1s);
    EXPECT_EQ(button.LocalScale().x, 1);

    Press({});
    Run(200ms);
    EXPECT_FLOAT_EQ(button.LocalScale().x, 0.94f);
    Lift({});
    Run(1s);
    EXPECT_EQ(button.LocalScale().x, 1);
}

TEST_F(PointerTest, QuickSecondTapsNeverHitWhatHasJustAppeared)
{
    int claims = 0, purchases = 0;
    auto& buy = Box("buy", {}, {200, 200}).Add<Button>();
    buy.OnClick.Add([&] { ++purchases; });
    auto& claim = Box("claim", {}, {200, 200}).Add<Button>();
    claim.OnClick.Add([&] { ++claims; });
    claim.OnClick.Add([&] { claim.Owner().SetActive(claims < 2); });

    Tap({});
    Tap({}); // the same button takes any number of taps
    EXPECT_EQ(claims, 2);
    const auto tapOn = [&](int taps) {
        for (; taps > 0; --taps)
        {
            Run(200ms);
            Tap({5, 5});
        }
    };
    tapOn(8);
    EXPECT_EQ(purchases, 0) << "it has only just appeared there";
    tapOn(1);
    EXPECT_EQ(purchases, 1) << "a player who keeps tapping succeeds in the end";
    purchases = 0;
    Tap({90, 0}); // a tap in another place counts
    EXPECT_EQ(purchases, 1);
    Run(1s);
    Tap({});
    EXPECT_EQ(purchases, 2);
}

// The player still saw the old picture, or their finger was already on its way.
TEST_F(PointerTest, ASecondTapDuringALongFrameOrRightAfterItDoesNotHitWhatAppearedInIt)
{
    int purchases = 0;
    Box("buy", {}, {200, 200}).Add<Button>().OnClick.Add([&] { ++purchases; });
    SceneObject& claim = Box("claim", {}, {200, 200});
    claim.Add<Button>().OnClick.Add([&] { claim.SetActive(false); });
    for (const bool isAfterIt : {false, true})
    {
        purchases = 0;
        claim.SetActive(true);
        Tap({});
        if (isAfterIt)
            Frame(1);
        Input::PressPointer(OnScreen({}));
        Input::LiftPointer(OnScreen({}));
        Frame(isAfterIt ? 1.0 / 60 : 1);
        EXPECT_EQ(purchases, 0) << isAfterIt;
        Run(1s);
        Tap({});
        EXPECT_EQ(purchases, 1) << isAfterIt;
        Run(3s);
    }
}

// The whole tapped object counts as the same place, unless it fills the screen.
TEST_F(PointerTest, QuickTapsElsewhereOnTheFirstTargetAreIgnoredToo)
{
    for (const auto& [size, purchasesExpected] : {std::pair(glm::vec2(400, 150), 0), {{900, 900}, 1}})
    {
        int purchases = 0;
        SceneObject& buy = Box("buy", {}, {900, 150});
        buy.Add<Button>().OnClick.Add([&] { ++purchases; });
        SceneObject& window = Box("window", {}, size);
        auto& button = window.Add<Button>();
        button.OnClick.Add([&] { window.SetActive(false); });
        Tap({-180, 0});
        Run(200ms);
        Tap({180, 0});
        EXPECT_EQ(purchases, purchasesExpected) << size.x;
        Destroy(&buy);
        Run(3s);
    }
}

TEST_F(PointerTest, TapsThatHitNothingDoNotDelayTheNext)
{
    Tap({});
    Run(200ms);
    int clicks = 0;
    Box("button", {}, {200, 200}).Add<Button>().OnClick.Add([&] { ++clicks; });
    Tap({});
    EXPECT_EQ(clicks, 1);
}

TEST_F(PointerTest, TouchesBesideAButtonInAListDoNotDelayTheNextTap)
{
    SceneObject& content = ListContent(9000);
    int clicks = 0;
    for (float y : {0, -150, -300})
        Box("button", {0, y}, {100, 100}, &content).Add<Button>().OnClick.Add([&] { ++clicks; });
    Tap({0, 55});
    Run(200ms);
    Tap({0, 45});
    EXPECT_EQ(clicks, 1);

    for (float beside : {-95, 55}) // each drag brings the next button to the same place
    {
        Run(1s);
        Press({0, beside});
        Move({0, beside + 20});
        Move({0, beside + 170});
        Run(200ms);
        Lift({0, beside + 170});
        clicks = 0;
        Tap({0, 45});
        EXPECT_EQ(clicks, 1) << beside;
    }
}

TEST_F(PointerTest, AListCanBeTappedRightAfterItWasScrolled)
{
    SceneObject& content = ListContent(9000);
    for (const int spacing : {100, 300}) // the drag begins on a button, or between two
    {
        int clicks = 0;
        SceneObject& first = Box("first", {0, spacing - 100}, {100, 100}, &content);
        first.Add<Button>();
        SceneObject& second = Box("second", {0, -100}, {100, 100}, &content);
        second.Add<Button>().OnClick.Add([&] { ++clicks; });
        Press({});
        Move({0, 20});
        Move({0, 120});
        Run(200ms); // it comes to rest
        Lift({0, 120});
        Tap({});
        EXPECT_EQ(clicks, 1) << spacing;
        Destroy(&first);
        Destroy(&second);
        content.SetAnchoredPosition(glm::vec2(0));
        Run(3s);
    }
}

TEST_F(PointerTest, AListCanBeClickedRightAfterTheWheelHasTurned)
{
    SceneObject& content = ListContent(9000);
    Box("first", {}, {100, 100}, &content).Add<Button>();
    int clicks = 0;
    Box("second", {0, -120}, {100, 100}, &content).Add<Button>().OnClick.Add([&] { ++clicks; });
    Tap({});
    Run(1s);
    Input::Scroll({0, -1}); // the mouse stays where it is
    Run(200ms);
    Tap({});
    EXPECT_EQ(clicks, 1);
}

TEST_F(PointerTest, PressOnlyHandlersReceiveEveryQuickTap)
{
    class Passing : public Component, public IPointerDownHandler
    {
    public:
        void OnPointerDown(PointerRecord&) override { Heard.push_back(ObjectName()); }
    };
    Box("road", {}, {900, 900}).Add<Button>();
    SceneObject* last = nullptr;
    for (const char* car : {"", "first", "second"})
    {
        if (last)
            last->SetActive(false);
        if (*car)
            (last = &Box(car, {}, {200, 200}))->Add<Passing>();
        Tap({});
        Run(100ms);
    }
    EXPECT_THAT(TakeHeard(), ElementsAre("first", "second"));
}

TEST_F(PointerTest, SecondTapDelayStartsWhenTheFirstTargetDisappears)
{
    int purchases = 0;
    Box("buy", {}, {200, 200}).Add<Button>().OnClick.Add([&] { ++purchases; });
    SceneObject& window = Box("window", {}, {900, 900});
    window.Add<Button>();
    for (const bool isSmooth : {true, false})
    {
        window.SetActive(true);
        Tap({});
        isSmooth ? Run(700ms) : Frame(0.7); // it closes slowly
        window.SetActive(false);
        Run(200ms);
        Tap({});
        EXPECT_EQ(purchases, 0) << isSmooth;
        Run(3s);
    }
}

TEST_F(PointerTest, LiftingClicksThePressedObjectUnlessItIsCovered)
{
    int clicks = 0;
    SceneObject& button = Box("button", {}, {200, 200});
    button.Add<Button>().OnClick.Add([&] { ++clicks; });
    button.Add<PressEffect>();
    Press({99, 0});
    Run(200ms); // the button shrinks below the finger
    Move({98, 0});
    Lift({98, 0});
    EXPECT_EQ(clicks, 1);

    Press({});
    Box("curtain", {}, {900, 900});
    Run(200ms);
    Lift({});
    EXPECT_EQ(clicks, 1);
}

// Stores and callbacks at the end of a frame destroy things too.
TEST_F(PointerTest, GesturesEndBeforeTheirObjectIsDestroyed)
{
    SceneObject& slot = Box("slot", {}, {200, 200});
    slot.Add<PressNotes>();
    auto& host = slot.Add<DragNotes>();
    const auto destroyLate = [](Component& self) -> Routine {
        co_await EndOfFrame();
        Destroy(&self.Owner());
    };
    Press({});
    Move({30, 0});
    Heard.clear();
    host.Start(destroyLate(host));
    Frame();
    EXPECT_THAT(TakeHeard(), ElementsAre("slot up, used", "slot end"));
    EXPECT_EQ(Pointer::Current(), nullptr);
}

TEST_F(PointerTest, HeldKeysGoDownOnceButKeepRepeating)
{
    Input::PressKey(Input::BackKey);
    Frame();
    EXPECT_TRUE(Input::KeyWentDown(Input::BackKey));
    Input::PressKey(Input::BackKey); // as keyboards repeat a held key
    Frame();
    EXPECT_FALSE(Input::KeyWentDown(Input::BackKey));
    EXPECT_THAT(Input::Keystrokes(), ElementsAre(testing::Field(&Keystroke::Key, Input::BackKey)));
}
