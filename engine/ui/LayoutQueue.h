#pragma once

#include "engine/ui/UiNode.h"

// Inside engine/ui only: which layouts wait to be done.
namespace engine
{

class LayoutQueue
{
public:
    // The object moved or was resized from outside; its layout is marked if the size is another one.
    static void CheckSize(UiNode& node);
    static void Forget(UiNode& node);

    // Before somebody reads the object's size: whatever above it decides about that.
    static void ResolveFor(const SceneObject& object);
    static void RectangleChanged(SceneObject& object);
    static void ChildrenChanged(SceneObject& parent);
};

} // namespace engine
