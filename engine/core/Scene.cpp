#include "engine/core/Scene.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/content/SceneFiles.h"
#include "engine/core/Hooks.h"
#include "engine/core/RunStatic.h"
#include "engine/core/SceneTree.h"

namespace engine
{
namespace
{

struct SceneLoading
{
    Ref<SceneOperation> Operation;
    Ref<Scene> Target;
    std::unique_ptr<ISceneBuilder> Builder;
    int ObjectsPerFrame;
};

struct SceneList
{
    std::vector<Ref<Scene>> Loaded;
    Ref<Scene> Persistent;
    Ref<Scene> Active;
    std::vector<SceneLoading> LoadingNow;
    std::vector<Ref<SceneOperation>> Unloading;
    std::vector<SceneObject*> Templates;
    int LastHandle = 0;
};
RunStatic<SceneList> TheScenes;

SceneSource& GetSceneSource()
{
    static auto& source = *new SceneSource(&OpenSceneFile);
    return source;
}

// Preparing an object takes about 5 microseconds.
int ObjectsPerFrame(LoadPriority priority)
{
    switch (priority)
    {
    case LoadPriority::Low:
        return 50;
    case LoadPriority::BelowNormal:
        return 150;
    case LoadPriority::Normal:
        return 500;
    default:
        return 2000;
    }
}

template <class F>
SceneObject* FindActive(const SceneObject& object, const F& matches)
{
    if (!object.IsActive())
        return nullptr;
    if (matches(object))
        return const_cast<SceneObject*>(&object);
    for (const SceneObject* child : object.Children())
        if (SceneObject* found = FindActive(*child, matches))
            return found;
    return nullptr;
}

template <class F>
SceneObject* FindActive(const F& matches)
{
    auto searchScene = [&](const Scene& scene) -> SceneObject* {
        for (const SceneObject* root : scene.Roots())
            if (SceneObject* found = FindActive(*root, matches))
                return found;
        return nullptr;
    };
    for (const Ref<Scene>& scene : Scenes::Loaded())
        if (SceneObject* found = searchScene(*scene))
            return found;
    return searchScene(Scenes::Persistent());
}

} // namespace

void SetSceneSource(SceneSource source)
{
    GetSceneSource() = source ? std::move(source) : SceneSource(&OpenSceneFile);
}

// ---- Loading ----------------------------------------------------------------------------------------

Ref<SceneOperation> Scenes::Load(const std::string& name, LoadPriority priority)
{
    auto operation = Make<SceneOperation>();
    auto builder = GetSceneSource() ? GetSceneSource()(name) : nullptr;
    if (!builder)
    {
        log::Error("[Scenes] there is no scene \"{}\"", name);
        operation->_done = true;
        return operation;
    }
    auto scene = Make<Scene>();
    scene->_name = name;
    scene->_handle = ++TheScenes->LastHandle;
    TheScenes->LoadingNow.push_back({operation, scene, std::move(builder), ObjectsPerFrame(priority)});
    return operation;
}

void Scenes::AdvanceLoading()
{
    // The create hooks of a scene that goes live may start loading further ones.
    auto& loading = TheScenes->LoadingNow;
    for (size_t i = 0, count = loading.size(); i < count; ++i)
    {
        const Ref<SceneOperation> operation = loading[i].Operation;
        const Ref<Scene> scene = loading[i].Target;
        if (!loading[i].Builder->Build(*scene, loading[i].ObjectsPerFrame))
        {
            operation->_progress = loading[i].Builder->Progress();
            continue;
        }
        operation->_scene = scene;
        operation->_progress = 1;
        operation->_done = true;
        TheScenes->Loaded.push_back(scene);
        Hooks::Activate(*scene);
    }
    std::erase_if(loading, [](const SceneLoading& one) { return one.Operation->IsDone(); });
}

Scene& Scenes::Create(const std::string& name)
{
    auto scene = Make<Scene>();
    scene->_name = name;
    scene->_handle = ++TheScenes->LastHandle;
    scene->_loaded = true;
    TheScenes->Loaded.push_back(scene);
    return *scene;
}

Ref<SceneOperation> Scenes::Unload(Scene& scene)
{
    for (const auto& operation : TheScenes->Unloading)
        if (operation->_scene == &scene)
            return operation;

    auto operation = Make<SceneOperation>();
    operation->_scene = &scene;
    operation->_done = !scene.IsLoaded();
    if (&scene == &Persistent())
        throw ArgumentError("The persistent scene can't be unloaded");
    if (!operation->_done)
    {
        TheScenes->Unloading.push_back(operation);
        for (SceneObject* root : scene._roots)
            Destroy(root);
    }
    return operation;
}

Ref<SceneOperation> Scenes::Unload(const std::string& name)
{
    if (Ref<Scene> scene = Find(name))
        return Unload(*scene);
    auto operation = Make<SceneOperation>();
    operation->_done = true;
    return operation;
}

void Scenes::DestroyUnloaded()
{
    for (const Ref<SceneOperation>& operation : std::exchange(TheScenes->Unloading, {}))
    {
        const Ref<Scene> scene = operation->_scene;
        while (!scene->_roots.empty())
            DestroyImmediate(scene->_roots.front());
        scene->_loaded = false;
        std::erase(TheScenes->Loaded, scene);
        operation->_progress = 1;
        operation->_done = true;
    }
}

void Scenes::DestroyAll()
{
    while (!TheScenes->Loaded.empty())
    {
        Unload(*TheScenes->Loaded.front());
        DestroyUnloaded();
    }
    while (!Persistent()._roots.empty())
        DestroyImmediate(Persistent()._roots.front());
}

void Scenes::DestroyWithoutHooks()
{
    auto destroy = [](std::vector<SceneObject*>& roots) {
        for (SceneObject* root : std::exchange(roots, {}))
            Hooks::DestroyWithoutHooks(*root);
    };
    for (const SceneLoading& loading : TheScenes->LoadingNow)
        destroy(loading.Target->_roots);
    for (const Ref<Scene>& scene : TheScenes->Loaded)
        destroy(scene->_roots);
    destroy(Persistent()._roots);
    destroy(TheScenes->Templates);
}

// ---- Look-ups ---------------------------------------------------------------------------------------

const std::vector<Ref<Scene>>& Scenes::Loaded()
{
    return TheScenes->Loaded;
}

Ref<Scene> Scenes::Find(const std::string& name)
{
    for (const Ref<Scene>& scene : TheScenes->Loaded)
        if (scene->Name() == name)
            return scene;
    return nullptr;
}

Scene& Scenes::Active()
{
    if (TheScenes->Active && TheScenes->Active->IsLoaded())
        return *TheScenes->Active;
    return TheScenes->Loaded.empty() ? Persistent() : *TheScenes->Loaded.front();
}

void Scenes::SetActive(Scene& scene)
{
    if (!scene.IsLoaded())
        throw ArgumentError("The scene \"" + scene.Name() + "\" isn't loaded");
    TheScenes->Active = &scene;
}

Scene& Scenes::Persistent()
{
    if (!TheScenes->Persistent)
    {
        TheScenes->Persistent = Make<Scene>();
        TheScenes->Persistent->_name = "Persistent";
        TheScenes->Persistent->_loaded = true;
    }
    return *TheScenes->Persistent;
}

SceneObject* Scenes::FindObject(std::string_view nameOrPath)
{
    const size_t slash = nameOrPath.find('/');
    if (slash == nameOrPath.npos)
        return FindActive([&](const SceneObject& object) { return object.Name() == nameOrPath; });

    const std::string_view root = nameOrPath.substr(0, slash), rest = nameOrPath.substr(slash + 1);
    SceneObject* found = FindActive([&](const SceneObject& object) {
        return !object.Parent() && object.Name() == root && object.Find(rest);
    });
    found = found ? found->Find(rest) : nullptr;
    return found && found->IsActive() ? found : nullptr;
}

// ---- Trees that are not live yet --------------------------------------------------------------------

SceneObject& SceneTree::NewTemplate(std::string name, bool rectangle)
{
    auto& object = *new SceneObject;
    object.SetName(std::move(name));
    object._rectangle = rectangle;
    object._template = true;
    TheScenes->Templates.push_back(&object);
    return object;
}

SceneObject& SceneTree::NewRoot(Scene& scene, std::string name, bool rectangle)
{
    auto& object = *new SceneObject;
    object.SetName(std::move(name));
    object._rectangle = rectangle;
    object.AttachTo(nullptr, &scene);
    Hooks::UpdateActivity(object);
    return object;
}

} // namespace engine
