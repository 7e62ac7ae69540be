#pragma once

#include <glm/vec2.hpp>

#include "engine/motion/Gradient.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "framework/effects/time/TimeAnimatorEngine.h"

namespace velk
{

// Lets a light run over the picture on its object, which needs a `DynamicMaterial`.
class ShinyAnimator : public TimeAnimatorEngine, public IMeshEffect
{
public:
    static void Describe(TypeBuilder<ShinyAnimator>& type);

    enum class ShinyType
    {
        CLASSIC,
        LEFT,
        TOP,
        CENTER,
        CUSTOM // the designer's own texture; chosen by naming one
    };
    ShinyType Type = ShinyType::CLASSIC;
    Ref<Texture> ShinyTexture;
    // Where the light is at progress 0 and 1: beyond the left edge, beyond the right.
    glm::vec2 ShinyMove{1.18f, 0};
    Gradient ShinyColor;

    struct ShinySettings
    {
        static void Describe(TypeBuilder<ShinySettings>& type);
        float LightSize = 0.25f; // share of the picture's width
        float LightOnly = 0;     // 1: the picture itself isn't drawn
        float LightBump = 0.18f; // how far bright parts bend the light
        float Intensity = 1;
    };
    ShinySettings Settings;

    void SetAllValues(); // call after changing these

    void OnCreate() override;
    void OnEnable() override;
    void ModifyMesh(MeshBuffer& mesh) override;

protected:
    void UpdateProgress(float progressValue, bool turnOff) override;

private:
    void Init();
    void ChooseTexture();
    Material* ShiningMaterial() const; // null until it shines

    Ref<DynamicMaterial> _dynamicMaterial;
    Ref<Texture> _customTexture;
    std::string _lastAppearanceKey; // of the picture when all values were last set
};

} // namespace velk
