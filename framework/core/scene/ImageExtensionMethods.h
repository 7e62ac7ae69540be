#pragma once

#include "engine/ui/Image.h"
#include "framework/core/Engine.h"

namespace velk
{

// An image without a picture would be a white box: it is switched off.
inline void SetSprite(Image& image, Sprite* sprite)
{
    image.SetSprite(sprite);
    image.SetEnabled(sprite != nullptr);
}

} // namespace velk
