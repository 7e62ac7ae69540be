#include "devtools/Touch.h"

#include <charconv>
#include <map>

#include <fmt/core.h>

#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Text.h"

namespace devtools::touch
{
namespace
{

using namespace engine;

constexpr int DragSteps = 15; // a quick, steady finger
constexpr double FrameRate = 60;

RunStatic<std::map<std::string, Meaning, std::less<>>> Meanings;

bool EndsSo(const SceneObject& object, std::string_view end)
{
    const std::string path = object.Path();
    return path.ends_with(end) && (path.size() == end.size() || path[path.size() - end.size() - 1] == '/');
}

void Collect(SceneObject& object, std::string_view end, std::vector<SceneObject*>& found)
{
    if (EndsSo(object, end))
        found.push_back(&object);
    for (SceneObject* child : object.Children())
        Collect(*child, end, found);
}

SceneObject& OnlyOne(const std::vector<SceneObject*>& found, std::string_view end)
{
    if (found.size() == 1)
        return *found.front();
    std::string paths;
    for (size_t i = 0; i < found.size() && i < 5; ++i)
        paths += (i ? ", " : "") + found[i]->Path();
    throw ArgumentError(fmt::format("\"{}\" could be {} objects: {}{}", end, found.size(), paths,
                                    found.size() > 5 ? ", ..." : ""));
}

const Camera* CameraOf(const SceneObject& object)
{
    const Canvas* canvas = Canvas::Of(object);
    return canvas ? canvas->WorldCamera() : Camera::Any();
}

// Between pictures and the engine, whose y runs up.
glm::vec2 Flipped(glm::vec2 point)
{
    return {point.x, Screen::Height() - point.y};
}

// To tenths of a pixel: answers are read by people and compared by tests.
glm::vec2 Tidy(glm::vec2 pixels)
{
    return glm::round(pixels * 10.f) / 10.f;
}

bool ReadPoint(std::string_view text, glm::vec2& point)
{
    const size_t comma = text.find(',');
    if (comma == text.npos)
        return false;
    const auto read = [](std::string_view number, float& value)
    {
        const auto result = std::from_chars(number.data(), number.data() + number.size(), value);
        return result.ec == std::errc() && result.ptr == number.data() + number.size();
    };
    return read(text.substr(0, comma), point.x) && read(text.substr(comma + 1), point.y);
}

} // namespace

SceneObject& FindObject(std::string_view pathEnd)
{
    std::vector<SceneObject*> all, active;
    if (!pathEnd.empty())
    {
        for (const Ref<Scene>& scene : Scenes::Loaded())
            for (SceneObject* root : scene->Roots())
                Collect(*root, pathEnd, all);
        for (SceneObject* root : Scenes::Persistent().Roots())
            Collect(*root, pathEnd, all);
    }
    if (all.empty())
        throw ArgumentError(fmt::format("there is no object \"{}\"", pathEnd));
    for (SceneObject* object : all)
        if (object->IsActive())
            active.push_back(object);
    return OnlyOne(active.empty() ? all : active, pathEnd);
}

glm::vec2 PointOf(std::string_view target)
{
    glm::vec2 point(0.f);
    if (ReadPoint(target, point))
        return point;

    const size_t colon = target.find(':');
    const auto meaning = Meanings->find(target.substr(0, colon));
    SceneObject* object = nullptr;
    if (meaning != Meanings->end())
    {
        object = meaning->second(colon == target.npos ? std::string_view() : target.substr(colon + 1));
        if (!object)
            throw ArgumentError(fmt::format("there is no \"{}\" now", target));
    }
    else
        object = &FindObject(target);

    if (!object->IsActive())
        throw ArgumentError(fmt::format("\"{}\" isn't active", object->Path()));
    point = ScreenRectOf(*object, CameraOf(*object)).Center();
    if (!Rect({0.f, 0.f}, Screen::Size()).Contains(point))
        throw ArgumentError(fmt::format("\"{}\" is outside the screen", object->Path()));
    return Tidy(Flipped(point));
}

void GiveMeaning(const std::string& name, Meaning meaning)
{
    (*Meanings)[name] = std::move(meaning);
}

// ---- Fingers --------------------------------------------------------------------------------------------

void Tap(glm::vec2 point, const FramePlayer& frame)
{
    Hold(point, 1 / FrameRate, frame);
}

void Hold(glm::vec2 point, double seconds, const FramePlayer& frame)
{
    Input::PressPointer(Flipped(point));
    for (int left = std::max(1, int(seconds * FrameRate + 0.5)); left > 0; --left)
        frame();
    Input::LiftPointer(Flipped(point));
    frame();
}

void Drag(glm::vec2 from, glm::vec2 to, const FramePlayer& frame)
{
    Input::PressPointer(Flipped(from));
    frame();
    for (int step = 1; step <= DragSteps; ++step)
    {
        Input::MovePointer(Flipped(from + (to - from) * (float(step) / DragSteps)));
        frame();
    }
    Input::LiftPointer(Flipped(to));
    frame();
}

void PressBack(const FramePlayer& frame)
{
    Input::PressKey(Input::BackKey);
    frame();
    Input::LiftKey(Input::BackKey);
    frame();
}

// ---- Eyes -----------------------------------------------------------------------------------------------

std::string TextOf(const SceneObject& object)
{
    const auto* text = object.GetInChildren<AText>(true);
    if (!text)
        throw ArgumentError(fmt::format("\"{}\" has no text", object.Path()));
    return text->IsRichText() ? draw::TextLayout::Plain(text->GetText()) : text->GetText();
}

Json Describe(const SceneObject& object)
{
    Json described = Json::Object();
    described.Set("path", object.Path());
    described.Set("active", object.IsActiveSelf());
    described.Set("activeInHierarchy", object.IsActive());
    if (object.IsRectangle())
    {
        const Rect rect = ScreenRectOf(object, CameraOf(object));
        const glm::vec2 corner = Tidy(Flipped({rect.Min.x, rect.Max().y})), size = Tidy(rect.Size);
        described.Set("rect", Json::Array({corner.x, corner.y, size.x, size.y}));
    }
    Json components = Json::Array();
    for (const Component* component : object.Components())
        components.Add(component->GetType().Name());
    described.Set("components", std::move(components));
    Json children = Json::Array();
    for (const SceneObject* child : object.Children())
        children.Add(Json::Object({{"name", child->Name()}, {"active", child->IsActiveSelf()}}));
    described.Set("children", std::move(children));
    return described;
}

} // namespace devtools::touch
