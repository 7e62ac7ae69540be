#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/board/slots/SlotManager.h"
#include "game/track/effects/CoinEmitter.h"

namespace game
{

class SlotUnitController;

// Sells what is dropped on it and shows the refund, even while the unit is still held over it.
class TrashBin : public CoinEmitter
{
public:
    static void Describe(TypeBuilder<TrashBin>& type);

    void OnShow() override;

protected:
    virtual void OnDragStart(ABaseSlotController& slot, PointerRecord& pointer);

private:
    void OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);

    void SetHovered(bool hovered);
    void ShowRefund(const SlotUnitController* unit);

    Ref<Image> _mainGraphic; // may be null, like all members here
    Ref<Sprite> _closedSprite, _openedSprite;
    Ref<SceneObject> _highlight;
    Ref<SceneObject> _label; // hidden while the refund shows
    Ref<CurrencyDisplay> _refundDisplay;
    Ref<Animator> _animator;
    bool _isHovered = false;
};

// A bin in the grid, after the slots of its board.
class TrashBinSlot : public TrashBin, public ISpecialSlot
{
public:
    static void Describe(TypeBuilder<TrashBinSlot>& type);

    SceneObject& SlotObject() override { return Owner(); }
    int Priority() const override { return -50; }
    bool IsAfterPadding() const override { return true; }
    void SetVisible(bool visible) override;
    Tween FadeVisible(bool visible) override;

    void OnCreate() override;
    void OnShow() override;
    void OnHide() override;

protected:
    void OnDragStart(ABaseSlotController&, PointerRecord&) override {} // it is always there

private:
    void Register();
    void Unregister();

    Ref<CanvasGroup> _canvasGroup;
    Ref<SlotManager> _ownerSlotManager; // found among its parents
    bool _isRegistered = false;
};

} // namespace game
