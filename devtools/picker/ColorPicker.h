#pragma once

#include "devtools/picker/HSBColor.h"
#include "engine/core/Signal.h"
#include "engine/ui/Graphic.h"

// The parts of a picker are siblings that send each other messages about what was dragged.
namespace devtools
{

// The strip on which the hue is chosen.
class ColorHuePicker : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<ColorHuePicker>& type);

    void UpdateColor(HSBColor color);
    void OnDrag(glm::vec3 point);
};

// The square for saturation (to the right) and brightness (upwards). Its background has the hue.
class ColorSaturationBrightnessPicker : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<ColorSaturationBrightnessPicker>& type);

    void UpdateColor(HSBColor color);
    void SetHue(float hue);
    void OnDrag(glm::vec3 point);

private:
    engine::Ref<engine::Graphic> _background;
};

// Shows the chosen colour. The first one is that of its picture at the start.
class ColorIndicator : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<ColorIndicator>& type);

    const HSBColor& GetColor() const { return _color; }
    void SetColor(const HSBColor& color); // without notifying the others

    void SetHue(float hue);
    void SetSaturationBrightness(glm::vec2 values);
    void OnStart() override;

private:
    HSBColor _color;
};

// The parent of the parts.
class ColorPicker : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<ColorPicker>& type);

    engine::Signal<engine::Color> OnColorChanged; // only for changes by the player
    void SetColor(const engine::Color& color);

    void OnColorChange(HSBColor color);

private:
    engine::Ref<ColorHuePicker> _huePicker;
    engine::Ref<ColorSaturationBrightnessPicker> _saturationBrightnessPicker;
    engine::Ref<ColorIndicator> _colorIndicator;
};

} // namespace devtools
