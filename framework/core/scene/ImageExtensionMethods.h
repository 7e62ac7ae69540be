#pragma once

#include "engine/ui/Image.h"
#include "framework/core/Engine.h"

namespace velk
{

// An image without a sprite would be a white box, so it is disabled.
inline void SetSprite(Image& image, Sprite* sprite)
{
    image.SetSprite(sprite);
    image.SetEnabled(sprite != nullptr);
}

} // namespace velk
