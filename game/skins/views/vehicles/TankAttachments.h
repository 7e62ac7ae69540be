#pragma once

#include "engine/motion/Animator.h"
#include "engine/sound/Audio.h"
#include "game/skins/views/AMultiColorableView.h"
#include "game/skins/views/vehicles/TankState.h"

// Things that are fixed to a tank and have their own paints.
namespace game
{

class TankDetailsView : public AMultiColorableView
{
};

class TankAttachmentView : public AMultiColorableView
{
};

// A weapon that is told by its tank when to shoot.
class AWeaponAttachmentView : public TankAttachmentView
{
public:
    static void Describe(TypeBuilder<AWeaponAttachmentView>& type);

    Ref<Animator> WeaponAnimator;

    virtual void RegisterListeners(TankState* state) = 0;
    virtual void UnregisterListeners(TankState* state) = 0;
};

// Shoots whenever the tank does.
class SingleShotWeaponView : public AWeaponAttachmentView
{
public:
    void RegisterListeners(TankState* state) override;
    void UnregisterListeners(TankState* state) override;

private:
    void Shoot();
};

// Shoots all the time while the tank is firing.
class FullAutoWeaponView : public AWeaponAttachmentView
{
public:
    void RegisterListeners(TankState* state) override;
    void UnregisterListeners(TankState* state) override;
    void OnEnable() override;

private:
    void ApplyFiringState(bool firing);

    bool _isFiring = false;
};

// The turret.
class TankTowerView : public AMultiColorableView
{
public:
    static void Describe(TypeBuilder<TankTowerView>& type);

    static constexpr float ShootWindupDuration = 0.25f; // seconds from the trigger to the bang
    Ref<AudioClip> ShootSound;                          // if null, the theme's

    void PlayShootAnim();
    void TriggerNuclearExplosion(); // called by its animation; lights up all the scenery

private:
    Ref<Animator> _animator;
};

} // namespace game
