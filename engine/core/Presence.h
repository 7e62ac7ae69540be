#pragma once

// The seam between the tree of objects and what shows it: the tree tells of changes, so that nobody
// has to walk over all objects in a frame. Layout and drawing (engine/ui) stand behind it; the kernel
// runs without them.
namespace engine
{

class SceneObject;

// What drawing, layout and pointers keep about one object. Belongs to the object.
class Presence
{
public:
    virtual ~Presence() = default;

    // The world placement or the rectangle (its own or a parent's) changed. Called once; again only
    // after somebody has read the world placement since.
    virtual void OnPlacementChanged() = 0;
};

struct PresenceHooks
{
    // A child was added, removed, moved among its siblings, switched on or off, marked for destruction,
    // or got another layer.
    void (*ChildrenChanged)(SceneObject& parent) = nullptr;

    // `SceneObject::MarkLayoutDirty` and every real change of anchors, pivot or size delta.
    void (*LayoutDirty)(SceneObject& object) = nullptr;

    // Called before a size, rectangle or corner is read while `LayoutPending` is set.
    void (*ResolveLayout)(const SceneObject& object) = nullptr;
    bool LayoutPending = false;
};

inline PresenceHooks ThePresenceHooks;

} // namespace engine
