#include "game/board/themes/DwarfMiner.h"

#include "framework/core/random/RandomHelper.h"
#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/drag/SlotInteractionManager.h"
#include "game/skins/SoundModel.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void DwarfMiner::Describe(TypeBuilder<DwarfMiner>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("animator", &DwarfMiner::_animator)
        .Field("rocks", &DwarfMiner::_rocksParticleSystem)
        .Field("baseSpeed", &DwarfMiner::BaseSpeed)
        .Field("maxSpeed", &DwarfMiner::MaxSpeed)
        .Field("speedPerAction", &DwarfMiner::SpeedIncrementOnAction)
        .Field("slowdown", &DwarfMiner::SpeedDecrementPerSecond)
        .Field("rocksPerHit", &DwarfMiner::ParticlesPerHit)
        .Operation("EmitRockParticles", &DwarfMiner::EmitRockParticles)
        .Operation("AddPickaxeHitSpeed", &DwarfMiner::AddPickaxeHitSpeed);
}

void DwarfMiner::OnGameModeLinked()
{
    ListenInMode(GameMode->EarningArea()->OnEarningsPerSecondChanged, &DwarfMiner::UpdateWork);
    ListenInMode(SlotInteractionManager::SignalOnMergeUnits(), &DwarfMiner::IncreaseSpeed);
    ListenInMode(GameMode->UnitStore()->OnUnitPurchased, &DwarfMiner::IncreaseSpeed);
    ListenInMode(GameMode->UnitStore()->OnFreeUnitGranted, &DwarfMiner::IncreaseSpeed);
    ListenInMode(UnitBoxController::OpenSignal(), &DwarfMiner::IncreaseSpeed);
    UpdateWork();
}

void DwarfMiner::UpdateWork()
{
    const ABaseEarningArea& area = *GameMode->EarningArea();
    _currentSpeedMultiplier = area.IsDoubleSpeedRunning() ? area.DoubleSpeed()->MultiplierValue() : 1;
    _animator->SetBool("IsWorking", area.GetNumberOfUnitsOnRoad() > 0);
}

void DwarfMiner::IncreaseSpeed()
{
    _currentSpeed = std::min(_currentSpeed + SpeedIncrementOnAction, MaxSpeed);
}

void DwarfMiner::OnFrame()
{
    _animator->SetFloat("SpeedMultiplier", _currentSpeed * _currentSpeedMultiplier);
    const float step = Time::DeltaTime() * SpeedDecrementPerSecond;
    _currentSpeed += std::clamp(BaseSpeed - _currentSpeed, -step, step);
}

void DwarfMiner::EmitRockParticles()
{
    if (_rocksParticleSystem)
        _rocksParticleSystem->Emit(ParticlesPerHit);
    SoundModel::Play(&SoundModel::PickaxeHit, RandomHelper::GlobalRng().NextFloat(0.8f, 1.2f));
}

} // namespace game
