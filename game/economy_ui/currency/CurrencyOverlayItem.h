#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/motion/Tween.h"
#include "game/economy_ui/currency/CurrencyController.h"

namespace game
{

// One currency in the bar. It flashes when its number changes.
class CurrencyOverlayItem : public Component
{
public:
    static void Describe(TypeBuilder<CurrencyOverlayItem>& type);

    Ref<game::CurrencyController> CurrencyController;

    CurrencyID WalletID() const { return CurrencyController->CurrentCurrencyID(); }
    glm::vec3 IconPosition() const; // its centre, in world space
    // Icon and number turn red and shake.
    void AnimateNotEnoughCurrency();
    void Bump(); // a coin has landed

    void OnEnable() override;
    void OnDisable() override;

protected:
    virtual void OnDisplayValueChanged(CurrencyID currency, double newValue, double difference);

private:
    void SpawnHalo();
    void ReturnHalo(SceneObject& halo);

    Ref<SceneObject> _haloTemplate, _halosParent; // may be null
    std::vector<Ref<SceneObject>> _spawnedCoinHalos;
    Ref<Animator> _animator;
    Ref<ParticleSystem> _particles;
    int _particleNumPerEmission = 8;
    Tween _shortageAnimation;
};

} // namespace game
