#pragma once

#include <vector>

#include <glm/vec2.hpp>

#include "engine/core/SceneObject.h"

// Inside engine/ui only: what canvases, layout and pointers know about one object, so that nobody has to
// search its components or walk over all objects.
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

    // Enabled components that wish for a size or set one. Parts that are neither are left out.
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
    engine::Canvas* Canvas = nullptr; // also while it is switched off
    CanvasGroup* Group = nullptr;     // these only while they are on
    RectMask* Mask = nullptr;
    Graphic* FirstGraphic = nullptr; // others follow by `Graphic::_next`
    std::vector<LayoutPart> LayoutParts;

    // See Layout.cpp.
    glm::vec2 LaidOutSize{-1.f};
    bool IsLayoutMarked = false;
    bool IsSizeToCheck = false;
    bool WasQueued = false; // the queue may know it still, though it was served out of turn

private:
    void FindControllers();

    bool _placesChildren = false;
    bool _hasControllers = false;
};

} // namespace engine
