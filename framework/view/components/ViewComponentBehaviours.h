#pragma once

#include "engine/motion/AnimationPlayer.h"
#include "engine/motion/Animator.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/Text.h"
#include "engine/world/TrailRenderer.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/screen/ScreenRoots.h"

// Each of these classes ties one component of its object to the visibility of the surrounding view, so that
// an animator, a mask or a text runs only while its window or screen is shown.
namespace velk
{

// Switches the component on before the view counts as shown, and off before it counts as hidden.
template <class T>
class AViewOfComponent : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AViewOfComponent>& type) { type.template Base<AViewBehaviour>(); }

    void OnCreate() override
    {
        FindComponent();
        AViewBehaviour::OnCreate();
    }
    void OnShowView(BaseParentViewBehaviour* parentView) override
    {
        if (FindComponent())
            SetVisible(*_component, true);
        AViewBehaviour::OnShowView(parentView);
    }
    void OnHideView(BaseParentViewBehaviour* parentView) override
    {
        if (FindComponent())
            SetVisible(*_component, false);
        AViewBehaviour::OnHideView(parentView);
    }
    using AViewBehaviour::OnHideView;
    using AViewBehaviour::OnShowView;

protected:
    virtual void SetVisible(T& component, bool visible) { component.SetEnabled(visible); }

private:
    bool FindComponent()
    {
        if (!_component && OwnerOrNull())
            _component = this->template Get<T>();
        return _component;
    }
    Ref<T> _component;
};

// An animation that was cut short starts over the next time.
class ViewAnimationBehaviour : public AViewOfComponent<AnimationPlayer>
{
protected:
    void SetVisible(AnimationPlayer& player, bool visible) override
    {
        if (!visible)
            player.Stop();
        player.SetEnabled(visible);
    }
};

class ViewRectMask2DBehaviour : public AViewOfComponent<RectMask>
{
};

class ViewTrailRendererBehaviour : public AViewOfComponent<TrailRenderer>
{
};

class ViewAnimatorBehaviour : public AViewOfComponent<Animator>
{
public:
    static void Describe(TypeBuilder<ViewAnimatorBehaviour>& type);
    bool IgnoreViewVisibility = false; // keeps running while hidden

protected:
    void SetVisible(Animator& animator, bool visible) override;
};

class ViewParticlesBehaviour : public AViewOfComponent<ParticleSystem>
{
public:
    static void Describe(TypeBuilder<ViewParticlesBehaviour>& type);
    bool IgnoreViewVisibility = false;

protected:
    void SetVisible(ParticleSystem& particles, bool visible) override;
};

// Leaves its particles alone: they keep playing while the view is hidden.
class ViewParticleSystemBehaviour : public AViewOfComponent<ParticleSystem>
{
protected:
    void SetVisible(ParticleSystem&, bool) override {}
};

class ViewCanvasGroupBehaviour : public AViewOfComponent<CanvasGroup>
{
public:
    static void Describe(TypeBuilder<ViewCanvasGroupBehaviour>& type);

protected:
    void SetVisible(CanvasGroup& group, bool visible) override;

private:
    bool _interactable = true;
    bool _blocksRaycasts = true;
};

class ViewTextBehaviour : public AViewOfComponent<AText>
{
public:
    // Dispatched before a text is shown, so that a listener can swap its font.
    static Signal<ViewTextBehaviour&, AText&>& SignalOnWillShowText();

    // The authored values, kept for the listener that swaps them.
    Ref<Font> OriginalFont;
    Ref<FontStyle> OriginalFontMaterial;

protected:
    void SetVisible(AText& text, bool visible) override;
};

// Links itself to the screen of its scene.
class ViewCameraBehaviour : public ScreenRootBehaviour
{
public:
    void OnCreate() override;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;

private:
    Ref<Camera> _camera;
};

class ViewUniversalBehaviour : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ViewUniversalBehaviour>& type);
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;

    std::vector<Ref<Component>> ComponentsToDisable;
};

} // namespace velk
