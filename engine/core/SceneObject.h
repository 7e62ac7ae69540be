#pragma once

#include <array>

#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include "engine/base/Rect.h"
#include "engine/core/Component.h"
#include "engine/core/Presence.h"

namespace engine
{

class Scene;

// A node of a scene: a name, a place, children and components.
//
// Its placement is either plain (local position, rotation, scale) or a rectangle anchored to its parent's, as
// for everything on a canvas. Size = parent's size x (anchor max - min) + size delta; the pivot lies at the
// parent's point lerp(min, max, pivot) + anchored position.
class SceneObject final : public Object
{
public:
    static void Describe(TypeBuilder<SceneObject>& type);

    // A new active object in the active scene, or under `parent`.
    static SceneObject& New(std::string name, SceneObject* parent = nullptr, bool rectangle = false);

    // ---- Tree -------------------------------------------------------------------------------------
    SceneObject* Parent() const { return _parent; }
    // Without `keepWorld` the local placement stays. Moving between active parents disables nothing.
    void SetParent(SceneObject* parent, bool keepWorld = true);
    // In order: the last is drawn on top. Copy the list if the loop may move or destroy children. Objects
    // marked for destruction stay in it until the sweep.
    const std::vector<SceneObject*>& Children() const { return _children; }
    int ChildCount() const { return int(_children.size()); }
    SceneObject& Child(int index) const;
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling();
    bool IsChildOf(const SceneObject& other) const; // also true for `other` itself
    SceneObject& Root() const;
    // Finds "Panel/Button/Label" below this object, including inactive objects. Null if missing.
    SceneObject* Find(std::string_view path) const;
    std::string Path() const; // from the root, for logs
    Scene* GetScene() const;

    // ---- Activity ---------------------------------------------------------------------------------
    bool IsActiveSelf() const { return _activeSelf; }
    bool IsActive() const { return _active; } // in the hierarchy
    void SetActive(bool active);
    // A template: never live, its hooks never run, but everything about it can be read.
    bool IsTemplate() const { return _template; }

    const std::string& Tag() const { return _tag; }
    void SetTag(std::string tag) { _tag = std::move(tag); }
    int Layer() const { return _layer; } // 0-31, for cameras
    void SetLayer(int layer);

    // Makes a root object survive scene loads. Does nothing on a child.
    void KeepAcrossSceneLoads();

