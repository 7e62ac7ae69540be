#include "framework/effects/material/ColorOperationCore.h"

#include <algorithm>

#include "engine/base/EnumNames.h"

namespace velk
{

ColorOperationCore::ColorOperationCore(std::string_view shader, bool mergesOperations)
    : _mergesOperations(mergesOperations), _material(Make<Material>(shader))
{
}

void ColorOperationCore::SetKeyword(std::string_view keyword, bool on)
{
    if (_material->IsKeywordOn(keyword) != on)
        _material->SetKeyword(keyword, on);
}

void ColorOperationCore::SetKeys(const Keys& keys)
{
    if (_mergesOperations)
    {
        SetKeyword("BASIC", keys.IsBasic());
        SetKeyword("ADVANCED", keys.IsAdvanced());
        return;
    }
    SetKeyword("TINT", keys.Tint);
    SetKeyword("BRIGHTNESS_ADDITIVE", keys.BrightnessAdd);
    SetKeyword("BRIGHTNESS_MULTIPLY", keys.BrightnessMultiply);
    SetKeyword("SATURATION", keys.Saturation);
    SetKeyword("CONTRAST", keys.Contrast);
    SetKeyword("HUE", keys.Hue);
}

void ColorOperationCore::SetBlendMode(BlendModeFast::BlendMode mode)
{
    if (_blendMode == mode)
        return;
    BlendModeFast::SetBlendMode(*_material, mode);
    _blendMode = mode;
}

void PhotoshopBlendMode::SetBlendMode(BlendModeFast::AdvancedBlendMode mode)
{
    std::string key = "BLENDMODES_MODE_" + EnumName(mode);
    std::ranges::transform(key, key.begin(), [](char c) { return c >= 'a' && c <= 'z' ? char(c - 32) : c; });
    if (key == _lastShaderKey)
        return;
    if (!_lastShaderKey.empty())
        SetKeyword(_lastShaderKey, false);
    SetKeyword(key, true);
    _lastShaderKey = key;
}

} // namespace velk
