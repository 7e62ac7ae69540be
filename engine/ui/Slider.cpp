#include "engine/ui/Slider.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"

namespace engine
{

void Slider::Describe(TypeBuilder<Slider>& type)
{
    type.Base<AControl>()
        .Implements<IPointerDownHandler, IDragHandler>()
        .Field("value", &Slider::_value, Field::Main)
        .Field("min", &Slider::_min)
        .Field("max", &Slider::_max)
        .Field("wholeNumbers", &Slider::_wholeNumbers)
        .Field("vertical", &Slider::_vertical)
        .Field("fill", &Slider::_fill)
        .Field("handle", &Slider::_handle)
        .Field("onValueChanged", &Slider::OnValueChanged);
}

void Slider::OnCreate()
{
    SetValueSilently(_value);
}

float Slider::Accepted(float value) const
{
    value = std::max(_min, std::min(value, _max));
    return _wholeNumbers ? std::nearbyint(value) : value;
}

void Slider::SetValue(float value)
{
    const float before = _value;
    SetValueSilently(value);
    if (_value != before)
        OnValueChanged.Dispatch(_value);
}

void Slider::SetValueSilently(float value)
{
    _value = Accepted(value);
    Show();
}

void Slider::SetRange(float min, float max)
{
    _min = min;
    _max = max;
    SetValue(_value);
}

void Slider::SetWholeNumbers(bool whole)
{
    _wholeNumbers = whole;
    SetValue(_value);
}

float Slider::NormalizedValue() const
{
    return _max > _min ? (_value - _min) / (_max - _min) : 0.f;
}

void Slider::Show()
{
    const int axis = _vertical ? 1 : 0;
    if (_fill)
    {
        glm::vec2 min = _fill->AnchorMin(), max = _fill->AnchorMax();
        min[axis] = 0.f;
        max[axis] = NormalizedValue();
        _fill->SetAnchors(min, max);
    }
    if (_handle)
    {
        glm::vec2 min = _handle->AnchorMin(), max = _handle->AnchorMax();
        min[axis] = max[axis] = NormalizedValue();
        _handle->SetAnchors(min, max);
    }
}

void Slider::MoveTo(const PointerRecord& pointer)
{
    // The track of the handle or the fill, else the whole slider.
    const SceneObject* track = _handle ? _handle->Parent() : _fill ? _fill->Parent() : nullptr;
    const SceneObject& area = track ? *track : Owner();
    const Canvas* canvas = Canvas::Of(area);
    const auto point = ScreenToLocalPoint(area, pointer.Position, canvas ? canvas->WorldCamera() : nullptr);
    const Rect rect = area.GetRect();
    const int axis = _vertical ? 1 : 0;
    if (!point || rect.Size[axis] <= 0.f)
        return;
    SetValue(_min + (_max - _min) * ((*point)[axis] - rect.Min[axis]) / rect.Size[axis]);
}

void Slider::OnPointerDown(PointerRecord& pointer)
{
    if (CanBeUsed())
        MoveTo(pointer);
}

void Slider::OnDrag(PointerRecord& pointer)
{
    if (CanBeUsed())
        MoveTo(pointer);
}

} // namespace engine
