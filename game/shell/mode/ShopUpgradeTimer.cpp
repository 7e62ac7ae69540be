#include "game/shell/mode/ShopUpgradeTimer.h"

#include "framework/data/timers/TimerManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

std::string ShopUpgradeTimer::ID(UpgradeType type)
{
    return "Upgrade" + EnumName(type);
}

Ref<TimerInfoSO> ShopUpgradeTimer::Of(const GameMode& mode, UpgradeType type)
{
    return TimerManager::Service()->GetTimerInfo(mode.Definition()->GameModePrefix() + ID(type));
}

} // namespace game
