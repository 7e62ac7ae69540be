#pragma once

#include <array>
#include <memory>
#include <variant>

#include "engine/base/Color.h"
#include "framework/effects/material/ColorOperationCore.h"

namespace velk
{

// Turns the settings of a dynamic material into the cheapest material that looks the same: one that many
// pictures share if possible, or one of its own for colour operations.
class DynamicShaderCore
{
public:
    DynamicShaderCore();

    void SetSaturation(float value) { Change(_saturation, value); }
    void SetHue(float value) { Change(_hue, value); }
    void SetContrast(float value) { Change(_contrast, value); }
    void SetBrightnessAdd(float value) { Change(_brightnessAdd, value); }
    void SetBrightnessMultiply(float value) { Change(_brightnessMultiply, value); }
    void SetColor(const Color& color) { Change(_color, color); }
    void SetMask(bool mask) { Change(_mask, mask); }
    void SetForceTint(bool force) { Change(_forceTint, force); }
    void SetShiny(bool shiny) { Change(_shiny, shiny); }
    void SetBlendMode(BlendModeFast::BlendMode mode) { Change(_blendMode, AnyMode(mode)); }
    void SetBlendMode(BlendModeFast::AdvancedBlendMode mode) { Change(_blendMode, AnyMode(mode)); }

    // Does nothing unless something has changed. Returns true if the material was replaced.
    bool Redraw();
    Material* GetMaterial() const { return _material; }

private:
    using AnyMode = std::variant<BlendModeFast::BlendMode, BlendModeFast::AdvancedBlendMode>;

    template <class T>
    void Change(T& field, const T& value)
    {
        _needsRedraw |= field != value;
        field = value;
    }
    Material* ChooseMaterial();
    ColorOperationCore& OperationFor(BlendModeFast::BlendMode mode, bool withMaskAndShine);
    void WriteProperties(bool all);

    bool _needsRedraw = false;
    Ref<Material> _material;

    bool _shiny = false, _mask = false, _forceTint = false;
    float _saturation = 0, _hue = 0, _contrast = 0, _brightnessAdd = 0, _brightnessMultiply = 0;
    Color _color;
    AnyMode _blendMode = BlendModeFast::BlendMode::Alpha;

    // Created when first needed: for modes of the graphics card, for Multiply, for Overlay.
    std::array<std::unique_ptr<ColorOperationCore>, 3> _operations, _maskShinyOperations;
    std::unique_ptr<PhotoshopBlendMode> _photoshop;
    std::array<float, 5> _written{};
    Color _writtenColor{0, 0, 0, 0};
};

} // namespace velk
