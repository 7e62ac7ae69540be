#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/skins/build/UnitBuildAnimation.h"

namespace game
{

// Lets the player take part in building a unit. Inactive until the template's animation activates it.
class BuildAnimController : public Component,
                            public IBeginDragHandler,
                            public IDragHandler,
                            public IEndDragHandler,
                            public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<BuildAnimController>& type);

    Signal<> SignalOnComplete;

    Ref<AUnitBuildAnimation> UnitBuildAnimation() const; // of the current mode's skin; may be null
    void InitializeForUnit(const AUnitSkinDefinition& skin, AUnitView& view, Animator* buildAnimator);

    void OnCreate() override;
    void OnEnable() override;
    void OnDrag(PointerRecord& pointer) override;
    void OnBeginDrag(PointerRecord& pointer) override;
    void OnEndDrag(PointerRecord& pointer) override;
    void OnPointerClick(PointerRecord& pointer) override;

private:
    Routine AttachAutomatically();
    Routine PaintAfterDelay();
    bool AttachNextComponent();
    void OnComplete() { SignalOnComplete.Dispatch(); }

    bool _bDragInProgress = false;
    bool _bDragConsumed = false; // one part per swipe
};

// What the window for new units shows in the middle, by theme.
class BuildAnimTemplate : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<BuildAnimTemplate>& type);

    Ref<Image> OldUnit1, OldUnit2, NextUnit;
    Ref<Image> UnitNameImage;  // may be null, like all below
    Ref<SceneObject> AllFound; // replaces the next unit if there is none
    Ref<SceneObject> BuildWrapper;
    Ref<game::BuildAnimController> BuildAnimController;
    Ref<Animator> MergeAnim;
    Ref<AText> UnitName;
    Ref<CurrencyDisplay> EarningsPerSecond;

private:
    void StartBuilding() { BuildAnimController->Owner().SetActive(true); } // called by its animation
};

} // namespace game
