#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/ParticleSystem.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

// What the payment for a lap depends on.
struct EarningLap
{
    int Level = 1; // of the unit that ran it
    float Seconds = 1;
};

// The laps of one earning unit. The earning area steps it and pays each lap it reports.
class EarningUnit : public Component, public ISpawnable
{
public:
    static void Describe(TypeBuilder<EarningUnit>& type);

    static Signal<EarningUnit&, EarningLap>& OnFinishReachedByAnyUnit();
    Signal<CurrencyAmount> OnFinishReachedByThisUnit; // what it was paid

    void Initialize(GameMode& mode, int level, float startPosition, bool isTurboTrailActive, bool isOnLoad);
    // `timeDelta` already includes double speed and upgrades.
    virtual void Simulate(float timeDelta);

    int Level() const { return _level; }
    float SecPerLoop() const { return _secPerLoop; }
    EarningLap Lap() const { return {_level, _secPerLoop}; }
    float CurrentPosition() const { return float(_currentPosition); } // fraction of the lap, 0 to 1

    void SetTurboActive(bool active);
    void SetStartBoostActive(bool active);  // until the lap ends
    void SetManualBoostActive(bool active); // the same, after a tap
    bool IsSpeedBoostActive() const { return _isStartBoostActive || _isManualTapBoostActive; }
    bool IsTurboVisualActive() const { return _isTurboActive || IsSpeedBoostActive(); }

protected:
    virtual float GetUnitSecPerLoop(GameMode& mode, int level) const;
    virtual void OnRoundFinished();
    virtual void SetTurboVisualsActive(bool) {}
    float GetSpeedBoostMultiplier() const;

    Ref<GameMode> Mode;

private:
    void UpdateBoostVisuals();

    int _level = 1;
    float _secPerLoop = 1;
    double _currentPosition = 0.5; // double: many tiny steps must add up like a few large ones
    bool _isTurboActive = false, _isStartBoostActive = false, _isManualTapBoostActive = false;
    Ref<ParticleSystem> _startBoostParticles; // may be null
};

} // namespace game
