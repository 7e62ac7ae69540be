#pragma once

#include <glm/vec2.hpp>

#include "engine/motion/Gradient.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "framework/effects/time/TimeAnimatorEngine.h"

namespace velk
{

// Fades or colours the renderer on its object. While it waits, an alpha animator hides it; switch
// `Optimalization` off to keep it visible.
class ColorBasicAnimator : public TimeAnimatorEngine
{
public:
    static void Describe(TypeBuilder<ColorBasicAnimator>& type);

    enum class Transition
    {
        Alpha = 1,
        Color
    };
    Transition AnimatedProperty = Transition::Alpha;
    glm::vec2 FromTo{0, 1};
    Gradient Color;

protected:
    void UpdateProgress(float progressValue, bool turnOff) override;

private:
    RendererWrapper _renderer;
};

// Animates one setting of the dynamic material on its object and leaves the designer's value alone: a
// blinking button.
class DynamicMaterialAnimator : public TimeAnimatorEngine
{
public:
    static void Describe(TypeBuilder<DynamicMaterialAnimator>& type);

    enum class Transition
    {
        BrightnessMultiply,
        BrightnessAdditive,
        Alpha,
        Color,
        Saturation,
        Contrast,
        Hue
    };
    Transition AnimatedProperty = Transition::BrightnessMultiply;
    glm::vec2 FromTo{0, 0.75f};
    Gradient Color;

    void OnCreate() override;

protected:
    void UpdateProgress(float progressValue, bool turnOff) override;

private:
    Ref<DynamicMaterial> _dynamicMaterial;
};

} // namespace velk
