#pragma once

#include "engine/motion/Spline.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

// With a road that everybody sees the units drive on.
class AEarningArea : public ABaseEarningArea
{
public:
    static void Describe(TypeBuilder<AEarningArea>& type);

    const Ref<Spline>& TrackSpline() const { return _trackSpline; }
    // Where the track is, for those who aim at it.
    SceneObject* FirstInteractableZone() const;
    // On the track: also whoever drives or walks there.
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

// Soccer players, who may stand before the first finish line when the game begins.
class EarningAreaPuppets : public AEarningArea
{
protected:
    float GenerateRandomStartPosition() const override;
    int PaymentsPerLap() const override { return 2; } // for their goals, too
};

// Without a road: every unit earns where it stands.
class DummyEarningArea : public ABaseEarningArea
{
protected:
    EarningUnit& SpawnUnit(SlotUnitController& unit, float startingPosition, bool isOnLoad) override;
    void AnimateUnitReturnToSlot(SlotUnitController&, EarningUnit&) override {}
};

} // namespace game
