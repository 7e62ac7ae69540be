#include "devtools/picker/ColorPicker.h"

namespace devtools
{

using namespace engine;

// ---- Hue ----------------------------------------------------------------------------------------

void ColorHuePicker::Describe(TypeBuilder<ColorHuePicker>& type)
{
    type.Base<Component>()
        .Operation("UpdateColor", &ColorHuePicker::UpdateColor)
        .Operation("OnDrag", &ColorHuePicker::OnDrag);
}

void ColorHuePicker::UpdateColor(HSBColor color)
{
    Owner().SendMessage("SetDragPoint", glm::vec3(color.h, 0, 0));
}

void ColorHuePicker::OnDrag(glm::vec3 point)
{
    Owner().Parent()->BroadcastMessage("SetHue", point.x);
}

// ---- Saturation and brightness ------------------------------------------------------------------

void ColorSaturationBrightnessPicker::Describe(TypeBuilder<ColorSaturationBrightnessPicker>& type)
{
    using Self = ColorSaturationBrightnessPicker;
    type.Base<Component>()
        .Field("background", &Self::_background, Field::Main)
        .Operation("UpdateColor", &Self::UpdateColor)
        .Operation("SetHue", &Self::SetHue)
        .Operation("OnDrag", &Self::OnDrag);
}

void ColorSaturationBrightnessPicker::UpdateColor(HSBColor color)
{
    Owner().SendMessage("SetDragPoint", glm::vec3(color.s, color.b, 0));
    SetHue(color.h);
}

void ColorSaturationBrightnessPicker::SetHue(float hue)
{
    _background->SetColor(HSBColor(hue, 1, 1).ToColor());
}

void ColorSaturationBrightnessPicker::OnDrag(glm::vec3 point)
{
    Owner().Parent()->BroadcastMessage("SetSaturationBrightness", glm::vec2(point));
}

// ---- The result ---------------------------------------------------------------------------------

void ColorIndicator::Describe(TypeBuilder<ColorIndicator>& type)
{
    type.Base<Component>()
        .Operation("SetHue", &ColorIndicator::SetHue)
        .Operation("SetSaturationBrightness", &ColorIndicator::SetSaturationBrightness);
}

void ColorIndicator::OnStart()
{
    Component::OnStart();
    _color = HSBColor(Get<Graphic>()->GetColor());
    Owner().Parent()->BroadcastMessage("UpdateColor", _color);
}

void ColorIndicator::SetColor(const HSBColor& color)
{
    _color = color;
    Get<Graphic>()->SetColor(color.ToColor());
}

void ColorIndicator::SetHue(float hue)
{
    SetColor({hue, _color.s, _color.b, _color.a});
    Owner().Parent()->BroadcastMessage("OnColorChange", _color);
}

void ColorIndicator::SetSaturationBrightness(glm::vec2 values)
{
    SetColor({_color.h, values.x, values.y, _color.a});
    Owner().Parent()->BroadcastMessage("OnColorChange", _color);
}

// ---- Together -----------------------------------------------------------------------------------

void ColorPicker::Describe(TypeBuilder<ColorPicker>& type)
{
    type.Base<Component>()
        .Field("huePicker", &ColorPicker::_huePicker)
        .Field("saturationBrightnessPicker", &ColorPicker::_saturationBrightnessPicker)
        .Field("colorIndicator", &ColorPicker::_colorIndicator)
        .Field("onColorChanged", &ColorPicker::OnColorChanged)
        .Operation("OnColorChange", &ColorPicker::OnColorChange);
}

void ColorPicker::OnColorChange(HSBColor color)
{
    OnColorChanged.Dispatch(color.ToColor());
}

void ColorPicker::SetColor(const Color& color)
{
    const HSBColor chosen(color);
    _huePicker->UpdateColor(chosen);
    _saturationBrightnessPicker->UpdateColor(chosen);
    _colorIndicator->SetColor(chosen);
}

} // namespace devtools
