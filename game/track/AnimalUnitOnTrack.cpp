#include "game/track/AnimalUnitOnTrack.h"

#include "engine/base/Euler.h"
#include "game/model/pools/Pools.h"
#include "game/skins/units/AnimalSkins.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void AnimalUnitOnTrack::Describe(TypeBuilder<AnimalUnitOnTrack>& type)
{
    type.Base<UnitOnTrack>()
        .Field("templateParent", &AnimalUnitOnTrack::_templateParent)
        .Field("rotationOffset", &AnimalUnitOnTrack::_rotationOffset);
}

void AnimalUnitOnTrack::Initialize(Spline& track, GameMode& mode, const SlotUnitController& unit,
                                   float startPosition, bool isTurboTrailActive, bool isOnLoad,
                                   bool tweenUnitsOnSpawn)
{
    UnitOnTrack::Initialize(track, mode, unit, startPosition, isTurboTrailActive, isOnLoad,
                            tweenUnitsOnSpawn);
    Listen(mode.EarningArea()->OnEarningsPerSecondChanged, &AnimalUnitOnTrack::UpdateRunSpeed);
    UpdateRunSpeed();
}

void AnimalUnitOnTrack::ApplySkin(const AUnitSkinDefinition& skin)
{
    UnitOnTrack::ApplySkin(skin);
    if (_currentInstance)
        Pools::UnitsOnTrack().Despawn(*_currentInstance);
    _currentInstance = nullptr;
    _currentInstanceAnimator = nullptr;
    const auto* animal = dynamic_cast<const AnimalSkinDefinitionOld*>(&skin);
    if (!animal || !animal->TrackRunTemplate)
        return;
    _currentInstance = &Pools::UnitsOnTrack().Spawn(*animal->TrackRunTemplate, _templateParent);
    _currentInstanceAnimator = _currentInstance->GetInChildren<Animator>();
}

float AnimalUnitOnTrack::GetUnitSecPerLoop(GameMode& mode, int level) const
{
    return 2 * UnitOnTrack::GetUnitSecPerLoop(mode, level);
}

glm::quat AnimalUnitOnTrack::RotationOn(const Spline::Sample& sample) const
{
    return sample.Rotation * FromEuler(_rotationOffset);
}

void AnimalUnitOnTrack::UpdateRunSpeed()
{
    if (_currentInstanceAnimator)
        _currentInstanceAnimator->SetFloat("SpeedMultiplier", Mode->EarningArea()->GetSpeedFactor());
}

} // namespace game
