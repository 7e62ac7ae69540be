#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/core/Scene.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

// Looking at objects.
namespace devtools
{
namespace
{

using namespace engine;

Json ScreenRect(const SceneObject& object)
{
    const Canvas* canvas = object.IsRectangle() ? Canvas::Of(object) : nullptr;
    if (!canvas)
        return nullptr;
    const Rect rect = ScreenRectOf(object, canvas->WorldCamera());
    // Whole pixels read better, and touches don't need fractions.
    auto whole = [](float pixels) { return int64_t(std::nearbyint(pixels)); };
    return Json::Array({whole(rect.Min.x), whole(rect.Min.y), whole(rect.Width()), whole(rect.Height())});
}

Json Describe(const SceneObject& object, int depth)
{
    Json components = Json::Array();
    for (const Component* component : object.Components())
        components.Add(component->GetType().Name() + (component->IsEnabled() ? "" : " (off)"));
    Json children = Json::Array();
    for (const SceneObject* child : object.Children())
        children.Add(depth > 1 ? Describe(*child, depth - 1)
                               : Json(child->Name() + (child->IsActive() ? "" : " (off)")));

    return Json::Object({{"path", object.Path()},
                         {"active", object.IsActive()},
                         {"activeSelf", object.IsActiveSelf()},
                         {"rect", ScreenRect(object)},
                         {"components", std::move(components)},
                         {"children", std::move(children)}});
}

Json Roots()
{
    Json scenes = Json::Object();
    auto add = [&](const Scene& scene) {
        Json roots = Json::Array();
        for (const SceneObject* root : scene.Roots())
            roots.Add(root->Name() + (root->IsActive() ? "" : " (off)"));
        scenes.Set(scene.Name(), std::move(roots));
    };
    for (const Ref<Scene>& scene : Scenes::Loaded())
        add(*scene);
    add(Scenes::Persistent());
    return scenes;
}

} // namespace

void AddSceneCommands(Driver& driver)
{
    driver.AddCommand("tree", "tree [PATH [DEPTH]]", [&driver](CommandWords& words, Json& answer) {
        if (words.IsEmpty())
        {
            answer.Set("scenes", Roots());
            return;
        }
        const std::string path = words.Word("PATH");
        const double depth = words.IsEmpty() ? 1 : words.Number("DEPTH");
        words.End();
        const Json description = Describe(driver.FindObject(path), int(std::min(depth, 100.)));
        for (const auto& [name, value] : description.Members())
            answer.Set(name, value);
    });
    driver.AddCommand("text", "text PATH", [&driver](CommandWords& words, Json& answer) {
        const std::string path = words.Word("PATH");
        words.End();
        const SceneObject& object = driver.FindObject(path);
        const AText* label = object.GetInChildren<AText>(true);
        if (!label)
            throw ArgumentError("\"" + object.Path() + "\" has no text");
        answer.Set("text", label->GetText());
    });
    driver.AddCommand("state", "state", [&driver](CommandWords& words, Json& answer) {
        words.End();
        const Json state = driver.State();
        for (const auto& [name, value] : state.Members())
            answer.Set(name, value);
    });
}

} // namespace devtools
