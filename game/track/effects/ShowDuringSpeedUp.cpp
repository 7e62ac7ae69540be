#include "game/track/effects/ShowDuringSpeedUp.h"

#include "framework/core/scene/ParticleSystemExtensions.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

SpeedMultiplier* DoubleSpeedOf(const Ref<GameMode>& mode)
{
    return mode && mode->EarningArea() ? mode->EarningArea()->DoubleSpeed().Get() : nullptr;
}

} // namespace

void AShowDuringSpeedUp::OnShowView(BaseParentViewBehaviour* parentView)
{
    AAutoGameModeBehaviour::OnShowView(parentView);
    FollowGameMode();
}

void AShowDuringSpeedUp::OnHideView(BaseParentViewBehaviour* parentView)
{
    StopFollowingGameMode();
    AAutoGameModeBehaviour::OnHideView(parentView);
}

void AShowDuringSpeedUp::OnGameModeLinked()
{
    if (SpeedMultiplier* speed = DoubleSpeedOf(GameMode))
        ListenInMode(speed->SignalOnTimerStateChange(), &AShowDuringSpeedUp::Refresh);
    Refresh();
}

void AShowDuringSpeedUp::Refresh()
{
    if (const SpeedMultiplier* speed = DoubleSpeedOf(GameMode))
        ApplyActive(speed->IsActive());
}

void ShowGameObjectDuringSpeedUp::Describe(TypeBuilder<ShowGameObjectDuringSpeedUp>& type)
{
    type.Base<AShowDuringSpeedUp>().Field("replaced", &ShowGameObjectDuringSpeedUp::_isInverted);
}

// ---- Particles ------------------------------------------------------------------------------------

void ShowParticleSystemDuringSpeedUp::Describe(TypeBuilder<ShowParticleSystemDuringSpeedUp>& type)
{
    type.Base<AShowDuringSpeedUp>().Field("particles", &ShowParticleSystemDuringSpeedUp::_particleSystem,
                                          Field::Main);
}

void ShowParticleSystemDuringSpeedUp::OnCreate()
{
    if (!_particleSystem)
        _particleSystem = Get<ParticleSystem>();
    _particleSystem->Stop();
    AShowDuringSpeedUp::OnCreate();
}

void ShowParticleSystemDuringSpeedUp::ApplyActive(bool active)
{
    SetPlaying(*_particleSystem, active);
}

void TurboTrailController::Describe(TypeBuilder<TurboTrailController>& type)
{
    type.Base<AViewBehaviour>().Field("particles", &TurboTrailController::ParticleSystem, Field::Main);
}

void TurboTrailController::OnEnable()
{
    AViewBehaviour::OnEnable();
    GameMode::OnGameModeChanged().Add({this, &TurboTrailController::Link});
    Link();
}

void TurboTrailController::OnDisable()
{
    GameMode::OnGameModeChanged().Remove({this, &TurboTrailController::Link});
    Unlink();
    AViewBehaviour::OnDisable();
}

void TurboTrailController::Link()
{
    Unlink();
    _linkedGameMode = GameMode::Current();
    if (SpeedMultiplier* speed = DoubleSpeedOf(_linkedGameMode))
        speed->SignalOnTimerStateChange().Add({this, &TurboTrailController::Refresh});
    Refresh();
}

void TurboTrailController::Unlink()
{
    if (SpeedMultiplier* speed = DoubleSpeedOf(_linkedGameMode))
        speed->SignalOnTimerStateChange().Remove({this, &TurboTrailController::Refresh});
    _linkedGameMode = nullptr;
    Refresh();
}

void TurboTrailController::Refresh()
{
    const SpeedMultiplier* speed = DoubleSpeedOf(_linkedGameMode);
    if (ParticleSystem)
        SetPlaying(*ParticleSystem, speed && speed->IsActive());
}

} // namespace game
