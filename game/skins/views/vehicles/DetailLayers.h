#pragma once

#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

// Pictures on top of each other, as many as a unit needs. The first stands in the template, the others are
// copies.
class DetailLayers
{
public:
    // The picture in the template comes first. From then on pictures are taken from the lowest.
    void Begin(Image& first);
    // Switched on. Its paint, if it has any, appears together with that of the body, or is there at once.
    Image& Take(bool appearsWithPaint);
    void HideOthers();

private:
    std::vector<Ref<Image>> _layers;
    size_t _taken = 0;
};

} // namespace game
