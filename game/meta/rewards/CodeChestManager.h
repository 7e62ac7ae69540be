#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/data/timers/TimerController.h"
#include "game/board/boxes/ICodeChest.h"
#include "game/meta/rewards/RewardFactory.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

enum class PromoCodeSubmitFailType
{
    WrongCode = 0,
    CodeAlreadyUsed = 1
};

// Puts a chest on the main game's board at some hours of the UTC day. It asks for a code and holds a reward.
class CodeChestManager : public AAutoGameModeBehaviour, public ICodeChest
{
public:
    static void Describe(TypeBuilder<CodeChestManager>& type);

    ConfigRewardDefinition RewardDefinition{int(RewardType::Diamonds), 5};

    Ref<IMergerReward> InstantiateReward() const;
    double OfferedDiamonds() const override;
    // Accepts every code, since no wrong ones are handed out.
    void CheckCode(const std::string& userInput, const Ref<IMergerReward>& reward,
                   const Action<Ref<IMergerReward>>& successCallback,
                   const Action<PromoCodeSubmitFailType>& failCallback);
    void ClaimCode(const Ref<IMergerReward>& reward);
    void TryDespawnCodeChest();

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void OnTimerStateChanged(TimerState state);
    void OnMerge(int);
    void SpawnCodeChest();
    bool TrySpawnCodeChest();
    void RestartTimer();

    Ref<TimerController> _refreshTimer;
    bool _isSpawnPending = false; // it waits for the next merge
    std::vector<int> _refreshHours{8, 14, 18};
    int _showFromCarLvl = 51;
};

} // namespace game
