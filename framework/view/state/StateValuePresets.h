#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "engine/world/TrailRenderer.h"
#include "framework/core/scene/SceneBehaviours.h"
#include "framework/view/state/StatePreset.h"

// The values that designers can set in a state.
namespace velk
{

struct AnimatorPlayPreset : AStateValuePreset<Animator, std::string>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(Animator& target) const override { target.Play(PresetState()); }
};

// Enables or disables the target component, or the target scene object's component of type `ComponentType`.
struct BehaviourEnabledPreset : AStateValuePreset<Component, bool>
{
    static void Describe(TypeBuilder<BehaviourEnabledPreset>& type);
    using AStateValuePreset::AStateValuePreset;
    void ApplyTo(Object* target) const override;
    void Write(Component& target) const override { target.SetEnabled(PresetState()); }
    const Type* ComponentType = nullptr;
};

struct CanvasGroupAlphaPreset : AStateValuePreset<CanvasGroup, float>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(CanvasGroup& target) const override { target.SetAlpha(PresetState()); }
};

struct SceneObjectActivePreset : AStateValuePreset<SceneObject, bool>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override { target.SetActive(PresetState()); }
};

struct GraphicColorPreset : AStateValuePreset<Graphic, Color>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(Graphic& target) const override { target.SetColor(PresetState()); }
};

struct GraphicMaterialPreset : AStateValuePreset<Graphic, Ref<Material>>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(Graphic& target) const override { target.SetMaterial(PresetState()); }
};

// Leaves the colour as it is if the style is null.
struct GraphicStyleColorPreset : AStateValuePreset<Graphic, Ref<ColorStylePreset>>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(Graphic& target) const override
    {
        if (PresetState())
            target.SetColor(PresetState()->Color);
    }
};

struct ImageSpritePreset : AStateValuePreset<Image, Ref<Sprite>>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(Image& target) const override { target.SetSprite(PresetState()); }
};

struct RectTransformAnchoredPositionPreset : AStateValuePreset<SceneObject, glm::vec2>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override { target.SetAnchoredPosition(PresetState()); }
};

struct RectTransformPivotPreset : AStateValuePreset<SceneObject, glm::vec2>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override { target.SetPivot(PresetState()); }
};

struct RectTransformSizeDeltaPreset : AStateValuePreset<SceneObject, glm::vec2>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override { target.SetSizeDelta(PresetState()); }
};

struct SelectableInteractablePreset : AStateValuePreset<AControl, bool>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(AControl& target) const override { target.SetInteractable(PresetState()); }
};

struct TrailRendererEmittingPreset : AStateValuePreset<TrailRenderer, bool>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(TrailRenderer& target) const override { target.SetEmitting(PresetState()); }
};

// In world space, or relative to the parent.
struct TransformPositionPreset : AStateValuePreset<SceneObject, glm::vec3>
{
    static void Describe(TypeBuilder<TransformPositionPreset>& type);
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override;
    bool SetLocal = false;
};

// Angles in degrees.
struct TransformRotationPreset : AStateValuePreset<SceneObject, glm::vec3>
{
    static void Describe(TypeBuilder<TransformRotationPreset>& type);
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override;
    bool SetLocal = false;
};

struct TransformScalePreset : AStateValuePreset<SceneObject, glm::vec3>
{
    using AStateValuePreset::AStateValuePreset;
    void Write(SceneObject& target) const override { target.SetLocalScale(PresetState()); }
};

} // namespace velk
