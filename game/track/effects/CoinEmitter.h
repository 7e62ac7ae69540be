#pragma once

#include "engine/core/Routine.h"
#include "engine/motion/ParticleSystem.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Shows a payout where it happened: coins jump and ring, and the amount rises.
class CoinEmitter : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<CoinEmitter>& type);

    void OnCreate() override;
    virtual void DisplayEarnings(const CurrencyAmount& amount);

    Ref<engine::ParticleSystem> ParticleSystem; // may be null
    int ParticleEmitCount = 20;
    int SoundEmitCount = 3;
    float ParticleEmitDuration = 0.5f;         // seconds, for coins and sounds
    Ref<SceneObject> CurrencyAddDisplayParent; // if not set in content, its own object

private:
    bool MakeRoomForAmount(double amount);
};

// Plays `count` coin sounds within `duration` seconds of game time, while the main screen is open. The caller
// starts the routine.
Routine PlayCoinSounds(int count, float duration);

} // namespace game
