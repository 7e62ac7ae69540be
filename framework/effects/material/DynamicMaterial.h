#pragma once

#include <memory>
#include <string>

#include "engine/motion/Tween.h"
#include "framework/effects/core/FastUpdate.h"
#include "framework/effects/material/DynamicShaderCore.h"
#include "framework/effects/material/RendererWrapper.h"

namespace velk
{

// The settings that designers choose. Effects run from -1 to 1; 0 leaves the picture as it is.
struct DynamicMaterialSettings
{
    bool FastBlendModes = true; // uses `BlendMode`, otherwise `AdvancedBlendMode`
    BlendModeFast::BlendMode BlendMode = BlendModeFast::BlendMode::Alpha;
    BlendModeFast::AdvancedBlendMode AdvancedBlendMode = BlendModeFast::AdvancedBlendMode::Screen;
    float Saturation = 0;
    engine::Color Color;
    float Hue = 0, BrightnessAddictive = 0, BrightnessMultiply = 0, Contrast = 0;
    bool MaskEnabled = false, ForceTint = false;

    friend bool operator==(const DynamicMaterialSettings&, const DynamicMaterialSettings&) = default;
};

// Colour effects for the image, sprite or raw image on its object. Write the settings directly or call the
// setters; both take effect in the same frame. The picture's colour follows `Color`, and a colour that other
// code gives the picture becomes `Color`.
class DynamicMaterial : public UpdateInEditorCore, public DynamicMaterialSettings
{
public:
    static void Describe(TypeBuilder<DynamicMaterial>& type);

    // With `offset`, the value is added to the designer's and leaves that unchanged: for animators.
    void SetSaturation(float saturation, bool offset = false);
    void SetHue(float hue, bool offset = false);
    void SetBrightnessAddictive(float value, bool offset = false);
    void SetBrightnessMultiply(float value, bool offset = false);
    void SetContrast(float contrast, bool offset = false);
    void SetColor(const engine::Color& color);
    void SetAlpha(float alpha) { SetColor(Color.WithAlpha(alpha)); }
    void SetMaskGui(bool mask);
    void SetForceTint(bool forceTint);
    void SetShiny(bool shiny);
    void SetBlendMode(BlendModeFast::BlendMode mode);
    void SetBlendMode(BlendModeFast::AdvancedBlendMode mode);
    void SetAllValues();

    // Ends the previous colour tween.
    Tween DoColor(const engine::Color& color, float duration, float delay = 0);
    Tween DoAlpha(float alpha, float duration, float delay = 0)
    {
        return DoColor(Color.WithAlpha(alpha), duration, delay);
    }

    // All settings in one line: "On|Alpha|0|FF8000FF|0|0|0|0|Off". A code that can't be read is replaced by
    // that of the current settings.
    void SetColorCode(const std::string& code);
    std::string GetColorCode() const;
    const std::string& ColorCode() const { return _colorCode; } // set last

    IRendererWrapper& GetRendererWrapper();
    Material* GetMaterial();

    void OnUpdate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

protected:
    virtual std::unique_ptr<IRendererWrapper> MakeRendererWrapper() const;

private:
    struct Offsets
    {
        float Saturation = 0, Hue = 0, BrightnessAddictive = 0, BrightnessMultiply = 0, Contrast = 0;
    };
    // Returns true if the value must be passed on now.
    bool Store(float& field, float& offsetField, float value, bool offset);
    void LoadColorCode(const std::string& code);
    void ReadColorCode(const std::string& code);
    void ApplyColorToRenderer();
    void CheckColor();
    void ShowMaterial();

    Offsets _offsets;
    std::unique_ptr<DynamicShaderCore> _shaderCore; // both are created in the first frame
    std::unique_ptr<IRendererWrapper> _rendererWrapper;
    DynamicMaterialSettings _applied;
    bool _isEnabled = false;
    bool _isTweening = false;
    std::string _colorCode;

    engine::Color _lastColor;         // last given to the renderer
    float _timeToNextCheck = 0;       // seconds
    float _frequentCheckTimeLeft = 0; // seconds
};

// The same for everything below its object.
class DynamicMaterialGroup : public DynamicMaterial
{
public:
    static void Describe(TypeBuilder<DynamicMaterialGroup>& type);

    std::vector<Ref<SceneObject>> IgnoreSceneObjects;

    // Updated before the single ones, so that those have the last word.
    UpdateExecutionOrder OnUpdateExecutionOrder() const override
    {
        return UpdateExecutionOrder::OnBeforeUpdate;
    }

protected:
    std::unique_ptr<IRendererWrapper> MakeRendererWrapper() const override;
};

} // namespace velk
