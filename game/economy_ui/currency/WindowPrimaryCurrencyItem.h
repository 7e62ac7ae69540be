#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/ParticleSystem.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/economy_ui/currency/CurrencyController.h"

namespace game
{

// The mode's primary currency inside a window. It flashes when the amount changes.
class WindowPrimaryCurrencyItem : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<WindowPrimaryCurrencyItem>& type);

protected:
    void OnShow() override;

private:
    void OnDisplayValueChanged(CurrencyID currency, double newValue, double difference);

    Ref<CurrencyController> _currencyController;
    Ref<Animator> _animator;
    Ref<ParticleSystem> _particles;
    int _particleNumPerEmission = 8;
};

} // namespace game
