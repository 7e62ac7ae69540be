#include "game/board/themes/MachineSlotUnits.h"

#include "engine/motion/ObjectTweens.h"
#include "framework/core/random/RandomHelper.h"
#include "game/board/themes/Tank2View.h"
#include "game/model/values/UnitRelativeSizeHelper.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"
#include "game/skins/views/SpriteUnitViews.h"
#include "game/skins/views/vehicles/TankView.h"

namespace game
{

void AShootingSlotUnit::Describe(TypeBuilder<AShootingSlotUnit>& type)
{
    type.Base<SlotUnitControllerAlwaysEarning>().Field("view", &AShootingSlotUnit::_view);
}

void AShootingSlotUnit::OnFinishReached(CurrencyAmount earnings)
{
    Shoot();
    const float pitch = RandomHelper::GlobalRng().NextFloat(0.9f, 1.1f);
    if (AudioClip* sound = OwnShootSound())
        Audio::PlayOnce(sound, 1, pitch);
    else
        SoundModel::Play(&SoundModel::TankShoot, pitch);
    _shot = Tween::Sequence()
                .Interval(TankTowerView::ShootWindupDuration)
                .Callback(
                    {this, [this, earnings] { SlotUnitControllerAlwaysEarning::OnFinishReached(earnings); }})
                .Target(this);
}

void AShootingSlotUnit::OnDespawned()
{
    SlotUnitControllerAlwaysEarning::OnDespawned();
    _shot.Kill();
}

// ---- Tanks --------------------------------------------------------------------------------------

void TankSlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    AShootingSlotUnit::ApplySkin(skin);
    auto* tank = dynamic_cast<TankSkinDefinition*>(&skin);
    _currentInstanceView = _view.Show<TankView>(tank ? tank->ChassisTemplate.Get() : nullptr);
    if (!_currentInstanceView)
        return;
    _currentInstanceView->ApplySkin(*tank, true);
    _currentInstanceView->SkipAllAnimations();
}

void TankSlotUnitController::Shoot()
{
    if (_currentInstanceView)
        _currentInstanceView->PlayShootAnim();
}

AudioClip* TankSlotUnitController::OwnShootSound() const
{
    const TankTowerView* tower = _currentInstanceView ? _currentInstanceView->TowerView() : nullptr;
    return tower ? tower->ShootSound.Get() : nullptr;
}

void Tanks2SlotUnitController::Describe(TypeBuilder<Tanks2SlotUnitController>& type)
{
    type.Base<AShootingSlotUnit>().Field("ghost", &Tanks2SlotUnitController::_ghost);
}

void Tanks2SlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    AShootingSlotUnit::ApplySkin(skin);
    _currentSkin = dynamic_cast<Tanks2UnitSkinDefinition*>(&skin);
    _currentInstanceView = _view.Show<Tank2View>(
        _currentSkin ? Mode->GameModeSkin()->GetUnitTemplateInSlot(_currentSkin) : nullptr);
    if (_currentInstanceView)
        _currentInstanceView->ApplySkin(*_currentSkin, true);
    ListenWhileSpawned(UnitRelativeSizeHelper::Instance().SignalOnMaxSizeChanged,
                       &Tanks2SlotUnitController::OnMaxSizeChanged);
    Tween::KillOf(_ghost.Get());
    _ghost->SetLocalScale(GetScale());
}

void Tanks2SlotUnitController::OnMaxSizeChanged()
{
    Tween::KillOf(_ghost.Get());
    TweenScale(*_ghost, GetScale(), UnitRelativeSizeHelper::ScaleAnimDuration).Ease(Ease::InOutBack);
}

void Tanks2SlotUnitController::Shoot()
{
    if (_currentInstanceView)
        _currentInstanceView->PlayShootAnim();
}

void Tanks2SlotUnitController::OnDespawned()
{
    AShootingSlotUnit::OnDespawned();
    _currentInstanceView = _view.Show<Tank2View>(nullptr); // so that its size no longer counts
}

// ---- Gems and players ---------------------------------------------------------------------------

void GemSlotUnitController::Describe(TypeBuilder<GemSlotUnitController>& type)
{
    type.Base<SlotUnitControllerAlwaysEarning>().Field("light", &GemSlotUnitController::_coloredBg);
}

void GemSlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    SlotUnitControllerAlwaysEarning::ApplySkin(skin);
    if (auto* gem = dynamic_cast<GemSkinDefinition*>(&skin); gem && _coloredBg)
        _coloredBg->SetColor(gem->PrimaryColor.WithAlpha(_coloredBg->GetColor().A));
}

void PuppetSlotUnitController::Describe(TypeBuilder<PuppetSlotUnitController>& type)
{
    type.Base<SlotUnitController>().Field("puppet", &PuppetSlotUnitController::PuppetView);
}

void PuppetSlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    SlotUnitController::ApplySkin(skin);
    PuppetView->ApplySkin(skin, nullptr);
}

} // namespace game
