#include "game/skins/views/vehicles/TankView.h"

#include <glm/geometric.hpp>

#include "engine/motion/ObjectTweens.h"
#include "framework/core/scene/TweenShortcutExtensions.h"

namespace game
{

const glm::vec3 TankView::PunchDirection = glm::normalize(glm::vec3(1.1547f, 1, 0));

void TankView::Describe(TypeBuilder<TankView>& type)
{
    type.Base<AVehicleView>()
        .Implements<ITankChassisView>()
        .Field("chassis", &TankView::ChassisPaint)
        .Field("paint", &TankView::ChassisPaintAnim)
        .Field("tower", &TankView::TowerParent)
        .Field("bumper", &TankView::FrontBumper)
        .Field("bumperPaint", &TankView::FrontBumperPaint)
        .Field("exhaust", &TankView::Exhaust)
        .Field("exhaustPaint", &TankView::ExhaustPaint)
        .Field("details", &TankView::Details)
        .Field("frontLeft", &TankView::TracksFrontLeft)
        .Field("frontRight", &TankView::TracksFrontRight)
        .Field("middleLeft", &TankView::TracksMiddleLeft)
        .Field("middleRight", &TankView::TracksMiddleRight)
        .Field("rearLeft", &TankView::TracksBackLeft)
        .Field("rearRight", &TankView::TracksBackRight);
}

bool TankView::HasTracks(TankTracksRow row) const
{
    switch (row)
    {
    case TankTracksRow::Front:
        return TracksFrontLeft || TracksFrontRight;
    case TankTracksRow::Middle:
        return TracksMiddleLeft || TracksMiddleRight;
    case TankTracksRow::Rear:
        return TracksBackLeft || TracksBackRight;
    }
    return false;
}

void TankView::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    if (auto* tank = dynamic_cast<const TankSkinDefinition*>(&skin))
        ApplySkin(*tank, false);
}

void TankView::ApplySkin(const TankSkinDefinition& skin, bool isFiring)
{
    _state->SetIsFiring(isFiring);
    Apply(ChassisPaint, skin.ChassisMaterial);

    auto applyPart = [&](Image* plain, Image* painted, const TankPartDefinition* part, bool hasOwnPaint,
                         const UnitMaterial& ownPaint) {
        Sprite* sprite = part ? part->MainSprite.Get() : nullptr;
        Apply(plain, sprite);
        Apply(painted, sprite, hasOwnPaint ? ownPaint : skin.ChassisMaterial);
    };
    applyPart(FrontBumper, FrontBumperPaint, skin.Bumper, skin.UseBumperMaterial, skin.BumperMaterial);
    applyPart(Exhaust, ExhaustPaint, skin.Exhaust, skin.UseExhaustMaterial, skin.ExhaustMaterial);

    const std::tuple<TankTracksView*, TankTracksView*, const TankTracksSkin*> rows[] = {
        {TracksFrontLeft, TracksFrontRight, &skin.TracksFront},
        {TracksMiddleLeft, TracksMiddleRight, &skin.TracksMiddle},
        {TracksBackLeft, TracksBackRight, &skin.TracksRear}};
    for (const auto& [left, right, tracks] : rows)
        for (TankTracksView* view : {left, right})
            if (view)
                view->ApplySkin(*_state, tracks, skin, ChassisPaintAnim);

    if (TowerParent)
        SetTemplateInstance(_towerView, skin.TowerTemplate, *TowerParent);
    if (_towerView)
        _towerView->ApplySkin(skin.TowerSkin, skin.ChassisMaterial, ChassisPaintAnim);
    if (Details)
        Details->ApplySkin(skin.DetailColors, skin.ChassisMaterial, ChassisPaintAnim);
    PaintCan.SetColor(skin.PaintOver(skin.ChassisMaterial));
}

void TankView::PlayShootAnim()
{
    if (_towerView)
        _towerView->PlayShootAnim();
    _state->SignalShoot.Dispatch();
    PlayRecoil(Owner(), PunchDirection);
}

void TankView::OnSpawned()
{
    AVehicleView::OnSpawned();
    Tween::KillOf(&Owner());
    Owner().SetLocalPosition({0, 0, 0});
}

void PlayRecoil(SceneObject& unit, glm::vec3 direction)
{
    constexpr int MaxPushes = 5;
    if (Tween::CountOf(&unit) > MaxPushes)
        return;
    const Tween push = BlendablePunchLocalPosition(unit, direction * TankView::PunchAmplitude,
                                                   TankView::PunchDuration, 1, 1);
    Tween::Sequence().Append(push).Delay(TankTowerView::ShootWindupDuration).Target(&unit);
}

} // namespace game
