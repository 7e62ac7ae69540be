#pragma once

#include "framework/data/remote/RemoteConfigValueUpdater.h"
#include "framework/data/timers/TimerController.h"
#include "game/model/save/SlotItemSO.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

struct ChestManagerConfig // from remote configuration
{
    static void Describe(TypeBuilder<ChestManagerConfig>& type);

    bool IsEnabled = true;
    int MinimalCooldownAfterChest = 10; // seconds
};

// Decides whether a box may be placed: only one special box at a time, and a pause after the last one has
// left. Crates with units aren't restricted.
class ChestSpawnController : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ChestSpawnController>& type);

    bool CanChestBeSpawned(const ABoxSO& box) const;

    void OnCreate() override;

protected:
    void Initialize() override;

private:
    void OnBoxWillDestroyed(ABoxSO& removedBox);
    static bool IsSpecialBoxOnBoard(const ABoxSO* except);

    Ref<TimerController> _chestCooldownTimer;
    RemoteConfigValueUpdater _valueUpdater;
    ChestManagerConfig _config;
    bool _acceptsRemoteConfig = false;
};

} // namespace game
