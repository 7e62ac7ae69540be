#include "game/meta/quests/QuestsHint.h"

#include "game/meta/quests/Quest.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

void QuestsHint::Describe(TypeBuilder<QuestsHint>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("display", &QuestsHint::_display);
}

int QuestsHint::GetNumAlerts() const
{
    if (!GameMode || !GameMode->QuestsManager())
        return 0;
    return int(std::ranges::count_if(GameMode->QuestsManager()->ActiveQuests, [](const Ref<Quest>& quest)
                                     { return quest->IsClaimable() || quest->State->IsNew(); }));
}

void QuestsHint::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    MergerGame::EventAggregator()->Register<EventQuestCompleted>({this, &QuestsHint::Refresh});
    Refresh();
}

void QuestsHint::OnHide()
{
    if (Ref<EventAggregator> events = MergerGame::EventAggregator())
        events->Unregister<EventQuestCompleted>({this, &QuestsHint::Refresh});
    AAutoGameModeBehaviour::OnHide();
}

void QuestsHint::OnGameModeLinked()
{
    if (GameMode->QuestsManager())
        GameMode->QuestsManager()->SignalOnQuestboardChanged.Add({this, &QuestsHint::Refresh});
    Refresh();
}

void QuestsHint::OnGameModeWillUnlink()
{
    if (GameMode->QuestsManager())
        GameMode->QuestsManager()->SignalOnQuestboardChanged.Remove({this, &QuestsHint::Refresh});
}

} // namespace game
