#pragma once

#include "engine/ui/Image.h"
#include "framework/view/progress/ProgressBarDecorators.h"
#include "game/board/slots/SlotManager.h"

namespace game
{

// Shows how full the board is, with a segment for each slot.
class SlotsCapacityProgressBar : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SlotsCapacityProgressBar>& type);

    void OnShow() override;
    void OnHide() override;

private:
    void UpdateState();

    Ref<Image> _fill;
    Ref<ProgressBarSegmentsController> _segments;
    Ref<SlotManager> _slotManager; // the one that it listens to
};

} // namespace game
