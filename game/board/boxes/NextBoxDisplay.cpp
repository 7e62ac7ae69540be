#include "game/board/boxes/NextBoxDisplay.h"

#include "framework/core/scene/TweenShortcuts.h"
#include "game/board/boxes/UnitBoxManager.h"

namespace game
{

void NextBoxDisplay::Describe(TypeBuilder<NextBoxDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Implements<IPointerDownHandler>()
        .Field("fill", &NextBoxDisplay::_fill)
        .Field("canvasGroup", &NextBoxDisplay::_canvasGroup);
}

void NextBoxDisplay::OnCreate()
{
    _slot = Owner().GetInParents<ABaseSlotController>(true);
    AViewBehaviour::OnCreate();
}

void NextBoxDisplay::OnShow()
{
    _slot->SignalOnSlotContentChanged.Add({this, &NextBoxDisplay::Refresh});
    Refresh();
}

void NextBoxDisplay::OnHide()
{
    _slot->SignalOnSlotContentChanged.Remove({this, &NextBoxDisplay::Refresh});
}

void NextBoxDisplay::Refresh()
{
    Ref<GameMode> mode = GameMode::Current();
    const bool isNext = mode && mode->SlotManager() && !_slot->IsOccupied() &&
                        mode->SlotManager()->GetFirstUnoccupiedSlot() == _slot.Get() &&
                        !mode->UnitBoxManager()->IsSuspended();
    _canvasGroup->SetAlpha(isNext ? 1 : 0);
    _canvasGroup->SetBlocksRaycasts(isNext);
    if (_slot->EmptyMark)
        _slot->EmptyMark->SetActive(!isNext && !_slot->IsOccupied());
    if (isNext)
        _fill->SetFillAmount(mode->UnitBoxManager()->ProgressOfNextFreeBox());
}

void NextBoxDisplay::OnPointerDown(PointerRecord&)
{
    GameMode::Current()->UnitBoxManager()->ReduceFreeBoxTime();
    Tween::CompleteOf(&Owner());
    BlendablePunchScale(Owner(), glm::vec3(0.12f), 0.25f);
}

} // namespace game
