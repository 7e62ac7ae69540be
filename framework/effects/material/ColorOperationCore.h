#pragma once

#include <optional>
#include <string>

#include "engine/ui/Material.h"
#include "framework/effects/material/BlendModeFast.h"

namespace velk
{

// A material for a single picture, whose shader does colour operations. Each set of keywords needs a new
// shader, so a keyword is only set when it changes.
class ColorOperationCore
{
public:
    struct Keys
    {
        bool Tint = false, BrightnessAdd = false, BrightnessMultiply = false;
        bool Saturation = false, Contrast = false, Hue = false;

        bool IsBasic() const { return Tint || BrightnessAdd || BrightnessMultiply; }
        bool IsAdvanced() const { return Saturation || Contrast || Hue; }
    };

    // `mergesOperations`: its shader only knows "any basic operation" and "any advanced operation".
    ColorOperationCore(std::string_view shader, bool mergesOperations);

    void SetKeys(const Keys& keys);
    void SetShiny(bool shiny) { SetKeyword("SHINY", shiny); }
    void SetMask(bool mask) { SetKeyword("MASK", mask); }
    // For modes that the graphics card blends.
    void SetBlendMode(BlendModeFast::BlendMode mode);

    Material* GetMaterial() const { return _material; }

protected:
    void SetKeyword(std::string_view keyword, bool on);

private:
    bool _mergesOperations;
    Ref<Material> _material;
    std::optional<BlendModeFast::BlendMode> _blendMode; // written last
};

// Blends as painting programs do, with a keyword for each mode.
class PhotoshopBlendMode : public ColorOperationCore
{
public:
    PhotoshopBlendMode() : ColorOperationCore("DynamicMaterial/PhotoshopBlendModes", true) {}
    void SetBlendMode(BlendModeFast::AdvancedBlendMode mode);

private:
    std::string _lastShaderKey;
};

} // namespace velk
