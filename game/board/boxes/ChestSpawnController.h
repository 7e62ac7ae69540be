#pragma once

#include "framework/data/remote/RemoteConfigValueUpdater.h"
#include "framework/data/timers/TimerController.h"
#include "game/model/save/SlotItemSO.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

struct ChestManagerConfig // remote
{
    static void Describe(TypeBuilder<ChestManagerConfig>& type);

    bool IsEnabled = true;
    int MinimalCooldownAfterChest = 10; // seconds
};

// The gate that every box passes: one special box on the board at a time, and a pause after the last one has
// left. Crates with units come and go as they like.
class ChestSpawnController : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ChestSpawnController>& type);

    bool CanChestBeSpawned(const ABoxSO& box) const;

    void OnCreate() override;

protected:
    void Initialize() override;

private:
    void OnBoxWillDestroyed(ABoxSO& departing);
    static bool HoldsSpecialBox(const ABoxSO* except);

    Ref<TimerController> _chestCooldownTimer;
    RemoteConfigValueUpdater _valueUpdater;
    ChestManagerConfig _config;
    bool _isAsking = false;
};

} // namespace game
