#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/motion/AnimationPlayer.h"
#include "engine/motion/Spline.h"
#include "engine/ui/Text.h"
#include "game/board/items/SlotUnitController.h"
#include "game/shell/mode/AGameModeBehaviour.h"
#include "game/track/EarningUnit.h"
#include "game/track/SpeedMultiplier.h"

namespace game
{

// Shows what a lap earned, at the finish line.
class FinishLine : public Component
{
public:
    static void Describe(TypeBuilder<FinishLine>& type);
    void FinishReached(const CurrencyAmount& amount);
};

// The idle income of one game mode: every unit that was sent to the track drives its laps here, and each lap
// pays.
class ABaseEarningArea : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ABaseEarningArea>& type);

    Signal<> OnEarningsPerSecondChanged;
    Signal<float> OnSpeedMultiplierUpdated;
    Signal<double> OnFinishReached; // what a lap paid

    // Units can't be called back, and all on the board count as earning.
    bool DisableTrackInteraction() const
    {
        return _forceDisableTrackInteraction || DisableTrackInteractionByRemoteConfig();
    }
    static bool DisableTrackInteractionByRemoteConfig();

    int GetNumberOfUnitsOnRoad() const { return int(_unitsOnTrack.size()); }
    int Capacity() const;
    bool IsFull() const
    {
        return GetNumberOfUnitsOnRoad() >= Capacity() || DisableTrackInteractionByRemoteConfig();
    }
    EarningUnit* GetEarningUnit(const SlotUnitController& unit) const;

    double GetRawEarningsPerSec() const;
    double GetEarningsPerSec(bool includeMultipliers) const;

    const Ref<SpeedMultiplier>& DoubleSpeed() const { return _doubleSpeed; }
    const Ref<TemporaryMultiplier>& EarningsMultiplier() const { return _earningsMultiplier; }
    void OpenSpeedUpWindow();

    void OnFrame() override;

protected:
    void Initialize() override;
    void ResetState() override;
    virtual EarningUnit& SpawnUnit(SlotUnitController& unit, float startPosition, bool isOnLoad) = 0;
    virtual void AnimateUnitReturnToSlot(SlotUnitController&, EarningUnit&) {}
    bool IsDoubleSpeedRunning() const { return _doubleSpeed && _doubleSpeed->IsActive(); }
    SceneObject& SpawnRunner(SceneObject& parent);

private:
    struct Runner
    {
        Ref<SlotUnitController> Unit;
        Ref<EarningUnit> OnTrack;
    };

    void OnIsEarningStateChanged(SlotUnitController& unit, bool isEarning, bool isOnLoad);
    void PayLap(EarningUnit& unit);
    void UpdateSpeedValue();
    void OnDoubleSpeedStateChanged();
    void UpdateMusic();
    void TellEarningsPerSecond() { OnEarningsPerSecondChanged.Dispatch(); }

    std::vector<Runner> _unitsOnTrack; // in the order they were sent
    Ref<SpeedMultiplier> _doubleSpeed;
    Ref<TemporaryMultiplier> _earningsMultiplier;
    Ref<FinishLine> _finishLine;
    bool _forceDisableTrackInteraction = false; // a theme without a road
    float _speedPermanentMultiplier = 1;
};

// With a road that the units drive on.
class AEarningArea : public ABaseEarningArea
{
public:
    static void Describe(TypeBuilder<AEarningArea>& type);

    // Where the track is, for those who aim at it.
    const SceneObject* FirstInteractableZone() const;
    bool IsInteractableZone(const SceneObject& object) const;

protected:
    EarningUnit& SpawnUnit(SlotUnitController& unit, float startPosition, bool isOnLoad) override;
    void AnimateUnitReturnToSlot(SlotUnitController& unit, EarningUnit& runner) override;

private:
    Ref<Spline> _trackSpline;
    std::vector<Ref<SceneObject>> _interactableZones;
};

// Without a road: every unit earns where it stands.
class DummyEarningArea : public ABaseEarningArea
{
public:
    static void Describe(TypeBuilder<DummyEarningArea>& type) { type.Base<ABaseEarningArea>(); }

protected:
    EarningUnit& SpawnUnit(SlotUnitController& unit, float startPosition, bool isOnLoad) override;
};

class EarningAreaCars : public AEarningArea
{
public:
    static void Describe(TypeBuilder<EarningAreaCars>& type) { type.Base<AEarningArea>(); }
};

} // namespace game
