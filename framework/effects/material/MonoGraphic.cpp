#include "framework/effects/material/MonoGraphic.h"

namespace velk
{

void MonoGraphic::Describe(TypeBuilder<MonoGraphic>& type)
{
    type.Base<Component>().Property(
        "color", [](const MonoGraphic& self) { return const_cast<MonoGraphic&>(self).GetColor(); },
        &MonoGraphic::SetColor, Field::LeaveOutDefault);
}

RendererWrapper& MonoGraphic::GetWrapper()
{
    if (_wrapper.IsEmpty())
        _wrapper.SetSceneObject(&Owner());
    return _wrapper;
}

Tween MonoGraphic::DOColor(const Color& color, float animationTime)
{
    return Tween::To([this] { return GetColor(); }, [this](const Color& value) { SetColor(value); }, color,
                     animationTime)
        .Target(this);
}

Tween MonoGraphic::DOFade(float value, float animationTime)
{
    return Tween::To([this] { return GetWrapper().GetAlpha(); },
                     [this](float alpha) { GetWrapper().SetAlpha(alpha); }, value, animationTime)
        .Target(this);
}

} // namespace velk
