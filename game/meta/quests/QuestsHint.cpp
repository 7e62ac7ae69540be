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
    return int(std::ranges::count_if(mode->QuestsManager()->ActiveQuests, [](const Ref<Quest>& quest) {
        return quest->IsClaimable() || quest->State->IsNew();
    }));
}

void QuestsHint::OnShow()
{
    AAlertHint::OnShow();
    if (const Ref<GameMode> mode = GameMode::Current(); mode && mode->QuestsManager())
        Listen(mode->QuestsManager()->SignalOnQuestboardChanged, &QuestsHint::Refresh);
    Listen(MergerGame::Events<EventQuestCompleted>(), &QuestsHint::Refresh);
    Listen(MergerGame::WindowMgr()->OnWindowEventSignal(), &QuestsHint::Refresh); // new ones were seen
    Refresh();
}

// The button is outside the menu, so nothing else draws its badges.
void QuestsHint::Refresh()
{
    UpdateState();
    SetVisualState(false, false);
    RefreshSignal.Dispatch();
}

} // namespace game
