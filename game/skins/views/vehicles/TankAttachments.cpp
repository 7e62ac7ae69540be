#include "game/skins/views/vehicles/TankAttachments.h"

#include "game/skins/views/ExplosionGlow.h"

namespace game
{

void AWeaponAttachmentView::Describe(TypeBuilder<AWeaponAttachmentView>& type)
{
    type.Base<TankAttachmentView>().Field("animator", &AWeaponAttachmentView::WeaponAnimator);
}

void SingleShotWeaponView::RegisterListeners(TankState* state)
{
    if (state)
        state->SignalShoot.Add({this, &SingleShotWeaponView::Shoot});
}

void SingleShotWeaponView::UnregisterListeners(TankState* state)
{
    if (state)
        state->SignalShoot.Remove({this, &SingleShotWeaponView::Shoot});
}

void SingleShotWeaponView::Shoot()
{
    if (WeaponAnimator)
        WeaponAnimator->SetTrigger("Shoot");
}

void FullAutoWeaponView::RegisterListeners(TankState* state)
{
    if (state)
        state->SignalFiringStateChanged.Add({this, &FullAutoWeaponView::ApplyFiringState});
    ApplyFiringState(state && state->IsFiring());
}

void FullAutoWeaponView::UnregisterListeners(TankState* state)
{
    if (state)
        state->SignalFiringStateChanged.Remove({this, &FullAutoWeaponView::ApplyFiringState});
}

void FullAutoWeaponView::OnEnable()
{
    AWeaponAttachmentView::OnEnable();
    ApplyFiringState(_isFiring);
}

void FullAutoWeaponView::ApplyFiringState(bool firing)
{
    _isFiring = firing;
    if (WeaponAnimator)
        WeaponAnimator->SetBool("IsFiring", firing);
}

void TankTowerView::Describe(TypeBuilder<TankTowerView>& type)
{
    type.Base<AMultiColorableView>()
        .Field("animator", &TankTowerView::_animator)
        .Field("shootSound", &TankTowerView::ShootSound)
        .Operation("TriggerNuclearExplosion", &TankTowerView::TriggerNuclearExplosion);
}

void TankTowerView::TriggerNuclearExplosion()
{
    ExplosionGlow::TriggerAllExplosions();
}

void TankTowerView::PlayShootAnim()
{
    if (_animator)
        _animator->SetTrigger("Shoot");
}

} // namespace game
