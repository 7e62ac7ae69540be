#pragma once

#include "game/skins/views/vehicles/AVehicleView.h"
#include "game/skins/views/vehicles/TankTracksView.h"

namespace game
{

// A tank of up to a dozen parts. Those that its template or its unit lacks are skipped.
class TankView : public AVehicleView, public ITankChassisView
{
public:
    static void Describe(TypeBuilder<TankView>& type);

    // The shot pushes the tank away from its gun.
    static constexpr float PunchDuration = 0.35f; // seconds
    static constexpr float PunchAmplitude = 92;
    static const glm::vec3 PunchDirection;

    Ref<Image> ChassisPaint;
    Ref<PaintAnim> ChassisPaintAnim;
    Ref<SceneObject> TowerParent;
    Ref<Image> FrontBumper, FrontBumperPaint, Exhaust, ExhaustPaint;
    Ref<TankDetailsView> Details;
    Ref<TankTracksView> TracksFrontLeft, TracksFrontRight, TracksMiddleLeft, TracksMiddleRight,
        TracksBackLeft, TracksBackRight;

    TankTowerView* TowerView() const { return _towerView; }
    bool HasTracks(TankTracksRow row) const override;

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
    void ApplySkin(const TankSkinDefinition& skin, bool isFiring);
    void PlayShootAnim();

    void OnSpawned() override;

private:
    Ref<TankTowerView> _towerView;
    Ref<TankState> _state = Make<TankState>();
};

// Pushes a unit away from its gun, unless it already has too many pushes running.
void PlayRecoil(SceneObject& unit, glm::vec3 direction);

} // namespace game
