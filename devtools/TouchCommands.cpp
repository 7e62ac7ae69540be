#include <algorithm>
#include <charconv>

#include <fmt/format.h>

#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Capture.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Screen.h"

// Touches, as a finger makes them.
namespace devtools
{
namespace
{

using namespace engine;

constexpr float ReferenceWidth = 1080.f;
constexpr double TapDuration = 0.05;  // seconds
constexpr double DragDuration = 0.25; // seconds

std::optional<glm::vec2> ParsePoint(const std::string& text)
{
    glm::vec2 point;
    const char* end = text.data() + text.size();
    const auto first = std::from_chars(text.data(), end, point.x);
    if (first.ec != std::errc() || first.ptr == end || *first.ptr != ',')
        return std::nullopt;
    const auto second = std::from_chars(first.ptr + 1, end, point.y);
    if (second.ec != std::errc() || second.ptr != end)
        return std::nullopt;
    return point * (Screen::Width() / ReferenceWidth);
}

// What lies at the point, topmost first.
std::vector<RaycastHit> HitsAt(glm::vec2 point)
{
    PointerRecord record;
    record.Position = point;
    std::vector<RaycastHit> hits;
    Pointer::RaycastAll(record, hits);
    return hits;
}

bool Belongs(const RaycastHit& hit, const SceneObject& object)
{
    return hit.Object->IsChildOf(object) || object.IsChildOf(*hit.Object);
}

glm::vec2 MiddleOf(const SceneObject& object)
{
    const Canvas* canvas = Canvas::Of(object);
    if (!object.IsActive() || !canvas)
        throw ArgumentError(fmt::format("\"{}\" can't be seen", object.Path()));
    return ScreenRectOf(object, canvas->WorldCamera()).Center();
}

// The middle of the object. Throws if a player couldn't touch it there.
glm::vec2 TouchPoint(const Driver& driver, const std::string& target)
{
    if (const auto point = ParsePoint(target))
        return *point;
    const SceneObject& object = driver.FindObject(target);
    const glm::vec2 point = MiddleOf(object);
    const std::vector<RaycastHit> hits = HitsAt(point);
    if (hits.empty())
        throw ArgumentError(fmt::format("a touch on \"{}\" reaches nothing", object.Path()));
    if (!Belongs(hits.front(), object))
        throw ArgumentError(
            fmt::format("\"{}\" is covered by \"{}\"", object.Path(), hits.front().Object->Path()));
    return point;
}

// A drop reaches everything below the finger. What covers the bin now moves away once something is held.
glm::vec2 DropPoint(const Driver& driver, const std::string& target)
{
    if (const auto point = ParsePoint(target))
        return *point;
    const SceneObject& object = driver.FindObject(target);
    const glm::vec2 point = MiddleOf(object);
    if (std::ranges::none_of(HitsAt(point), [&](const RaycastHit& hit) { return Belongs(hit, object); }))
        throw ArgumentError(fmt::format("a drop on \"{}\" doesn't reach it", object.Path()));
    return point;
}

void Touch(Driver& driver, glm::vec2 point, double seconds)
{
    Input::PressPointer(point);
    driver.Run(seconds);
    Input::LiftPointer(point);
    driver.Frame();
}

void MoveFinger(Driver& driver, glm::vec2 from, glm::vec2 to)
{
    const int steps = int(DragDuration * GameRun::FramesPerSecond);
    for (int i = 1; i <= steps; ++i)
    {
        Input::MovePointer(from + (to - from) * (float(i) / float(steps)));
        driver.Frame();
    }
}

void Drag(Driver& driver, glm::vec2 from, glm::vec2 to)
{
    Input::PressPointer(from);
    driver.Frame();
    MoveFinger(driver, from, to);
    Input::LiftPointer(to);
    driver.Frame();
}

} // namespace

void AddTouchCommands(Driver& driver)
{
    driver.AddCommand("tap", "tap TARGET", [&driver](CommandWords& words, Json&) {
        const std::string target = words.Word("TARGET");
        words.End();
        Touch(driver, TouchPoint(driver, target), TapDuration);
    });
    driver.AddCommand("hold", "hold TARGET SECONDS", [&driver](CommandWords& words, Json&) {
        const std::string target = words.Word("TARGET");
        const double seconds = words.Number("SECONDS");
        words.End();
        Touch(driver, TouchPoint(driver, target), seconds);
    });
    driver.AddCommand("drag", "drag TARGET TARGET", [&driver](CommandWords& words, Json&) {
        const std::string from = words.Word("the first TARGET");
        const std::string to = words.Word("the second TARGET");
        words.End();
        const glm::vec2 start = TouchPoint(driver, from);
        Drag(driver, start, DropPoint(driver, to));
    });
    // A drag in steps, to see what it shows on the way.
    const auto finger = std::make_shared<glm::vec2>();
    driver.AddCommand("press", "press TARGET", [&driver, finger](CommandWords& words, Json&) {
        const std::string target = words.Word("TARGET");
        words.End();
        *finger = TouchPoint(driver, target);
        Input::PressPointer(*finger);
        driver.Frame();
    });
    driver.AddCommand("move", "move TARGET", [&driver, finger](CommandWords& words, Json&) {
        const std::string target = words.Word("TARGET");
        words.End();
        const glm::vec2 to = DropPoint(driver, target);
        MoveFinger(driver, *finger, to);
        *finger = to;
    });
    driver.AddCommand("lift", "lift", [&driver, finger](CommandWords& words, Json&) {
        words.End();
        Input::LiftPointer(*finger);
        driver.Frame();
    });
    driver.AddCommand("back", "back", [&driver](CommandWords& words, Json&) {
        words.End();
        Input::PressKey(Input::BackKey);
        driver.Frame();
        Input::LiftKey(Input::BackKey);
        driver.Frame();
    });
    driver.AddCommand("shot", "shot FILE", [&driver](CommandWords& words, Json&) {
        const std::string file = words.Word("FILE");
        words.End();
        if (!Capture::SaveScreenshot(file, driver.Game().WindowSize()))
            throw Error("no picture was written; see \"log\"");
    });
}

} // namespace devtools
