#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Text.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/board/items/BaseSlotItemController.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

// A unit in a slot. While it is on the track, its place on the board shows a pale copy.
class SlotUnitController : public ASlotItemController<UnitSO>, public IHasUnitLevel
{
public:
    static void Describe(TypeBuilder<SlotUnitController>& type);

    // (unit, is on the track, comes from a saved board). The track listens to this.
    static Signal<SlotUnitController&, bool, bool>& OnIsEarningStateChanged();
    Signal<> SignalOnSkinLinked;

    int Level() const { return _level; }
    int GetUnitLevel() const override { return Level(); }
    bool IsEarning() const { return LinkedData() && LinkedData()->IsEarning(); }
    void SetIsEarning(bool earning);
    AUnitSkinDefinition* LinkedSkin() const { return _linkedSkin; }

    void PlayShowUpAnimation(bool delayed);
    void SetPictureVisible(bool visible); // while a merge plays over it

    Sprite* GetDragSprite() const override { return _image->GetSprite(); }
    glm::vec2 GetDragSpriteSize() const override { return _image->Owner().Size(); }
    SceneObject& GetDragPivot() const override;
    glm::vec2 GetDragPivotRelative() const override;
    const Image* ColliderImage() const override { return _image; }

    bool IsCompatibleWith(const BaseSlotItemController* other) const override;
    bool IsCurrentlyDraggable() const override { return CanCurrentlyReceiveDragEvents(); }
    bool IsCurrentlyClickable() const override;
    bool CanCurrentlyReceiveDragEvents() const override;
    bool ProcessClick() override;
    void OnPreDragStart() override;
    void OnDragStart() override;
    void OnAnySlotDragEnd() override;
    void WillRemoveFromSlot() override { SetIsEarning(false); }

    void TweenFrom(glm::vec3 worldPosition, float seconds) override;
    void TweenScaleSwapAnim(float seconds) override;
    int CompleteAllTweens() override;
    void SetOpacity(float opacity) override;
    void OnSpawned() override;

protected:
    void OnInitialize(bool isOnLoad) override;
    virtual void ApplySkin(AUnitSkinDefinition& skin);
    // Puts it on the track or takes it off.
    virtual void ChangeEarning(bool earning, bool isOnLoad);
    virtual void SetEarningVisual(bool earning);
    void SetLevelTextColor(Color color);
    // Otherwise its ghost is shown, and the whole item moves as one.
    bool IsPictureShown() const { return _image->Owner().IsActiveSelf(); }

private:
    void SetLevelText(int level);
    void GrowShadow(float delay, float seconds);

    Ref<Image> _image;
    Ref<Image> _ghostImage, _shadow; // may be null, like all below
    Ref<CanvasGroup> _ghostCanvasGroup;
    Ref<SceneObject> _dragPivot, _levelTag;
    Ref<AToggleableBehaviour> _earningToggle; // shows that the unit is on the track
    Ref<SceneObject> _earningMarker;          // the same for units without a toggle
    Ref<Animator> _unitAnimator;
    Ref<AText> _levelText;
    Ref<AUnitSkinDefinition> _linkedSkin;
    int _level = 1;
    std::string _levelNumberPrefix;
    float _opacityWhenEarning = 0.392f;
    Color _tintWhenEarning{0.78f, 0.78f, 0.78f};
};

} // namespace game
