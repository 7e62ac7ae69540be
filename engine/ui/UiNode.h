#pragma once

#include <vector>

#include <glm/vec2.hpp>

#include "engine/core/SceneObject.h"

// Internal to engine/ui: what canvases, layout and pointers know about one object, which saves searching its
// components or walking over all objects.
namespace engine
{

class Canvas;
class CanvasGroup;
class Graphic;
class ILayoutController;
class ILayoutElement;
class RectMask;

class UiNode final : public Presence
{
public:
    static UiNode& Of(SceneObject& object);
    static UiNode* Find(const SceneObject& object) { return static_cast<UiNode*>(object.GetPresence()); }

    explicit UiNode(SceneObject& object) : Object(object) {}
    ~UiNode() override;

    void OnPlacementChanged() override;

    // Enabled components that give size hints or set sizes. Others are ignored.
    void AddLayoutPart(Component& component);
    void RemoveLayoutPart(Component& component);
    bool PlacesChildren() const { return _placesChildren; }
    bool HasControllers() const { return _hasControllers; }

    struct LayoutPart
    {
        Component* Part;
        ILayoutElement* Element;
        ILayoutController* Controller;
    };

    SceneObject& Object;
    engine::Canvas* Canvas = nullptr; // even while it is disabled
    CanvasGroup* Group = nullptr;     // this and the mask only while they are enabled
    RectMask* Mask = nullptr;
    Graphic* FirstGraphic = nullptr; // the others are linked by `Graphic::_next`
    std::vector<LayoutPart> LayoutParts;

    // See Layout.cpp.
    glm::vec2 LaidOutSize{-1.f};
    bool IsLayoutMarked = false;
    bool NeedsSizeCheck = false;
    bool WasQueued = false; // may still be in the queue, though it was laid out ahead of its turn

private:
    void FindControllers();

    bool _placesChildren = false;
    bool _hasControllers = false;
};

} // namespace engine
