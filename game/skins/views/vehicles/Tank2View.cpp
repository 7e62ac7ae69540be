#include "game/skins/views/vehicles/Tank2View.h"

#include "engine/motion/ObjectTweens.h"
#include "game/model/values/UnitRelativeSizeHelper.h"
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
    _skin = const_cast<Tanks2UnitSkinDefinition*>(&skin);
    if (_muzzleFlashParent)
    {
        const glm::vec2 muzzle(skin.MuzzleFlashPosition.x, 1 - skin.MuzzleFlashPosition.y);
        _muzzleFlashParent->SetAnchors(muzzle, muzzle);
        _muzzleFlashParent->SetAnchoredPosition(glm::vec2(0));
    }
    SetDayNightColorReceiverEnabled(allowsDayNightTint);
    RegisterSize(skin.ScaleWeight());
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

// ---- Size -------------------------------------------------------------------------------------------

void Tank2View::RegisterSize(float size)
{
    UnregisterSize();
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.RegisterUnitSize(size);
    _registeredSize = size;
    sizes.SignalOnMaxSizeChanged.Add({this, &Tank2View::OnMaxSizeChanged});
    _growth.Kill();
    Owner().SetLocalScale(Scale());
}

void Tank2View::UnregisterSize()
{
    if (!_registeredSize)
        return;
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.SignalOnMaxSizeChanged.Remove({this, &Tank2View::OnMaxSizeChanged});
    sizes.UnregisterUnitSize(*std::exchange(_registeredSize, std::nullopt));
}

void Tank2View::OnMaxSizeChanged()
{
    _growth.Kill();
    _growth = TweenScale(Owner(), Scale(), UnitRelativeSizeHelper::ScaleAnimDuration)
                  .Ease(Ease::InOutBack)
                  .Target(&Owner());
}

void Tank2View::OnDespawned()
{
    UnregisterSize();
    PrerenderedUnitFrontView::OnDespawned();
}

void Tank2View::OnDestroy()
{
    UnregisterSize();
    PrerenderedUnitFrontView::OnDestroy();
}

} // namespace game
