#pragma once

#include "engine/motion/Animator.h"
#include "engine/sound/Audio.h"
#include "game/Framework.h"

namespace game
{

// Light that a great explosion throws on the scenery. All glows flash together.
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
    Ref<AudioClip> _explosionAudio; // of the first glow only
};

} // namespace game
