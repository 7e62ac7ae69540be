#pragma once

#include "engine/ui/Image.h"
#include "game/board/items/BaseSlotItemController.h"

namespace game
{

// Shows an item at the size it has in its slot, however small that is on a full board. It is held where a
// finger would grab it.
inline void ShowItemPicture(Image& image, const BaseSlotItemController& item, float sizeMultiplier)
{
    SceneObject& picture = image.Owner();
    const float scale = item.GetScale() * item.Owner().LossyScale().x / picture.Parent()->LossyScale().x;
    image.SetSprite(item.GetDragSprite());
    picture.SetPivot(item.GetDragPivotRelative());
    picture.SetSize(item.GetDragSpriteSize() * sizeMultiplier * scale);
}

} // namespace game
