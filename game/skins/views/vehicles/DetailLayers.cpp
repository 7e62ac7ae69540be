#include "game/skins/views/vehicles/DetailLayers.h"

#include "engine/core/Scene.h"
#include "framework/view/paint/PaintAnim.h"

namespace game
{

void DetailLayers::Begin(Image& first)
{
    if (_layers.empty())
        _layers.push_back(&first);
    _usedCount = 0;
}

Image& DetailLayers::ShowNext(bool appearsWithPaint)
{
    if (_usedCount == _layers.size())
    {
        const SceneObject& first = _layers[0]->Owner();
        _layers.push_back(Instantiate(first, first.Parent()).Get<Image>());
    }
    Image& layer = *_layers[_usedCount++];
    layer.SetEnabled(true);
    if (auto* paint = layer.Get<BasePaintAnim>())
        paint->SetEnabled(appearsWithPaint);
    return layer;
}

void DetailLayers::HideUnused()
{
    for (size_t i = _usedCount; i < _layers.size(); ++i)
        _layers[i]->SetEnabled(false);
}

} // namespace game
