#pragma once

#include "engine/motion/Spline.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/world/TrailRenderer.h"
#include "game/track/EarningUnit.h"

namespace engine
{
class Canvas;
}

namespace game
{

class AUnitSkinDefinition;
class SlotUnitController;

// A unit that visibly drives its laps. A press speeds it up until the finish line.
class UnitOnTrack : public EarningUnit, public IPointerDownHandler
{
public:
    static void Describe(TypeBuilder<UnitOnTrack>& type);

    static bool AllowManualSpeedBoosting();

    // A unit that was just sent out flies in from its slot, if `tweenUnitsOnSpawn`.
    virtual void Initialize(Spline& track, GameMode& mode, const SlotUnitController& unit,
                            float startPosition, bool isTurboTrailActive, bool isOnLoad,
                            bool tweenUnitsOnSpawn);
    void Simulate(float timeDelta) override;

    void OnPointerDown(PointerRecord& pointer) override;
    virtual void OnClicked();
    void OnSpawned() override;
    void OnDespawned() override;

protected:
    virtual void ApplySkin(const AUnitSkinDefinition& skin);
    virtual glm::quat RotationOn(const Spline::Sample&) const { return {1, 0, 0, 0}; }
    void SetTurboVisualsActive(bool active) override;

private:
    void SetPositionBySample(const Spline::Sample& sample);
    void TweenToTrack(const Canvas& overlay);
    void OnTrackReached();

    Ref<Image> _image;
    Ref<SceneObject> _ground;       // shadow and trails, below all other units; may be null
    Ref<TrailRenderer> _turboTrail; // may be null
    float _trackTweenDuration = 0.2f;
    Ease _trackTweenEase = Ease::OutCubic;

    Ref<Spline> _track;
    glm::vec3 _originPosition{0.f}; // of its slot
    float _tweenOverride = 1;       // from there (0) to the track (1)
    Tween _tween;
};

// Follows the road nose first, leaves tyre marks and smokes.
class CarUnitOnTrack : public UnitOnTrack
{
public:
    static void Describe(TypeBuilder<CarUnitOnTrack>& type);

    void OnSpawned() override;
    void OnDespawned() override;

protected:
    glm::quat RotationOn(const Spline::Sample& sample) const override;
    void SetTurboVisualsActive(bool active) override;

private:
    Ref<ParticleSystem> _particleSystem; // may be null, like the trail
    Ref<TrailRenderer> _skidMarkTrail;
};

class TruckUnitOnTrack : public CarUnitOnTrack
{
};

} // namespace game
