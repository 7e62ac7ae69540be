#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/economy_ui/currency/OrbitSystem.h"

namespace game
{

// A swarm of small icons. Each carries its part of the amount to the bar.
class ParticleCurrencyFlyInController : public OrbitSystem, public ISpawnable
{
public:
    static void Describe(TypeBuilder<ParticleCurrencyFlyInController>& type);

    static Signal<ParticleCurrencyFlyInController&>& SignalFinished();

    // Ends at once if the currency is unknown or isn't shown on the screen.
    void Launch(const CurrencyAmount& amount);
    CurrencyID GetCurrencyID() const { return _remainingAmount.ID; }
    void DeliverRemaining() { Deliver(_remainingAmount.Value); }

    void OnFrame() override;
    void OnDespawned() override;

protected:
    void UpdateBranches(float deltaTime) override;
    void UpdateParticlePosition(size_t particle, glm::vec3 orbitPosition) override;

private:
    // Swings back and forth.
    struct SinSim
    {
        float Amplitude = 0; // degrees
        float Speed = 0;     // radians per second
        float CurrentPhase = 0;
        float CurrentValue() const;
    };

    bool UpdateFlyTarget();
    void Animate();
    void Land(size_t particle);
    void Deliver(double amount);

    std::vector<Ref<Image>> _currencyParticles;
    glm::vec2 _swayAmplitude{15, 50};
    glm::vec2 _swaySpeed{0.17453292f, 0.5235988f};
    float _firstDelay = 0.05f; // seconds
    float _delayBetweenParticles = 0.08f;
    float _particleFlightDuration = 0.3f;
    float _finalScale = 0.05f;

    CurrencyAmount _remainingAmount;
    double _amountPerParticle = 0;
    glm::vec3 _targetPos{0};
    std::vector<SinSim> _swayControllers;
    std::vector<int> _particleRotators; // which sway controller turns each particle
    std::vector<float> _progressPerParticle;
    Tween _animation;
};

} // namespace game
