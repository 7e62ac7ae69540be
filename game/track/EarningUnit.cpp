#include "game/track/EarningUnit.h"

#include <cmath>

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/ui/Pointer.h"
#include "game/board/items/SlotUnitController.h"
#include "game/shell/economy/Economy.h"
#include "game/shell/feedback/Vibrations.h"

namespace game
{
namespace
{

RunStatic<Signal<EarningUnit&>> FinishReached;

} // namespace

void EarningUnit::Describe(TypeBuilder<EarningUnit>& type)
{
    type.Base<Component>().Implements<ISpawnable>();
}

Signal<EarningUnit&>& EarningUnit::OnFinishReachedByAnyUnit()
{
    return *FinishReached;
}

void EarningUnit::Initialize(game::GameMode& mode, int level, float startPosition, bool isTurboActive,
                             bool isOnLoad)
{
    Mode = &mode;
    _level = level;
    _secPerLoop = mode.Economy().GetUnitSecPerLoop(level);
    if (_secPerLoop <= 0)
        log::Error("[EarningUnit] Initialize() - level {} needs {} s for a lap; it stands still", level,
                   _secPerLoop);
    _currentPosition = startPosition;
    _isTurboActive = isTurboActive;
    _isManualTapBoostActive = false;
    SetStartBoostActive(!isTurboActive && !isOnLoad);
    Simulate(0);
}

void EarningUnit::Simulate(float timeDelta)
{
    if (_secPerLoop <= 0)
        return;
    _currentPosition += GetSpeedBoostMultiplier() * timeDelta / _secPerLoop;
    while (_currentPosition > 1)
    {
        _currentPosition -= 1;
        OnRoundFinished();
    }
    OnMoved();
}

void EarningUnit::OnRoundFinished()
{
    SetStartBoostActive(false);
    SetManualBoostActive(false);
    OnFinishReachedByAnyUnit().Dispatch(*this);
}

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
    SetTurboVisualsActive(IsTurboVisualActive());
}

void EarningUnit::SetManualBoostActive(bool active)
{
    _isManualTapBoostActive = active;
    SetTurboVisualsActive(IsTurboVisualActive());
}

// ---- On the road ----------------------------------------------------------------------------------

void UnitOnTrack::Describe(TypeBuilder<UnitOnTrack>& type)
{
    type.Base<EarningUnit>()
        .Implements<IPointerClickHandler>()
        .Field("image", &UnitOnTrack::_image)
        .Field("turboTrail", &UnitOnTrack::_turboTrail);
}

void UnitOnTrack::Show(Spline& track, const SlotUnitController& unit)
{
    _track = &track;
    _image->SetSprite(unit.LinkedSkin()->SpriteTop());
    OnMoved();
}

void UnitOnTrack::OnPointerClick(PointerRecord&)
{
    Vibrations::Vibrate(VibrationIntensity::Light);
    SetManualBoostActive(true);
}

void UnitOnTrack::OnMoved()
{
    if (!_track)
        return;
    const Spline::Sample sample = _track->SampleAtDistance(CurrentPosition() * _track->Length());
    const glm::vec3 forward = sample.Rotation * glm::vec3(0.f, 0.f, 1.f);
    Owner().SetLocalPosition(sample.Location);
    Owner().SetLocalRotation(glm::angleAxis(std::atan2(forward.x, -forward.y), glm::vec3(0.f, 0.f, 1.f)));
}

void UnitOnTrack::SetTurboVisualsActive(bool active)
{
    if (_turboTrail)
        _turboTrail->SetActive(active);
}

} // namespace game
