#include "framework/effects/material/MaterialAnimators.h"

#include <glm/common.hpp>

namespace velk
{

void ColorBasicAnimator::Describe(TypeBuilder<ColorBasicAnimator>& type)
{
    type.Base<TimeAnimatorEngine>()
        .Field("transition", &ColorBasicAnimator::AnimatedProperty)
        .Field("fromTo", &ColorBasicAnimator::FromTo)
        .Field("color", &ColorBasicAnimator::Color);
}

void ColorBasicAnimator::UpdateProgress(float progressValue, bool turnOff)
{
    if (_renderer.IsEmpty())
        _renderer.SetSceneObject(&Owner());
    if (AnimatedProperty == Transition::Color)
        _renderer.SetColor(Color.Evaluate(progressValue));
    else
        _renderer.SetAlpha(turnOff ? 0 : glm::mix(FromTo.x, FromTo.y, progressValue));
}

void DynamicMaterialAnimator::Describe(TypeBuilder<DynamicMaterialAnimator>& type)
{
    type.Base<TimeAnimatorEngine>()
        .Field("transition", &DynamicMaterialAnimator::AnimatedProperty)
        .Field("fromTo", &DynamicMaterialAnimator::FromTo)
        .Field("color", &DynamicMaterialAnimator::Color);
}

void DynamicMaterialAnimator::OnCreate()
{
    TimeAnimatorEngine::OnCreate();
    _dynamicMaterial = Get<DynamicMaterial>();
}

void DynamicMaterialAnimator::UpdateProgress(float progressValue, bool turnOff)
{
    DynamicMaterial* material = _dynamicMaterial;
    if (!material)
        return;
    if (turnOff)
    {
        material->SetBrightnessMultiply(0, true);
        material->SetBrightnessAddictive(0, true);
        material->SetSaturation(0, true);
        material->SetHue(0, true);
        material->SetContrast(0, true);
        return;
    }
    const float value = glm::mix(FromTo.x, FromTo.y, progressValue);
    switch (AnimatedProperty)
    {
    case Transition::BrightnessMultiply:
        return material->SetBrightnessMultiply(value, true);
    case Transition::BrightnessAdditive:
        return material->SetBrightnessAddictive(value, true);
    case Transition::Alpha:
        return material->SetAlpha(value);
    case Transition::Color:
        return material->SetColor(Color.Evaluate(progressValue));
    case Transition::Saturation:
        return material->SetSaturation(value, true);
    case Transition::Contrast:
        return material->SetContrast(value, true);
    case Transition::Hue:
        return material->SetHue(value, true);
    }
}

} // namespace velk
