#include "game/meta/quests/QuestsButtonActivator.h"

#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

void QuestsButtonActivator::OnCreate()
{
    GameMode::OnGameModeChanged().Add({this, &QuestsButtonActivator::Refresh});
    Refresh();
}

bool QuestsButtonActivator::IsReadyToUnlock() const
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->QuestsManager() && mode->QuestsManager()->IsQuestsUnlocked();
}

void QuestsButtonActivator::Refresh()
{
    const bool isAllowed = QuestsManager::IsAllowedInCurrentGameMode();
    const bool isUnlocked = isAllowed && IsReadyToUnlock();
    Owner().SetActive(isUnlocked);
    if (isAllowed && !isUnlocked && GameMode::Current()->QuestsManager()) // the board signals when it opens
        GameMode::Current()->QuestsManager()->SignalOnQuestboardChanged.AddOnce(
            {this, &QuestsButtonActivator::Refresh});
}

} // namespace game
