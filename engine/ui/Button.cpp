#include "engine/ui/Button.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/ui/CanvasGroup.h"

namespace engine
{

void AControl::Describe(TypeBuilder<AControl>& type)
{
    type.Base<Component>().Property("interactable", &AControl::IsInteractable, &AControl::SetInteractable);
}

bool AControl::CanBeUsed() const
{
    return _interactable && IsActiveAndEnabled() && CanvasGroup::AllowsInteraction(Owner());
}

// ---- Button ---------------------------------------------------------------------------------------------

void Button::Describe(TypeBuilder<Button>& type)
{
    type.Base<AControl>()
        .Implements<IPointerDownHandler, IPointerUpHandler, IPointerEnterHandler, IPointerExitHandler,
                    IPointerClickHandler>()
        .Field("onClick", &Button::OnClick, Field::Main);
}

void Button::OnPointerClick(PointerRecord&)
{
    if (!CanBeUsed())
        return;
    OnWillClick.Dispatch();
    OnClick.Dispatch();
}

// ---- Press effect ---------------------------------------------------------------------------------------

namespace
{

constexpr float PressDuration = 0.08f;   // seconds
constexpr float ReleaseDuration = 0.18f; // seconds

float OutBack(float t)
{
    constexpr float overshoot = 1.70158f;
    const float fromEnd = t - 1.f;
    return 1.f + fromEnd * fromEnd * ((overshoot + 1.f) * fromEnd + overshoot);
}

} // namespace

void PressEffect::Describe(TypeBuilder<PressEffect>& type)
{
    type.Base<Component>().Implements<IPointerDownHandler, IPointerUpHandler>().Field(
        "scale", &PressEffect::PressedScale);
}

void PressEffect::OnPointerDown(PointerRecord&)
{
    const auto* control = Get<AControl>();
    if (control && !control->CanBeUsed())
        return;
    if (!_isScaled)
        _restScale = Owner().LocalScale();
    _isScaled = true;
    _routine.Stop();
    _routine = Start(Squeeze(PressedScale, PressDuration, false));
}

void PressEffect::OnPointerUp(PointerRecord&)
{
    if (!_isScaled || !IsActiveAndEnabled())
        return;
    _routine.Stop();
    _routine = Start(Squeeze(1.f, ReleaseDuration, true));
}

void PressEffect::OnDisable()
{
    _routine.Stop();
    if (std::exchange(_isScaled, false))
        Owner().SetLocalScale(_restScale);
}

Routine PressEffect::Squeeze(float to, float duration, bool bounce)
{
    glm::vec3 shown = Owner().LocalScale();
    const float from = _restScale.x != 0.f ? shown.x / _restScale.x : 1.f;
    for (float elapsed = 0.f; elapsed < duration;)
    {
        co_await NextFrame();
        if (Owner().LocalScale() != shown) // something else resizes it, such as its first appearance
        {
            _isScaled = false;
            co_return;
        }
        elapsed += Time::UnscaledDeltaTime();
        const float t = std::min(elapsed / duration, 1.f);
        shown = _restScale * (from + (to - from) * (bounce ? OutBack(t) : t));
        Owner().SetLocalScale(shown);
    }
    _isScaled = to != 1.f;
}

} // namespace engine
