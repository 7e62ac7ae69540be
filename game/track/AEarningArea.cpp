#include "game/track/AEarningArea.h"

#include "framework/core/random/RandomHelper.h"
#include "game/model/pools/Pools.h"
#include "game/track/UnitOnTrack.h"
#include "game/track/scenery/ClickableBonus.h"

namespace game
{
namespace
{

constexpr float ReturnToSlotTweenDuration = 0.15f; // seconds

} // namespace

void AEarningArea::Describe(TypeBuilder<AEarningArea>& type)
{
    type.Base<ABaseEarningArea>()
        .Field("spline", &AEarningArea::_trackSpline)
        .Field("zones", &AEarningArea::_interactableZones)
        .Field("tweenNewUnitsToTrack", &AEarningArea::_tweenNewUnitsToTrack);
}

SceneObject* AEarningArea::FirstInteractableZone() const
{
    return _interactableZones.empty() ? nullptr : _interactableZones.front().Get();
}

bool AEarningArea::IsInteractableZone(const SceneObject& object) const
{
    return object.GetInParents<EarningUnit>(true) || object.GetInParents<ClickableBonus>(true) ||
           std::ranges::any_of(_interactableZones,
                               [&](const auto& zone) { return zone && object.IsChildOf(*zone); });
}

EarningUnit& AEarningArea::SpawnUnit(SlotUnitController& unit, float startingPosition, bool isOnLoad)
{
    SceneObject& object =
        Pools::UnitsOnTrack().Spawn(GetUnitOnTrackTemplate(unit.Level()), &_trackSpline->Owner());
    auto& runner = *object.Get<UnitOnTrack>();
    runner.Initialize(*_trackSpline, *GameMode, unit, startingPosition, IsDoubleSpeedRunning(), isOnLoad,
                      _tweenNewUnitsToTrack);
    runner.SetTurboActive(IsDoubleSpeedRunning());
    return runner;
}

void AEarningArea::AnimateUnitReturnToSlot(SlotUnitController& unit, EarningUnit& runner)
{
    unit.TweenFrom(runner.Owner().Position(), ReturnToSlotTweenDuration);
}

float EarningAreaPuppets::GenerateRandomStartPosition() const
{
    return RandomHelper::GlobalRng().NextFloat(-0.25f, 0.35f);
}

EarningUnit& DummyEarningArea::SpawnUnit(SlotUnitController& unit, float startingPosition, bool isOnLoad)
{
    auto& runner =
        *Pools::UnitsOnTrack().Spawn(GetUnitOnTrackTemplate(unit.Level()), &Owner()).Get<EarningUnit>();
    runner.Initialize(*GameMode, unit.Level(), startingPosition, IsDoubleSpeedRunning(), isOnLoad);
    runner.SetTurboActive(IsDoubleSpeedRunning());
    return runner;
}

} // namespace game
