#pragma once

// Connects the tree of objects with what shows it: the tree reports changes, so that no code has to walk over
// all objects in a frame. Layout and drawing (engine/ui) implement it; the kernel runs without them.
namespace engine
{

class SceneObject;

// What drawing, layout and pointers store about one object. Owned by the object.
class Presence
{
public:
    virtual ~Presence() = default;

    // The world placement or the rectangle (its own or a parent's) changed. Called once, then again only
    // after the world placement has been read.
    virtual void OnPlacementChanged() = 0;
};

struct PresenceHooks
{
    // A child was added, removed, moved among its siblings, switched on or off, marked for destruction,
    // or got another layer.
    void (*ChildrenChanged)(SceneObject& parent) = nullptr;

    // Called by `SceneObject::MarkLayoutDirty` and on every real change of anchors, pivot or size delta.
    void (*LayoutDirty)(SceneObject& object) = nullptr;

    // Called before a size, rectangle or corner is read while `LayoutPending` is set.
    void (*ResolveLayout)(const SceneObject& object) = nullptr;
    bool LayoutPending = false;
};

inline PresenceHooks ThePresenceHooks;

} // namespace engine
