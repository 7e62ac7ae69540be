#include "game/meta/quests/QuestsHint.h"

#include "framework/view/window/WindowManager.h"
#include "game/meta/quests/Quest.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

int QuestsHint::GetNumAlerts() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->QuestsManager())
        return 0;
    return int(std::ranges::count_if(mode->QuestsManager()->ActiveQuests, [](const Ref<Quest>& quest)
                                     { return quest->IsClaimable() || quest->State->IsNew(); }));
}

void QuestsHint::OnShow()
{
    AAlertHint::OnShow();
    const Ref<GameMode> mode = GameMode::Current();
    _quests = mode ? mode->QuestsManager() : Ref<QuestsManager>();
    if (_quests)
        Listen(_quests->SignalOnQuestboardChanged, &QuestsHint::Refresh);
    Listen(MergerGame::WindowMgr()->OnWindowEventSignal(), &QuestsHint::Refresh); // new ones were looked at
    MergerGame::EventAggregator()->Register<EventQuestCompleted>({this, &QuestsHint::Refresh});
    Refresh();
}

void QuestsHint::OnHide()
{
    if (Ref<EventAggregator> events = MergerGame::EventAggregator())
        events->Unregister<EventQuestCompleted>({this, &QuestsHint::Refresh});
    AAlertHint::OnHide();
}

// The button stands outside the menu, so nobody else draws its badges.
void QuestsHint::Refresh()
{
    UpdateState();
    SetVisualState(false, false);
    RefreshSignal.Dispatch();
}

} // namespace game
