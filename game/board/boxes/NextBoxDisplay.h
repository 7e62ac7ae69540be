#pragma once

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

class SlotManager;

// Shows on the board's first free slot how soon the next free crate falls there. Each tap makes it a little
// sooner. Where crates may fall anywhere, the display is next to the board.
class NextBoxDisplay : public AViewBehaviour, public IPointerDownHandler
{
public:
    static void Describe(TypeBuilder<NextBoxDisplay>& type);

    void OnCreate() override;
    void OnShow() override;
    void OnFrame() override { Refresh(); }
    void OnPointerDown(PointerRecord& pointer) override;

private:
    void Refresh();
    bool IsOnNextBoxSlot(const SlotManager& board) const;

    Ref<ABaseSlotController> _slot; // the slot that contains it; null next to the board
    Ref<Image> _fill;
    Ref<CanvasGroup> _canvasGroup;
    Ref<ParticleSystem> _chips; // may be null
    bool _tiltsRight = false;
};

} // namespace game
