#pragma once

#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/board/slots/SlotManager.h"

namespace game
{

// Shows the dragged item under the finger.
class DragCursor : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<DragCursor>& type);

    glm::vec3 CursorPosition() const; // in the world

    void OnShow() override;
    void OnHide() override;

private:
    void OnDragStart(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);
    void Follow(const PointerRecord& pointer);

    Ref<Image> _image;
    float _scaleMultiplier = 1.15f;
};

// Sells what is dropped on it. Stands in the grid after the slots.
class TrashBin : public AViewBehaviour, public ISpecialSlot
{
public:
    static void Describe(TypeBuilder<TrashBin>& type);

    SceneObject& SlotObject() override { return Owner(); }
    int Priority() const override { return 100; }
    void SetVisible(bool visible) override { Owner().SetActive(visible); }

    void ShowRefund(const CurrencyAmount& amount);
    void OnShow() override;
    void OnHide() override;

private:
    void OnDragContinue(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);

    Ref<SceneObject> _highlight;
};

} // namespace game
