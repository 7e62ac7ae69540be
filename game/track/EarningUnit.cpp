#include "game/track/EarningUnit.h"

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "framework/core/scene/ParticleSystemExtensions.h"
#include "game/model/economy/Economy.h"

namespace game
{
namespace
{

RunStatic<Signal<EarningUnit&, EarningLap>> FinishReached;

} // namespace

void EarningUnit::Describe(TypeBuilder<EarningUnit>& type)
{
    type.Base<Component>().Implements<ISpawnable>().Field("boostParticles",
                                                          &EarningUnit::_startBoostParticles);
}

Signal<EarningUnit&, EarningLap>& EarningUnit::OnFinishReachedByAnyUnit()
{
    return *FinishReached;
}

void EarningUnit::Initialize(GameMode& mode, int level, float startPosition, bool isTurboTrailActive,
                             bool isOnLoad)
{
    Mode = &mode;
    _level = level;
    _secPerLoop = GetUnitSecPerLoop(mode, level);
    if (_secPerLoop <= 0)
        log::Error("[EarningUnit] Initialize() - level {} needs {} s for a lap; the unit won't move", level,
                   _secPerLoop);
    _currentPosition = double(startPosition);
    _isTurboActive = isTurboTrailActive;
    _isManualTapBoostActive = false;
    SetStartBoostActive(!isTurboTrailActive && !isOnLoad);
    Simulate(0);
}

float EarningUnit::GetUnitSecPerLoop(GameMode& mode, int level) const
{
    return mode.Economy().GetUnitSecPerLoop(level);
}

// ---- Laps -----------------------------------------------------------------------------------------

void EarningUnit::Simulate(float timeDelta)
{
    if (_secPerLoop <= 0)
        return;
    _currentPosition += double(GetSpeedBoostMultiplier()) * double(timeDelta) / double(_secPerLoop);
    while (_currentPosition > 1)
    {
        _currentPosition -= 1;
        OnRoundFinished();
    }
}

void EarningUnit::OnRoundFinished()
{
    SetStartBoostActive(false);
    SetManualBoostActive(false);
    OnFinishReachedByAnyUnit().Dispatch(*this, Lap());
}

// ---- Boosts ---------------------------------------------------------------------------------------

float EarningUnit::GetSpeedBoostMultiplier() const
{
    float boost = 1;
    if (_isStartBoostActive)
        boost = std::max(boost, Mode->Economy().UnitStartBoostSpeedMultiplier());
    if (_isManualTapBoostActive)
        boost = std::max(boost, Mode->Economy().UnitTapBoostSpeedMultiplier());
    return boost;
}

void EarningUnit::SetTurboActive(bool active)
{
    _isTurboActive = active;
    if (active)
        _isStartBoostActive = false;
    SetTurboVisualsActive(IsTurboVisualActive());
}

void EarningUnit::SetStartBoostActive(bool active)
{
    _isStartBoostActive = active;
    UpdateBoostVisuals();
}

void EarningUnit::SetManualBoostActive(bool active)
{
    _isManualTapBoostActive = active;
    UpdateBoostVisuals();
}

void EarningUnit::UpdateBoostVisuals()
{
    if (_startBoostParticles)
        SetPlaying(*_startBoostParticles, IsSpeedBoostActive());
    SetTurboVisualsActive(IsTurboVisualActive());
}

} // namespace game
