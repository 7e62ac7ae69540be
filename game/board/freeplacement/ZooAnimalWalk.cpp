#include "game/board/freeplacement/ZooAnimalWalk.h"

#include <cmath>

#include <glm/geometric.hpp>

#include "engine/motion/ObjectTweens.h"
#include "framework/core/random/RandomHelper.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/freeplacement/DraggableSlotController.h"
#include "game/board/freeplacement/ZooSlotManager.h"
#include "game/board/freeplacement/ZooSlotUnitController.h"
#include "game/model/tutorials/ITutorialsManager.h"

namespace game
{
namespace
{

constexpr float DistancePerStep = 50;                            // canvas units
constexpr float MinIntervalSeconds = 5, MaxIntervalSeconds = 30; // between two walks
constexpr float StepTotalDuration = 2.f / 3;                     // seconds
constexpr float StepAirtimeDuration = 0.5f;                      // seconds; then the animal pauses

} // namespace

void ZooAnimalWalk::Describe(TypeBuilder<ZooAnimalWalk>& type)
{
    type.Base<Component>().Implements<IHandTargetingListener>();
}

void ZooAnimalWalk::OnStart()
{
    Component::OnStart();
    _slot = Get<DraggableSlotController>();
    _board = GetInParents<ZooSlotManager>(true);
    SlotDragEvents::OnActualDragStart().Add({this, &ZooAnimalWalk::OnDragStart});
    SlotDragEvents::OnActualDragEnd().Add({this, &ZooAnimalWalk::OnDragEnd});
    _slot->SignalOnSlotContentChanged.Add({this, &ZooAnimalWalk::OnContentChanged});
    if (_board)
    {
        _board->SignalOnSlotCountChanged.Add({this, &ZooAnimalWalk::UpdateLocation});
        _board->SignalOnWillAddNewSlot.Add({this, &ZooAnimalWalk::ClearLocation});
    }
    ScheduleNextWalk();
    UpdateLocation();
}

void ZooAnimalWalk::OnDestroy()
{
    SetCurrentLocation(nullptr);
    Component::OnDestroy();
}

ZooSlotUnitController* ZooAnimalWalk::Animal() const
{
    return _slot ? _slot->ContentAs<ZooSlotUnitController>() : nullptr;
}

// ---- Walking --------------------------------------------------------------------------------------

void ZooAnimalWalk::OnFrame()
{
    if (Time::Now() < _nextWalkTime)
        return;
    ScheduleNextWalk();
    if (_isWalking || _isTargetedByHand || IsAnyTutorialActive() || !_board || !Animal())
        return;
    const glm::vec2 target = _board->GetRandomizedSlotPositionInLocalSpace(Owner().LocalPosition());
    if (TryWalkTo(target))
        SetCurrentLocation(&_board->GetCellByPoint(target)); // so that no other animal goes there
}

void ZooAnimalWalk::ScheduleNextWalk()
{
    _nextWalkTime =
        Time::Now() + double(RandomHelper::GlobalRng().NextFloat(MinIntervalSeconds, MaxIntervalSeconds));
}

bool ZooAnimalWalk::TryWalkTo(glm::vec2 target)
{
    if (Tween::AnyOf(&Owner()))
        return false;
    const glm::vec2 start = Owner().LocalPosition(), offset = target - start;
    const int steps = int(std::nearbyint(glm::length(offset) / DistancePerStep));
    if (steps == 0)
        return true;

    const Tween walk = Tween::Sequence().Target(this);
    for (int i = 1; i <= steps; ++i)
    {
        walk.Callback({this, [this, right = offset.x >= 0] { BeginStep(right); }});
        walk.Append(
            TweenLocalMove(Owner(), {start + offset * (float(i) / float(steps)), 0}, StepAirtimeDuration));
        if (i == steps)
            walk.Callback({this, &ZooAnimalWalk::StopWalkAnimation});
        walk.Interval(StepTotalDuration - StepAirtimeDuration);
    }
    walk.OnComplete({this, &ZooAnimalWalk::UpdateLocation}).OnKill({this, &ZooAnimalWalk::EndWalk});
    return true;
}

void ZooAnimalWalk::BeginStep(bool right)
{
    _isWalking = true;
    if (ZooSlotUnitController* animal = Animal())
    {
        animal->SetLookDirection(right);
        animal->SetWalkingAnimState(true);
        animal->PlayStepAnim();
    }
}

void ZooAnimalWalk::StopWalkAnimation()
{
    if (ZooSlotUnitController* animal = Animal())
        animal->SetWalkingAnimState(false);
}

void ZooAnimalWalk::EndWalk()
{
    _isWalking = false;
    StopWalkAnimation();
}

void ZooAnimalWalk::InterruptWalk()
{
    ScheduleNextWalk();
    Tween::KillOf(this);
}

void ZooAnimalWalk::SetIsTargetedByHand(bool targeted)
{
    _isTargetedByHand = targeted;
    InterruptWalk();
}

// ---- Location -------------------------------------------------------------------------------------

void ZooAnimalWalk::SetCurrentLocation(KDTreeCell* cell)
{
    if (cell == _currentLocation || !_board)
        return;
    if (_currentLocation)
        _currentLocation->SetPopulation(_currentLocation->Population() - 1);
    _currentLocation = cell;
    if (cell)
        cell->SetPopulation(cell->Population() + 1);
    _board->KDTree().SetPopulationDirty();
}

void ZooAnimalWalk::UpdateLocation()
{
    if (_board)
        SetCurrentLocation(_slot->Content() ? &_board->GetCellByPoint(Owner().LocalPosition()) : nullptr);
}

void ZooAnimalWalk::ClearLocation()
{
    InterruptWalk();
    SetCurrentLocation(nullptr);
}

// While it is dragged, the animal isn't counted anywhere.
void ZooAnimalWalk::OnDragStart(ABaseSlotController& dragged, PointerRecord&)
{
    if (&dragged == _slot.Get())
        ClearLocation();
}

void ZooAnimalWalk::OnDragEnd(ABaseSlotController& dragged, PointerRecord&)
{
    if (&dragged == _slot.Get())
        UpdateLocation();
}

void ZooAnimalWalk::OnContentChanged()
{
    InterruptWalk();
    UpdateLocation();
}

} // namespace game