    // ---- Components: T is a class or an interface --------------------------------------------------
    template <class T>
    T& Add()
    {
        return static_cast<T&>(Add(Type::Of<T>()));
    }
    Component& Add(const Type& type);
    template <class T>
    T* Get() const
    {
        return static_cast<T*>(Lookup(Type::Of<T>(), &CastTo<T>, Where::Self, true));
    }
    template <class T>
    T& GetOrAdd()
    {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    // Includes this object. Depth first.
    template <class T>
    T* GetInChildren(bool includeInactive = false) const
    {
        return static_cast<T*>(Lookup(Type::Of<T>(), &CastTo<T>, Where::Children, includeInactive));
    }
    template <class T>
    T* GetInParents(bool includeInactive = false) const
    {
        return static_cast<T*>(Lookup(Type::Of<T>(), &CastTo<T>, Where::Parents, includeInactive));
    }
    template <class T>
    std::vector<T*> GetAll() const
    {
        return Collect<T>(Where::Self, true);
    }
    template <class T>
    std::vector<T*> GetAllInChildren(bool includeInactive = false) const
    {
        return Collect<T>(Where::Children, includeInactive);
    }
    template <class T>
    std::vector<T*> GetAllInParents(bool includeInactive = false) const
    {
        return Collect<T>(Where::Parents, includeInactive);
    }
    const std::vector<Component*>& Components() const { return _components; }

    // Calls a described operation on every component that has it, and logs a warning if none has.
    void SendMessage(std::string_view operation, const Any& argument = {});
    void BroadcastMessage(std::string_view operation, const Any& argument = {});

    // ---- Placement --------------------------------------------------------------------------------
    glm::vec3 LocalPosition() const;
    void SetLocalPosition(glm::vec3 position);
    glm::vec3 Position() const; // in the world
    void SetPosition(glm::vec3 position);
    glm::quat LocalRotation() const { return _rotation; }
    void SetLocalRotation(glm::quat rotation);
    glm::quat Rotation() const;
    void SetRotation(glm::quat rotation);
    glm::vec3 LocalEuler() const; // degrees, 0 to 360
    void SetLocalEuler(glm::vec3 degrees);
    glm::vec3 LocalScale() const { return _scale; }
    void SetLocalScale(glm::vec3 scale);
    void SetLocalScale(float scale) { SetLocalScale(glm::vec3(scale)); }
    glm::vec3 LossyScale() const;

    const glm::mat4& LocalToWorld() const
    {
        if (_worldDirty)
            ComputeWorld();
        return _world;
    }
    // All zero if a scale of zero makes it impossible: points then miss, and nothing is NaN.
    glm::mat4 WorldToLocal() const;
    glm::vec3 TransformPoint(glm::vec3 local) const;
    glm::vec3 InverseTransformPoint(glm::vec3 world) const;

    // Increases with every change of the world placement, for caches.
    uint32_t PlacementVersion() const
    {
        LocalToWorld();
        return _version;
    }

    // ---- Rectangle --------------------------------------------------------------------------------
    bool IsRectangle() const { return _rectangle; }
    void MakeRectangle();
    glm::vec2 AnchorMin() const { return _anchorMin; }
    glm::vec2 AnchorMax() const { return _anchorMax; }
    glm::vec2 Pivot() const { return _pivot; }
    glm::vec3 AnchoredPosition() const { return _anchored; }
    glm::vec2 SizeDelta() const { return _sizeDelta; }
    void SetAnchors(glm::vec2 min, glm::vec2 max); // keeps anchored position and size delta
    void SetAnchorMin(glm::vec2 min) { SetAnchors(min, _anchorMax); }
    void SetAnchorMax(glm::vec2 max) { SetAnchors(_anchorMin, max); }
    void SetPivot(glm::vec2 pivot);
    void SetAnchoredPosition(glm::vec2 position);
    void SetAnchoredPosition(glm::vec3 position);
    void SetSizeDelta(glm::vec2 delta);
    glm::vec2 OffsetMin() const;
    glm::vec2 OffsetMax() const;
    void SetOffsetMin(glm::vec2 offset);
    void SetOffsetMax(glm::vec2 offset);
    // These resolve pending layout of the branch first.
    glm::vec2 Size() const;
    Rect GetRect() const; // in local space, around the pivot
    void SetSize(glm::vec2 size);
    // Child rectangles are placed as in a mirror, but not mirrored themselves. Their own fields don't change.
    bool MirrorsChildren() const { return _mirrorsChildren; }
    void SetMirrorsChildren(bool mirrors);
    // Lower left, upper left, upper right, lower right, in the world.
    std::array<glm::vec3, 4> WorldCorners() const;

    // ---- For the engine ---------------------------------------------------------------------------
    // Tells layout that this object has changed.
    void MarkLayoutDirty();
    // What drawing, layout and pointers store about this object. It is told of every change of placement.
    Presence* GetPresence() const { return _presence.get(); }
    void SetPresence(std::unique_ptr<Presence> presence) { _presence = std::move(presence); }
    // A marked object is fully alive until the sweep, but layout already leaves it out.
    bool IsDestroyMarked() const { return _destroyMarked; }

private:
    friend class Scenes;
    friend class SceneTree;
    friend class Component;
    friend class Hooks;
    friend class TreeCopy;

    enum class Where
    {
        Self,
        Children,
        Parents
    };
    using Cast = void* (*)(Component&);
    template <class T>
    static void* CastTo(Component& component)
    {
        return dynamic_cast<T*>(&component);
    }
    void* Lookup(const Type& type, Cast cast, Where where, bool includeInactive) const;
    void CollectInto(std::vector<void*>& found, const Type& type, Cast cast, Where where,
                     bool includeInactive) const;
    template <class T>
    std::vector<T*> Collect(Where where, bool includeInactive) const
    {
        std::vector<void*> found;
        CollectInto(found, Type::Of<T>(), &CastTo<T>, where, includeInactive);
        std::vector<T*> typed;
        typed.reserve(found.size());
        for (void* one : found)
            typed.push_back(static_cast<T*>(one));
        return typed;
    }

    SceneObject() = default;
    ~SceneObject() override;

    void AttachTo(SceneObject* parent, Scene* scene);
    void Detach();
    void InheritTemplateFlag();
    bool CountsAsActive() const { return _template ? _activeSelf : _active; }
    void NotifyParent() const; // that its children changed
    void ThrowIfGone() const;

    void ComputeWorld() const;
    void PlacementChanged();
    void RectangleChanged();
    glm::vec2 StoredSize() const;                 // from the fields, ignoring pending layout
    glm::vec2 AnchorPoint() const;                // where the anchors put the pivot, in the parent's space
    glm::vec3 Mirrored(glm::vec3 position) const; // a pivot position in the parent's space; works both ways

    SceneObject* _parent = nullptr;
    std::vector<SceneObject*> _children;
    std::vector<Component*> _components;
    Scene* _scene = nullptr; // only set on roots; children ask their root
    std::string _tag;
    int _layer = 0;

    glm::vec3 _position{0.f}; // of plain objects; a rectangle's follows from the fields below
    glm::quat _rotation{1.f, 0.f, 0.f, 0.f};
    glm::vec3 _scale{1.f};
    glm::vec2 _anchorMin{0.5f}, _anchorMax{0.5f}, _pivot{0.5f}, _sizeDelta{100.f};
    glm::vec3 _anchored{0.f};

    mutable glm::mat4 _world{1.f};
    mutable uint32_t _version = 0;
    mutable bool _worldDirty = true;
    bool _rectangle = false;
    bool _mirrorsChildren = false;
    bool _activeSelf = true;
    bool _active = false;
    bool _template = false;
    bool _destroyMarked = false;
    bool _dying = false; // its destroy hooks are running
    std::unique_ptr<Presence> _presence;
};

template <class T>
T* Component::Get() const
{
    return Owner().Get<T>();
}

template <class T>
T* Component::GetInParents(bool includeInactive) const
{
    return Owner().GetInParents<T>(includeInactive);
}

template <class T>
T* Component::GetInChildren(bool includeInactive) const
{
    return Owner().GetInChildren<T>(includeInactive);
}

} // namespace engine
