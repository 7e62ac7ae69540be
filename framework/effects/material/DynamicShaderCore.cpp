#include "framework/effects/material/DynamicShaderCore.h"

#include <glm/gtc/constants.hpp>

#include "framework/effects/material/SharedMaterial.h"

namespace velk
{

using BlendMode = BlendModeFast::BlendMode;
using AdvancedBlendMode = BlendModeFast::AdvancedBlendMode;

DynamicShaderCore::DynamicShaderCore() : _material(SharedMaterial::Instance().GetFast(BlendMode::Alpha)) {}

bool DynamicShaderCore::Redraw()
{
    if (!_needsRedraw)
        return false;
    _needsRedraw = false;
    Material* chosen = ChooseMaterial();
    const bool isReplaced = chosen != _material;
    _material = chosen;
    if (_material)
        WriteProperties(isReplaced);
    return isReplaced;
}

Material* DynamicShaderCore::ChooseMaterial()
{
    ColorOperationCore::Keys keys;
    keys.Tint = _forceTint || _color != Color();
    keys.BrightnessAdd = _brightnessAdd != 0;
    keys.BrightnessMultiply = _brightnessMultiply != 0;
    keys.Saturation = _saturation != 0;
    keys.Contrast = _contrast != 0;
    keys.Hue = _hue != 0;

    if (const auto* advanced = std::get_if<AdvancedBlendMode>(&_blendMode))
    {
        if (!_photoshop)
            _photoshop = std::make_unique<PhotoshopBlendMode>();
        _photoshop->SetBlendMode(*advanced);
        _photoshop->SetKeys(keys);
        _photoshop->SetMask(_mask);
        return _photoshop->GetMaterial();
    }

    const BlendMode mode = std::get<BlendMode>(_blendMode);
    const bool isOnlyTinted = !keys.IsAdvanced() && !keys.BrightnessAdd && !keys.BrightnessMultiply;
    if (isOnlyTinted && !_shiny)
    {
        const SharedMaterial& shared = SharedMaterial::Instance();
        return _mask ? shared.GetMaskTint(mode) : keys.Tint ? shared.GetTint(mode) : shared.GetFast(mode);
    }
    ColorOperationCore& operation = OperationFor(mode, _shiny || _mask);
    if (_shiny || _mask)
    {
        operation.SetShiny(_shiny);
        operation.SetMask(_mask);
    }
    operation.SetKeys(keys);
    return operation.GetMaterial();
}

ColorOperationCore& DynamicShaderCore::OperationFor(BlendMode mode, bool withMaskAndShine)
{
    const size_t kind = mode == BlendMode::Multiply ? 1 : mode == BlendMode::Overlay ? 2 : 0;
    auto& operation = (withMaskAndShine ? _maskShinyOperations : _operations)[kind];
    if (!operation)
    {
        constexpr const char* shaders[] = {"NoAlphaAdditive", "Multiply", "Overlay"};
        const std::string folder = "DynamicMaterial/ColorOperation/";
        const bool mergesOperations = withMaskAndShine && kind != 0;
        operation = std::make_unique<ColorOperationCore>(
            folder + (withMaskAndShine ? "MaskShiny/" : "") + shaders[kind], mergesOperations);
    }
    if (kind == 0)
        operation->SetBlendMode(mode);
    return *operation;
}

void DynamicShaderCore::WriteProperties(bool all)
{
    struct Property
    {
        draw::PropertyId Id;
        float Setting, Value; // settings run from -1 to 1, shaders need factors and angles
    };
    // The shader's value is the share of grey; less than none makes colours stronger.
    const float grey = _saturation < 0 ? -_saturation : _saturation * -3;
    const float contrast = _contrast > 0 ? _contrast * 10 + 1 : _contrast + 1;
    const float multiply = _brightnessMultiply > 0 ? _brightnessMultiply * 5 + 1 : _brightnessMultiply + 1;
    const Property properties[] = {
        {draw::PropertyIdOf("_Saturation"), _saturation, grey},
        {draw::PropertyIdOf("_Contrast"), _contrast, contrast},
        {draw::PropertyIdOf("_Hue"), _hue, _hue * glm::pi<float>()},
        {draw::PropertyIdOf("_BrightnessAdditive"), _brightnessAdd, _brightnessAdd},
        {draw::PropertyIdOf("_BrightnessMultiply"), _brightnessMultiply, multiply}};
    for (size_t i = 0; i < std::size(properties); ++i)
        if (all || _written[i] != properties[i].Setting)
        {
            _written[i] = properties[i].Setting;
            _material->SetFloat(properties[i].Id, properties[i].Value);
        }
    if (all || _writtenColor != _color)
    {
        _writtenColor = _color;
        _material->SetVector(draw::PropertyIdOf("_Color"), _color.ToVector());
    }
}

} // namespace velk
