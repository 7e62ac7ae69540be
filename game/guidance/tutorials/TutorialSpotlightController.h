#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "game/Framework.h"

namespace game
{

// Darkens the screen around the objects that a step is about. Its own object is inactive while nothing is
// dark, so that it costs nothing.
class TutorialSpotlightController : public Component
{
public:
    static void Describe(TypeBuilder<TutorialSpotlightController>& type);

    float MaxCornerRadius = -1; // of the hole, in canvas units; below 1: a circle

    // Lights the rectangle around all targets. Does nothing if none of them has a size.
    void FocusAt(const std::vector<Ref<SceneObject>>& targets);
    void Unfocus() { SetFocused(false); }
    Color ShadowColor() const { return {0, 0, 0, _shadowAlpha}; }

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override { UpdateShader(); }

private:
    void SetFocused(bool focused);
    void ApplySettings();
    void UpdateShader();
    void OnWillRenderBlurredBackground();
    void OnBlurredBackgroundFinished();

    Ref<Image> _overlay;             // drawn with a copy of its material
    Ref<SceneObject> _holeTransform; // marks the hole
    float _feather = 2;
    float _focusAnimDuration = 1.5f; // seconds
    float _unfocusAnimDuration = 0.05f;
    float _moveAnimDuration = 0.3f;
    float _shadowAlpha = 0.5f; // remote "tutorial_shadow_alpha"
    float _focus = 0;          // 1: dark
    bool _isFocused = false;   // or about to be
    bool _isBlurredBackgroundRendering = false;
    Tween _focusTween;
};

} // namespace game
