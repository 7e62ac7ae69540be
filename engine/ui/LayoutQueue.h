#pragma once

#include "engine/ui/UiNode.h"

// Internal to engine/ui: which layouts wait to be redone.
namespace engine
{

class LayoutQueue
{
public:
    // The object moved or was resized from outside; its layout is marked if the size has changed.
    static void CheckSize(UiNode& node);
    static void Forget(UiNode& node);

    // Called before the object's size is read: resolves the layouts above that determine it.
    static void ResolveFor(const SceneObject& object);
    static void RectangleChanged(SceneObject& object);
    static void ChildrenChanged(SceneObject& parent);
};

} // namespace engine
