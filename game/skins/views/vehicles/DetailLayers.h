#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// As many stacked pictures as a unit needs. The first is part of the template, the others are copies.
class DetailLayers
{
public:
    // Starts again from the bottom. `first` is the picture in the template.
    void Begin(Image& first);
    // Returns the next picture, enabled. Its paint, if any, appears with the body's or is there at once.
    Image& ShowNext(bool appearsWithPaint);
    void HideUnused();

private:
    std::vector<Ref<Image>> _layers;
    size_t _usedCount = 0;
};

} // namespace game
