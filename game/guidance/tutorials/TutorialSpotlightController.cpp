#include "game/guidance/tutorials/TutorialSpotlightController.h"

#include <glm/geometric.hpp>

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Canvas.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/CachedRenderTextures.h"
#include "game/guidance/tutorials/TutorialUtils.h"

namespace game
{

void TutorialSpotlightController::Describe(TypeBuilder<TutorialSpotlightController>& type)
{
    using Self = TutorialSpotlightController;
    type.Base<Component>()
        .Field("overlay", &Self::_overlay)
        .Field("hole", &Self::_holeTransform)
        .Field("feather", &Self::_feather)
        .Field("focusDuration", &Self::_focusAnimDuration)
        .Field("unfocusDuration", &Self::_unfocusAnimDuration)
        .Field("moveDuration", &Self::_moveAnimDuration);
}

void TutorialSpotlightController::OnCreate()
{
    Component::OnCreate();
    ApplySettings();
    RemoteConfigFetcher::GetValue("tutorial_shadow_alpha",
                                  {this, [this](const RemoteConfigValue& value) {
                                       _shadowAlpha = RemoteIfCredible("tutorial_shadow_alpha", _shadowAlpha,
                                                                       value.Or(_shadowAlpha), 0.f, 1.f);
                                       ApplySettings();
                                   }});
}

void TutorialSpotlightController::OnStart()
{
    CachedRenderTextures::SignalWillRenderBlurredBackground().Add(
        {this, &TutorialSpotlightController::OnWillRenderBlurredBackground});
    CachedRenderTextures::SignalBlurredBackgroundRenderingFinished().Add(
        {this, &TutorialSpotlightController::OnBlurredBackgroundFinished});
    UpdateShader();
}

// The background is captured during this call.
void TutorialSpotlightController::OnWillRenderBlurredBackground()
{
    _isBlurredBackgroundRendering = true;
    UpdateShader();
}

// A window opens while the shadow of the previous step still lies over it. The shadow fades as fast as the
// window opens, and without the hole, which would light up a part of the window.
void TutorialSpotlightController::OnBlurredBackgroundFinished()
{
    _isBlurredBackgroundRendering = false;
    if (!_isFocused)
    {
        Tween::KillOf(_holeTransform.Get());
        _holeTransform->SetSizeDelta(glm::vec2(0));
        _focusTween.TimeScale(2);
    }
    UpdateShader(); // or this frame would be bright
}

void TutorialSpotlightController::ApplySettings()
{
    Material& material = _overlay->OwnMaterial();
    material.SetVector(draw::PropertyIdOf("_Color"), {0, 0, 0, _shadowAlpha});
    material.SetFloat(draw::PropertyIdOf("_Thickness"), _feather);
}

void TutorialSpotlightController::UpdateShader()
{
    const Canvas& canvas = Canvas::Of(Owner())->Root();
    const float scaleFactor = canvas.ScaleFactor();
    const glm::vec2 middle = canvas.PixelRect().Center();
    const glm::vec2 center = glm::vec2(_holeTransform->AnchoredPosition()) * scaleFactor;
    const glm::vec2 half = _holeTransform->Size() * scaleFactor / 2.f;
    const float diagonal = glm::length(half);
    const float radius = MaxCornerRadius >= 1 ? std::min(diagonal, MaxCornerRadius * scaleFactor) : diagonal;
    const glm::vec2 elongation = MaxCornerRadius >= 1 ? glm::max(half - radius, glm::vec2(0)) : glm::vec2(0);

    Material& material = _overlay->OwnMaterial();
    material.SetFloat(draw::PropertyIdOf("_MiddleX"), middle.x);
    material.SetFloat(draw::PropertyIdOf("_MiddleY"), middle.y);
    material.SetFloat(draw::PropertyIdOf("_CenterX"), center.x);
    material.SetFloat(draw::PropertyIdOf("_CenterY"), center.y);
    material.SetFloat(draw::PropertyIdOf("_ElongationX"), elongation.x);
    material.SetFloat(draw::PropertyIdOf("_ElongationY"), elongation.y);
    material.SetFloat(draw::PropertyIdOf("_Radius"), radius);
    material.SetFloat(draw::PropertyIdOf("_Focus"), _isBlurredBackgroundRendering ? 0.f : _focus);
}

void TutorialSpotlightController::FocusAt(const std::vector<Ref<SceneObject>>& targets)
{
    glm::vec2 min(std::numeric_limits<float>::max()), max(std::numeric_limits<float>::lowest());
    for (const Ref<SceneObject>& target : targets)
    {
        const auto [point, size] = TutorialUtils::GetCanvasPlacement(*target);
        min = glm::min(min, glm::vec2(point) - size * target->Pivot());
        max = glm::max(max, glm::vec2(point) + size * (1.f - target->Pivot()));
    }
    if (max.x <= min.x || max.y <= min.y)
        return;
    Tween::KillOf(_holeTransform.Get());
    if (_focus > 0)
    {
        TweenAnchoredPosition(*_holeTransform, (min + max) / 2.f, _moveAnimDuration).Ease(Ease::InOutCubic);
        TweenSizeDelta(*_holeTransform, max - min, _moveAnimDuration).Ease(Ease::InOutCubic);
    }
    else
    {
        _holeTransform->SetAnchoredPosition((min + max) / 2.f);
        _holeTransform->SetSizeDelta(max - min);
    }
    SetFocused(true);
    UpdateShader();
}

void TutorialSpotlightController::SetFocused(bool focused)
{
    if (std::exchange(_isFocused, focused) == focused)
        return;
    _focusTween.Kill();
    if (focused)
        Owner().SetActive(true);
    _focusTween = Tween::To([this] { return _focus; }, [this](float focus) { _focus = focus; },
                            focused ? 1.f : 0.f, focused ? _focusAnimDuration : _unfocusAnimDuration)
                      .Ease(focused ? Ease::OutCubic : Ease::InCubic)
                      .Target(this);
    if (!focused)
        _focusTween.OnComplete({this, [this] { Owner().SetActive(false); }});
}

} // namespace game
