#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/ParticleSystem.h"
#include "game/model/values/ReferencedFloat.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

// Swims faster the more is earned.
class SharkView : public AUnitView
{
public:
    static void Describe(TypeBuilder<SharkView>& type);

    Ref<Image> Body, BodyLayerUp, Tail, Eyelids, Fin, HeadAccessory;
    Ref<AReferencedFloat> SpeedSource;
    Ref<engine::Animator> Animator;
    std::vector<Ref<ParticleSystem>> TurboTrails;

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
    void SkipAllAnimations() override;
    void OnSpawned() override;
    void OnDespawned() override;

private:
    void UpdateSpeed();

    Listening _listeningWhileSpawned;
};

} // namespace game
