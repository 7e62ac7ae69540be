#pragma once

#include "engine/motion/Spline.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

// An earning area with a road, on which the player sees the units drive.
class AEarningArea : public ABaseEarningArea
{
public:
    static void Describe(TypeBuilder<AEarningArea>& type);

    const Ref<Spline>& TrackSpline() const { return _trackSpline; }
    // The part of the track to aim at.
    SceneObject* FirstInteractableZone() const;
    // Whether the object is part of the track, including the units and figures on it.
    bool IsInteractableZone(const SceneObject& object) const;

protected:
    EarningUnit& SpawnUnit(SlotUnitController& unit, float startingPosition, bool isOnLoad) override;
    void AnimateUnitReturnToSlot(SlotUnitController& unit, EarningUnit& runner) override;

private:
    Ref<Spline> _trackSpline;
    std::vector<Ref<SceneObject>> _interactableZones;
    bool _tweenNewUnitsToTrack = true;
};

class EarningAreaCars : public AEarningArea
{
};

// Soccer players, who may start before the finish line when the game begins.
class EarningAreaPuppets : public AEarningArea
{
protected:
    float GenerateRandomStartPosition() const override;
    int PaymentsPerLap() const override { return 2; } // for their goals, too
};

// An earning area without a road: every unit earns in its slot.
class DummyEarningArea : public ABaseEarningArea
{
protected:
    EarningUnit& SpawnUnit(SlotUnitController& unit, float startingPosition, bool isOnLoad) override;
    void AnimateUnitReturnToSlot(SlotUnitController&, EarningUnit&) override {}
};

} // namespace game
