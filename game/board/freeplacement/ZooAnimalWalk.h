#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"
#include "game/board/items/IHandTargetingListener.h"

namespace engine
{
class PointerRecord;
}

namespace game
{

class ABaseSlotController;
class DraggableSlotController;
class KDTreeCell;
class ZooSlotManager;
class ZooSlotUnitController;

// Every now and then, makes the animal in its slot walk to a nearby place with more room, and tells the board
// where the animal is.
class ZooAnimalWalk : public Component, public IHandTargetingListener
{
public:
    static void Describe(TypeBuilder<ZooAnimalWalk>& type);

    bool IsWalking() const { return _isWalking; }
    bool IsTargetedByHand() const { return _isTargetedByHand; }
    void SetIsTargetedByHand(bool targeted) override;

    // Walks in steps. `target` is local to the slots' parent. Returns false if something else moves the slot.
    bool TryWalkTo(glm::vec2 target);
    void InterruptWalk();

    // The cell in which the board counts the animal; null while the slot is empty or being dragged.
    const KDTreeCell* CurrentLocation() const { return _currentLocation; }
    void UpdateLocation();
    // Stops the walk. The animal isn't counted anywhere until its location is updated.
    void ClearLocation();

    void OnStart() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    void SetCurrentLocation(KDTreeCell* cell);
    void ScheduleNextWalk();
    void BeginStep(bool right);
    void EndWalk();
    void StopWalkAnimation();
    ZooSlotUnitController* Animal() const;

    void OnDragStart(ABaseSlotController& dragged, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& dragged, PointerRecord& pointer);
    void OnContentChanged();

    Ref<DraggableSlotController> _slot;
    Ref<ZooSlotManager> _board; // null on boards with a grid
    KDTreeCell* _currentLocation = nullptr;
    double _nextWalkTime = 0; // on the clock of Time::Now
    bool _isWalking = false;
    bool _isTargetedByHand = false;
};

} // namespace game
