#include "game/board/boxes/NextBoxDisplay.h"

#include "framework/core/scene/TweenShortcuts.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void NextBoxDisplay::Describe(TypeBuilder<NextBoxDisplay>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Implements<IPointerDownHandler>()
        .Field("fill", &NextBoxDisplay::_fill)
        .Field("canvasGroup", &NextBoxDisplay::_canvasGroup);
}

void NextBoxDisplay::OnFrame()
{
    const SlotManager* board = GameMode ? GameMode->SlotManager().Get() : nullptr;
    const ABaseSlotController* slot = board ? board->GetFirstUnoccupiedSlot() : nullptr;
    const bool isShown =
        slot && !board->IsTransitionInProgress() && !GameMode->UnitBoxManager()->IsSuspended();
    _canvasGroup->SetAlpha(isShown ? 1 : 0);
    // What is dragged must find the slot behind it.
    _canvasGroup->SetBlocksRaycasts(isShown && !SlotDragEvents::CurrentlyDraggedSlot());
    if (!isShown)
        return;
    Owner().SetPosition(slot->Owner().Position());
    _fill->SetFillAmount(GameMode->UnitBoxManager()->ProgressOfNextFreeBox());
}

void NextBoxDisplay::OnPointerDown(PointerRecord&)
{
    GameMode->UnitBoxManager()->ReduceFreeBoxTime();
    Tween::CompleteOf(&Owner());
    BlendablePunchScale(Owner(), glm::vec3(0.12f), 0.25f);
}

} // namespace game
