#include "game/board/boxes/NextBoxDisplay.h"

#include <cmath>

#include "engine/motion/ObjectTweens.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

// How the crate reacts to a tap.
constexpr float KnockDuration = 0.2f; // seconds
constexpr float KnockHop = 10;        // canvas units
constexpr float KnockTilt = 8;        // degrees, alternately left and right
constexpr int ChipsPerKnock = 2;
constexpr glm::vec2 KnockPitches{0.7f, 1.7f}; // of an empty and of a nearly finished crate

} // namespace

void NextBoxDisplay::Describe(TypeBuilder<NextBoxDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Implements<IPointerDownHandler>()
        .Field("fill", &NextBoxDisplay::_fill)
        .Field("canvasGroup", &NextBoxDisplay::_canvasGroup)
        .Field("chips", &NextBoxDisplay::_chips);
}

void NextBoxDisplay::OnCreate()
{
    _slot = Owner().GetInParents<ABaseSlotController>(true);
    AViewBehaviour::OnCreate();
}

void NextBoxDisplay::OnShow()
{
    if (_slot)
        Listen(_slot->SignalOnSlotContentChanged, &NextBoxDisplay::Refresh);
    Refresh();
}

bool NextBoxDisplay::IsOnNextBoxSlot(const SlotManager& board) const
{
    if (_slot && _slot->IsOccupied())
        return false; // like most slots; saves the search over the board
    const ABaseSlotController* next = board.GetFirstUnoccupiedSlot();
    return next && (!_slot || next == _slot.Get());
}

void NextBoxDisplay::Refresh()
{
    Ref<GameMode> mode = GameMode::Current();
    const bool isNext = mode && mode->SlotManager() && IsOnNextBoxSlot(*mode->SlotManager()) &&
                        !mode->UnitBoxManager()->IsSuspended();
    _canvasGroup->SetAlpha(isNext ? 1 : 0);
    _canvasGroup->SetBlocksRaycasts(isNext);
    if (_slot && _slot->EmptyMark)
        _slot->EmptyMark->SetActive(!isNext && !_slot->IsOccupied());
    if (isNext)
        _fill->SetFillAmount(mode->UnitBoxManager()->ProgressOfNextFreeBox());
}

void NextBoxDisplay::OnPointerDown(PointerRecord&)
{
    UnitBoxManager& boxes = *GameMode::Current()->UnitBoxManager();
    boxes.ReduceFreeBoxTime();
    SoundModel::Play(&SoundModel::ButtonClick,
                     std::lerp(KnockPitches.x, KnockPitches.y, boxes.ProgressOfNextFreeBox()));
    Tween::CompleteOf(&Owner());
    _tiltsRight = !_tiltsRight;
    BlendablePunchLocalPosition(Owner(), {0, KnockHop, 0}, KnockDuration, 1, 0);
    TweenPunchRotationBy(Owner(), {0, 0, _tiltsRight ? -KnockTilt : KnockTilt}, KnockDuration, 1, 0);
    if (_chips)
        _chips->Emit(ChipsPerKnock);
}

} // namespace game
