#pragma once

#include "engine/ui/Image.h"
#include "game/board/items/BaseSlotItemController.h"

namespace game
{

// Shows an item as large as it stands on its slot, however small a full board makes that; held where a finger
// would take it.
inline void ShowItemPicture(Image& image, const BaseSlotItemController& item, float sizeMultiplier)
{
    SceneObject& picture = image.Owner();
    const float scale = item.GetScale() * item.Owner().LossyScale().x / picture.Parent()->LossyScale().x;
    image.SetSprite(item.GetDragSprite());
    picture.SetPivot(item.GetDragPivotRelative());
    picture.SetSize(item.GetDragSpriteSize() * sizeMultiplier * scale);
}

} // namespace game
