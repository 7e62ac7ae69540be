#pragma once

#include "framework/data/timers/TimerController.h"
#include "game/board/bonus/ABonusManager.h"
#include "game/model/events/UnitEvents.h"

namespace game
{

struct BoostBoxConfig // from remote configuration
{
    static void Describe(TypeBuilder<BoostBoxConfig>& type);

    float SpawnIntervalMin = 60; // seconds
    float SpawnIntervalMax = 90;
    float ExpirationDuration = 15; // seconds on the board

    // Otherwise boxes would appear and disappear every frame.
    bool IsSane() const { return SpawnIntervalMin > 0 && SpawnIntervalMax > 0 && ExpirationDuration > 0; }
};

// Spawns a boost box every now and then, once the player has unlocked them.
class BoostBoxBonusManager : public ABonusManager
{
public:
    static void Describe(TypeBuilder<BoostBoxBonusManager>& type);

    const BoostBoxConfig& Config() const { return _config; }
    void RestartCooldownTimer();
    void OnBoostBoxDestroyed(bool /*claimed*/) { RestartCooldownTimer(); }
    virtual void OnFeatureUnlocked();

    void OnCreate() override;
    void OnShow() override;

protected:
    Ref<WindowDefinition> GetBonusWindowDefinition() override;
    void Initialize() override;
    void ResetState() override;

private:
    bool IsUnlocked() const;
    void InitializeTimer();
    void OnNewUnit(const EventNewUnitLevelDiscovered& event);
    void OnTimerStateChanged(TimerState state);
    void SpawnBoostBoxWhenReady();
    void SetSpawnPending(bool pending);
    bool TrySpawnBoostBox();
    void OnMerge(int) { TrySpawnBoostBox(); }
    static bool IsBoostBoxOnBoard();

    Ref<TimerController> _cooldownTimer;
    Ref<WindowDefinition> _boxWindowDef;
    bool _isListeningToTimer = false; // once the feature is unlocked
    bool _isSpawnPending = false;     // a box is due, but there was no room for it yet
    BoostBoxConfig _config;
};

} // namespace game
