#pragma once

#include <string>
#include <vector>

#include "engine/core/SceneObject.h"

namespace engine
{

// How many objects of a scene are prepared per frame while it loads.
enum class LoadPriority
{
    Low = 0,
    BelowNormal = 1,
    Normal = 2,
    High = 4
};

// A loaded scene. It owns its root objects. The same scene may be loaded twice.
class Scene : public Tracked
{
public:
    const std::string& Name() const { return _name; }
    int Handle() const { return _handle; } // tells two copies apart
    bool IsLoaded() const { return _loaded; }
    const std::vector<SceneObject*>& Roots() const { return _roots; }

private:
    friend class Scenes;
    friend class SceneTree;
    friend class SceneObject;
    friend class Hooks;
    std::string _name;
    int _handle = 0;
    bool _loaded = false;
    std::vector<SceneObject*> _roots;
};

// Loading or unloading under way. `co_await operation;` waits for its end.
class SceneOperation : public Tracked
{
public:
    float Progress() const { return _progress; } // 0 to 1
    bool IsDone() const { return _done; }
    // Null until it has been loaded, and if the name is unknown. A scene that was unloaded is still returned,
    // but its `IsLoaded` is false.
    Ref<Scene> GetScene() const { return _scene; }

private:
    friend class Scenes;
    float _progress = 0;
    bool _done = false;
    Ref<Scene> _scene;
};

// Scenes are loaded in addition to the existing ones, and go live at one fixed point of a frame.
class Scenes
{
public:
    static Ref<SceneOperation> Load(const std::string& name, LoadPriority priority = LoadPriority::Normal);
    static Ref<SceneOperation> Unload(Scene& scene);
    static Ref<SceneOperation> Unload(const std::string& name); // the oldest of that name
    // An empty scene, loaded at once.
    static Scene& Create(const std::string& name);

    static const std::vector<Ref<Scene>>& Loaded(); // in the order of loading
    static Ref<Scene> Find(const std::string& name);
    // The scene where new objects without a parent are placed.
    static Scene& Active();
    static void SetActive(Scene& scene);
    // The scene of the objects that survive scene loads.
    static Scene& Persistent();

    // These search all loaded scenes, in a stable order.
    template <class T>
    static T* FindComponent(bool includeInactive = false);
    template <class T>
    static std::vector<T*> FindComponents(bool includeInactive = false);
    static SceneObject* FindObject(std::string_view nameOrPath); // active objects only

    // ---- For the frame -----------------------------------------------------------------------------
    // Prepares a portion of every loading scene; finished ones go live.
    static void AdvanceLoading();
    static void DestroyUnloaded();
    // As when the player quits: destroys every scene, with all hooks, and the persistent objects last.
    static void DestroyAll();
    // At the end of a run: frees all objects and templates that are left. No hook runs.
    static void DestroyWithoutHooks();
};

// Makes a deep copy of a template or a live object: objects, components and stored fields. References within
// it point to the copy; those to outside objects and to assets stay. Listeners, routines and tweens aren't
// copied. The copy keeps its name and active flag, and takes its parent's layer unless it has one of its own.
// Its hooks have run when this returns.
SceneObject& Instantiate(const SceneObject& original, SceneObject* parent = nullptr, bool keepWorld = false);
SceneObject& Instantiate(const SceneObject& original, glm::vec3 position, glm::quat rotation,
                         SceneObject* parent = nullptr);

// The same for a component on a template: copies its whole object and returns the copied component.
template <class T>
T& Instantiate(const Ref<T>& original, SceneObject* parent = nullptr)
{
    T& component = *original;
    SceneObject& copy = Instantiate(component.Owner(), parent);
    return *copy.template Get<T>();
}

// Finds a template of content/ by name. Null if it is missing, which is logged once.
SceneObject* FindTemplate(const std::string& name);

template <class T>
std::vector<T*> Scenes::FindComponents(bool includeInactive)
{
    std::vector<T*> found;
    auto search = [&](const Scene& scene) {
        for (SceneObject* root : scene.Roots())
            if (includeInactive || root->IsActive())
                for (T* one : root->template GetAllInChildren<T>(includeInactive))
                    found.push_back(one);
    };
    for (const Ref<Scene>& scene : Loaded())
        search(*scene);
    search(Persistent());
    return found;
}

template <class T>
T* Scenes::FindComponent(bool includeInactive)
{
    auto all = FindComponents<T>(includeInactive);
    return all.empty() ? nullptr : all.front();
}

} // namespace engine
