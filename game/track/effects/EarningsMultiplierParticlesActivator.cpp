#include "game/track/effects/EarningsMultiplierParticlesActivator.h"

#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"
#include "game/track/TemporaryMultiplier.h"

namespace game
{

void EarningsMultiplierParticlesActivator::Describe(TypeBuilder<EarningsMultiplierParticlesActivator>& type)
{
    type.Base<Component>().Field("particles", &EarningsMultiplierParticlesActivator::_particles, Field::Main);
}

void EarningsMultiplierParticlesActivator::OnCreate()
{
    Component::OnCreate();
    GameMode::OnGameModeStartChanging().Add({this, &EarningsMultiplierParticlesActivator::Unlink});
    GameMode::OnGameModeChanged().Add({this, &EarningsMultiplierParticlesActivator::Link});
    _particles->Stop();
    _particles->Clear();
}

void EarningsMultiplierParticlesActivator::Link()
{
    Unlink();
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<TemporaryMultiplier> multiplier =
        mode && mode->EarningArea() ? mode->EarningArea()->EarningsMultiplier() : nullptr;
    if (!multiplier)
        return;
    _listeningToMultiplier.Add(multiplier->SignalOnTimerStateChange(), this,
                               &EarningsMultiplierParticlesActivator::ShowState);
    ShowState(multiplier->State());
}

void EarningsMultiplierParticlesActivator::Unlink()
{
    _listeningToMultiplier.Clear();
    if (_particles)
        _particles->Stop();
}

void EarningsMultiplierParticlesActivator::ShowState(TimerState state)
{
    if (state == TimerState::Running)
        _particles->Play();
    else
        _particles->Stop();
}

} // namespace game
