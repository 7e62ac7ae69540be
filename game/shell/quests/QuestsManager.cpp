#include "game/shell/quests/QuestsManager.h"

#include "game/shell/mode/GameMode.h"

namespace game
{

bool QuestsManager::IsAllowedInCurrentGameMode()
{
    const Ref<game::GameMode> mode = game::GameMode::Current();
    return mode && mode->IsMainGameMode();
}

} // namespace game
