#pragma once

#include <deque>

#include "framework/core/Singleton.h"
#include "game/economy_ui/currency/ParticleCurrencyFlyInController.h"

namespace game
{

// Lets gains fly into the bar one batch after the other. Consecutive gains of the same currency form a batch.
class ParticleCurrencyFlyInManager : public Singleton<ParticleCurrencyFlyInManager>
{
public:
    static void Describe(TypeBuilder<ParticleCurrencyFlyInManager>& type);

    // `origin` is relative to the middle of the screen, in canvas units.
    void EnqueueFlyIn(const CurrencyAmount& amount, glm::vec3 origin);

    void OnStart() override;

private:
    struct CurrencyAmountWithOrigin
    {
        CurrencyAmount Amount;
        glm::vec3 Origin{0};
    };

    void OnCurrencyChange(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    Routine PlayFlyIns();
    void FlyNextBatch();
    void Spawn(const CurrencyAmountWithOrigin& flyIn);
    void OnFlyInFinished(ParticleCurrencyFlyInController& flyIn);
    // Refreshes the display value once none of the currency's gains are waiting or flying.
    void RefreshWhenLanded(CurrencyID currency);

    Ref<ParticleCurrencyFlyInController> _template;
    Ref<SpawnPool> _templatePool;
    std::deque<CurrencyAmountWithOrigin> _queue;
    std::vector<Ref<ParticleCurrencyFlyInController>> _activeFlyIns;
    RoutineHandle _playRoutine;
};

} // namespace game
