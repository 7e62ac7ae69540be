#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/Spline.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

class SlotUnitController;

// The laps of one earning unit. The earning area steps it and pays each lap it reports.
class EarningUnit : public Component, public ISpawnable
{
public:
    static void Describe(TypeBuilder<EarningUnit>& type);

    static Signal<EarningUnit&>& OnFinishReachedByAnyUnit();
    Signal<CurrencyAmount> OnFinishReachedByThisUnit; // what it was paid

    void Initialize(game::GameMode& mode, int level, float startPosition, bool isTurboActive, bool isOnLoad);
    // By seconds in which double speed and upgrades are counted already.
    void Simulate(float timeDelta);

    int Level() const { return _level; }
    float SecPerLoop() const { return _secPerLoop; }
    float CurrentPosition() const { return _currentPosition; } // part of the lap, 0 to 1

    void SetTurboActive(bool active);
    void SetStartBoostActive(bool active);  // until the next lap's end
    void SetManualBoostActive(bool active); // the same, after a tap
    bool IsTurboVisualActive() const
    {
        return _isTurboActive || _isStartBoostActive || _isManualTapBoostActive;
    }

protected:
    virtual void OnMoved() {}
    virtual void SetTurboVisualsActive(bool) {}
    float GetSpeedBoostMultiplier() const;
    Ref<game::GameMode> Mode;

private:
    void OnRoundFinished();

    int _level = 1;
    float _secPerLoop = 1;
    float _currentPosition = 0.5f;
    bool _isTurboActive = false, _isStartBoostActive = false, _isManualTapBoostActive = false;
};

// Drives round the road, nose first. A tap hurries it to the finish.
class UnitOnTrack : public EarningUnit, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<UnitOnTrack>& type);

    void Show(Spline& track, const SlotUnitController& unit);
    void OnPointerClick(PointerRecord& pointer) override;

protected:
    void OnMoved() override;
    void SetTurboVisualsActive(bool active) override;

private:
    Ref<Image> _image;
    Ref<SceneObject> _turboTrail;
    Ref<Spline> _track;
};

} // namespace game
