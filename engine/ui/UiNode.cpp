#include "engine/ui/UiNode.h"

#include "engine/ui/DrawList.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LayoutQueue.h"

namespace engine
{

UiNode& UiNode::Of(SceneObject& object)
{
    if (!object.GetPresence())
        object.SetPresence(std::make_unique<UiNode>(object));
    return *Find(object);
}

UiNode::~UiNode()
{
    if (WasQueued)
        LayoutQueue::Forget(*this);
}

void UiNode::OnPlacementChanged()
{
    for (Graphic* graphic = FirstGraphic; graphic; graphic = graphic->_next)
        graphic->QueueForDrawing();
    if (Mask)
        DrawList::MasksChanged(Object);
    if (_hasControllers)
        LayoutQueue::CheckSize(*this);
}

void UiNode::AddLayoutPart(Component& component)
{
    LayoutParts.push_back({&component, dynamic_cast<ILayoutElement*>(&component),
                           dynamic_cast<ILayoutController*>(&component)});
    FindControllers();
}

void UiNode::RemoveLayoutPart(Component& component)
{
    std::erase_if(LayoutParts, [&](const LayoutPart& part) { return part.Part == &component; });
    FindControllers();
}

void UiNode::FindControllers()
{
    _hasControllers = _placesChildren = false;
    for (const LayoutPart& part : LayoutParts)
        if (part.Controller)
        {
            _hasControllers = true;
            _placesChildren |= !part.Controller->PlacesItself();
        }
}

} // namespace engine
