#include "game/skins/views/vehicles/DetailLayers.h"

#include "engine/core/Scene.h"
#include "framework/view/paint/PaintAnim.h"

namespace game
{

void DetailLayers::Begin(Image& first)
{
    if (_layers.empty())
        _layers.push_back(&first);
    _taken = 0;
}

Image& DetailLayers::Take(bool appearsWithPaint)
{
    if (_taken == _layers.size())
    {
        const SceneObject& first = _layers[0]->Owner();
        _layers.push_back(Instantiate(first, first.Parent()).Get<Image>());
    }
    Image& layer = *_layers[_taken++];
    layer.SetEnabled(true);
    if (auto* paint = layer.Get<BasePaintAnim>())
        paint->SetEnabled(appearsWithPaint);
    return layer;
}

void DetailLayers::HideOthers()
{
    for (size_t i = _taken; i < _layers.size(); ++i)
        _layers[i]->SetEnabled(false);
}

} // namespace game
