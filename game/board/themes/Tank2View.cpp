#include "game/board/themes/Tank2View.h"

#include "game/skins/views/vehicles/TankView.h"

namespace game
{

void Tank2View::Describe(TypeBuilder<Tank2View>& type)
{
    type.Base<PrerenderedUnitFrontView>()
        .Field("animator", &Tank2View::_shootAnimator)
        .Field("muzzleFlash", &Tank2View::_muzzleFlashParent)
        .Field("dayNight", &Tank2View::_dayNightColorReceiver);
}

void Tank2View::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    if (auto* tank = dynamic_cast<const Tanks2UnitSkinDefinition*>(&skin))
        ApplySkin(*tank, false);
}

void Tank2View::ApplySkin(const Tanks2UnitSkinDefinition& skin, bool allowsDayNightTint)
{
    PrerenderedUnitFrontView::ApplySkin(skin, nullptr);
    if (_muzzleFlashParent)
    {
        const glm::vec2 muzzle(skin.MuzzleFlashPosition.x, 1 - skin.MuzzleFlashPosition.y);
        _muzzleFlashParent->SetAnchors(muzzle, muzzle);
        _muzzleFlashParent->SetAnchoredPosition(glm::vec2(0));
    }
    SetDayNightColorReceiverEnabled(allowsDayNightTint);
    _size.RegisterSize(Owner(), skin);
}

void Tank2View::PlayShootAnim()
{
    if (_shootAnimator)
        _shootAnimator->SetTrigger("Shoot");
    PlayRecoil(Owner(), PunchDirection);
}

bool Tank2View::DayNightColorReceiverEnabled() const
{
    return _dayNightColorReceiver && _dayNightColorReceiver->IsEnabled();
}

void Tank2View::SetDayNightColorReceiverEnabled(bool enabled)
{
    if (_dayNightColorReceiver)
        _dayNightColorReceiver->SetEnabled(enabled);
}

// It may have been despawned in the middle of a recoil.
void Tank2View::OnSpawned()
{
    PrerenderedUnitFrontView::OnSpawned();
    Tween::KillOf(&Owner());
    Owner().SetLocalPosition({0, 0, 0});
}

void Tank2View::OnDespawned()
{
    _size.UnregisterSize();
    PrerenderedUnitFrontView::OnDespawned();
}

void Tank2View::OnDestroy()
{
    _size.UnregisterSize();
    PrerenderedUnitFrontView::OnDestroy();
}

} // namespace game
