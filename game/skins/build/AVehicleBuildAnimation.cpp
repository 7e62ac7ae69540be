#include "game/skins/build/AVehicleBuildAnimation.h"

#include "engine/core/Time.h"
#include "game/model/feedback/Vibrations.h"
#include "game/skins/SoundModel.h"
#include "game/skins/views/vehicles/BuildAnimators.h"

namespace game
{
namespace
{

constexpr float SpeedupMultiplier = 0.33f;

} // namespace

void ABaseVehicleBuildAnimation::Begin(AUnitView& view)
{
    _view = &view;
    _delayMultiplier = 1;
    BuildAnimators(view.Owner()).Start();
}

void ABaseVehicleBuildAnimation::ScheduleNext(float delay)
{
    NextAutoAttach = float(Time::UnscaledNow()) + delay;
}

void ABaseVehicleBuildAnimation::Attach(const std::string& animatorBool, bool isLast, float nextDelay)
{
    SoundModel::PlayAny(&SoundModel::AttachCarPart);
    if (_view)
        BuildAnimators(_view->Owner()).SetBool(animatorBool);
    if (isLast)
        SignalOnComplete.Dispatch();
    else
        ScheduleNext(_delayMultiplier * nextDelay);
}

void ABaseVehicleBuildAnimation::DoAfterPaintDelay()
{
    SoundModel::Play(&SoundModel::SprayPaint);
    if (_view)
        BuildAnimators(_view->Owner()).SetBool("Paint");
}

void ABaseVehicleBuildAnimation::ActivateSpeedup()
{
    _delayMultiplier = SpeedupMultiplier;
}

void ABaseVehicleBuildAnimation::VibrateForSwipe()
{
    Vibrations::Vibrate(VibrationIntensity::Strong);
}

} // namespace game
