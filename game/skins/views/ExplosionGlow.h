#pragma once

#include "engine/motion/Animator.h"
#include "engine/sound/Audio.h"
#include "game/Framework.h"

namespace game
{

// The light that a big explosion casts on the scenery. All glows flash together.
class ExplosionGlow : public Component
{
public:
    static void Describe(TypeBuilder<ExplosionGlow>& type);

    static void TriggerAllExplosions();

    void OnCreate() override;
    void OnDestroy() override;

private:
    Ref<Animator> _animator;
    std::string _parameter = "TriggerExplosion";
    Ref<AudioClip> _explosionAudio; // only the first glow's is played
};

} // namespace game
