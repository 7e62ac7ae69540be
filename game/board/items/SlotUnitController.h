#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Text.h"
#include "game/board/items/BaseSlotItemController.h"
#include "game/track/skins/units/AUnitSkinDefinition.h"

namespace game
{

// A unit in a slot. While it is on the track, its place on the board shows a pale copy.
class SlotUnitController : public ASlotItemController<UnitSO>, public IHasUnitLevel
{
public:
    static void Describe(TypeBuilder<SlotUnitController>& type);

    // (unit, it is on the track, this comes from a saved board); the track listens.
    static Signal<SlotUnitController&, bool, bool>& OnIsEarningStateChanged();

    int Level() const { return LinkedData()->Level; }
    int GetUnitLevel() const override { return Level(); }
    bool IsEarning() const { return LinkedData() && LinkedData()->IsEarning(); }
    void SetIsEarning(bool earning);
    AUnitSkinDefinition* LinkedSkin() const { return _linkedSkin; }

    void PlayShowUpAnimation(bool delayed);
    void SetPictureVisible(bool visible); // while a merge plays over it

    Sprite* GetDragSprite() const override { return _image->GetSprite(); }
    glm::vec2 GetDragSpriteSize() const override { return _image->Owner().Size(); }
    SceneObject& GetDragPivot() const override;

    bool IsCompatibleWith(const BaseSlotItemController* other) const override;
    bool IsCurrentlyDraggable() const override { return CanCurrentlyReceiveDragEvents(); }
    bool IsCurrentlyClickable() const override;
    bool CanCurrentlyReceiveDragEvents() const override;
    bool ProcessClick() override;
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

private:
    void ChangeEarning(bool earning, bool isOnLoad);
    void SetEarningVisual(bool earning);
    void ApplySkin(AUnitSkinDefinition& skin);
    void SetLevelText(int level);
    bool HasPictureOf() const { return _image->Owner().IsActiveSelf(); }

    Ref<Image> _image, _ghostImage;
    Ref<CanvasGroup> _ghostCanvasGroup;
    Ref<SceneObject> _dragPivot, _earningMarker, _levelTag;
    Ref<Animator> _unitAnimator;
    Ref<AText> _levelText;
    Ref<AUnitSkinDefinition> _linkedSkin;
    float _opacityWhenEarning = 0.392f;
};

} // namespace game
