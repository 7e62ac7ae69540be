#pragma once

#include "engine/sound/Audio.h"
#include "game/board/items/SlotUnitController.h"
#include "game/shell/mode/AGameModeBehaviour.h"
#include "game/track/EarningUnit.h"
#include "game/track/SpeedMultiplier.h"

namespace game
{

class ABaseSlotController;
class FinishLine;

// The idle income of one game mode: every unit that was sent to the track drives its laps here, and each lap
// pays.
class ABaseEarningArea : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ABaseEarningArea>& type);

    static Ref<ABaseEarningArea> Current(); // of the current mode

    Signal<> OnEarningsPerSecondChanged;
    Signal<float> OnSpeedMultiplierUpdated; // the permanent one
    Signal<double> OnFinishReached;         // what a lap paid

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

    // ---- Earnings ------------------------------------------------------------------------------------
    double GetRawEarningsPerSec() const;
    double GetEarningsPerSec(bool includeMultipliers) const;
    // Earnings in the first `seconds` of an absence that began some seconds ago. Each bonus counts for as
    // long as it ran.
    double GetEarningsWhileAway(double beganSecondsAgo, double seconds) const;
    // Counts every unit on the board, whether it is on the track or not.
    double GetCurrentEarningsSumFromAllSlots() const;

    // What skipping some minutes is worth. Nothing is paid before `Apply`.
    struct TimeSkipComputationResult
    {
        CurrencyAmount Currency;
        float Minutes = 0;

        void Apply() const;
    };
    TimeSkipComputationResult ComputeEarningsAfterTimeSkip(float minutesToSkip) const;

    // ---- Speed ---------------------------------------------------------------------------------------
    const Ref<SpeedMultiplier>& DoubleSpeed() const { return _doubleSpeed; }
    const Ref<TemporaryMultiplier>& EarningsMultiplier() const { return _earningsMultiplier; }
    bool IsDoubleSpeedRunning() const { return _doubleSpeed && _doubleSpeed->IsActive(); }
    // How fast time passes on the track: the upgrade, and double speed while it runs.
    float GetSpeedFactor() const;

    void ActivateEarningsMultiplier(double seconds);
    void OpenSpeedUpWindow();

    void OnFrame() override;

protected:
    void Initialize() override;
    void ResetState() override;

    virtual EarningUnit& SpawnUnit(SlotUnitController& unit, float startingPosition, bool isOnLoad) = 0;
    void DespawnUnit(EarningUnit& unit);
    virtual const SceneObject& GetUnitOnTrackTemplate(int unitLevel) const;
    virtual void AnimateUnitReturnToSlot(SlotUnitController& unit, EarningUnit& runner) = 0;
    virtual float GenerateRandomStartPosition() const; // for units of a saved board
    virtual int PaymentsPerLap() const { return 1; }

private:
    struct Runner
    {
        Ref<SlotUnitController> Unit;
        Ref<EarningUnit> OnTrack;
    };

    void OnIsEarningStateChanged(SlotUnitController& unit, bool isEarning, bool isOnLoad);
    void PayLap(EarningUnit& unit, EarningLap lap);
    void UpdateSpeedValue();
    void OnDoubleSpeedStateChanged();
    void UpdateMusic();
    void NotifyEarningsChanged();
    void OnSlotContentChanged(ABaseSlotController&) { _isBestEarningsDirty = true; }
    void UpdateBestEarnings();

    std::vector<Runner> _unitsOnTrack; // in the order they were sent
    Ref<SpeedMultiplier> _doubleSpeed;
    Ref<TemporaryMultiplier> _earningsMultiplier;
    Ref<FinishLine> _finishLine;                // may be null
    bool _forceDisableTrackInteraction = false; // a theme without a road
    float _speedPermanentMultiplier = 1;        // from the shop's upgrade
    bool _isBestEarningsDirty = false;          // updated next frame: the sum is wrong while two items swap
    std::vector<Ref<AudioClip>> _playlist;      // the last one given to Audio
};

} // namespace game
