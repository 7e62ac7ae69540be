#include "game/board/drag/RoadInvitation.h"

#include "engine/motion/UiTweens.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/SlotUnitController.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

constexpr float FadeDuration = 0.15f; // seconds

} // namespace

void RoadInvitation::Describe(TypeBuilder<RoadInvitation>& type)
{
    type.Base<Component>()
        .Field("group", &RoadInvitation::_group, Field::Main)
        .Field("replaced", &RoadInvitation::_isInverted);
}

void RoadInvitation::OnEnable()
{
    Component::OnEnable();
    Listen(SlotDragEvents::OnActualDragStart(), &RoadInvitation::Show);
    Listen(SlotDragEvents::OnActualDragEnd(), &RoadInvitation::Hide);
    _group->SetAlpha(Alpha(false)); // it may have been switched off in the middle of a drag
}

void RoadInvitation::Show(ABaseSlotController& dragged, PointerRecord& pointer)
{
    const auto* guided = dynamic_cast<const TutorialPointerEventData*>(&pointer);
    if (guided && !guided->IsForRoad)
        return;
    const auto* unit = dragged.ContentAs<SlotUnitController>();
    if (unit && !unit->IsEarning() && !GameMode::Current()->EarningArea()->IsFull())
        TweenFade(*_group, Alpha(true), FadeDuration);
}

void RoadInvitation::Hide()
{
    Tween::KillOf(_group.Get());
    TweenFade(*_group, Alpha(false), FadeDuration);
}

} // namespace game
