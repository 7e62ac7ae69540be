#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/ParticleSystem.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// Digs while gems earn. Whatever the player does spurs him on for a while, and so does each hit.
class DwarfMiner : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<DwarfMiner>& type);

    // Speeds of his animation, as factors.
    float BaseSpeed = 0.5f, MaxSpeed = 1;
    float SpeedIncrementOnAction = 0.12f;
    float SpeedDecrementPerSecond = 0.12f;
    int ParticlesPerHit = 10;

    float CurrentSpeed() const { return _currentSpeed; }

    // Called by his animation.
    void EmitRockParticles();
    void AddPickaxeHitSpeed() { IncreaseSpeed(); }

    void OnFrame() override;

protected:
    void OnGameModeLinked() override;

private:
    void UpdateWork();
    void IncreaseSpeed();

    Ref<Animator> _animator;
    Ref<ParticleSystem> _rocksParticleSystem; // may be null
    float _currentSpeed = 1;
    float _currentSpeedMultiplier = 1; // of double speed
};

} // namespace game
