#include "game/meta/quests/QuestCompletedNotification.h"

#include "game/meta/quests/Quest.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

void QuestCompletedNotification::Describe(TypeBuilder<QuestCompletedNotification>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("notification", &QuestCompletedNotification::_notification);
}

void QuestCompletedNotification::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    UpdateState();
    Listen(MergerGame::Events<EventQuestCompleted>(), &QuestCompletedNotification::UpdateState);
}

void QuestCompletedNotification::OnHide()
{
    AAutoGameModeBehaviour::OnHide();
    _notification->TrySetActive(false);
}

int QuestCompletedNotification::GetNumCompletedQuests() const
{
    if (!GameMode || !GameMode->QuestsManager())
        return 0;
    return int(std::ranges::count_if(GameMode->QuestsManager()->ActiveQuests, [](const Ref<Quest>& quest)
                                     { return quest->IsClaimable() && !quest->State->Seen(); }));
}

void QuestCompletedNotification::UpdateState()
{
    _notification->TrySetActive(GetNumCompletedQuests() > 0);
}

} // namespace game
