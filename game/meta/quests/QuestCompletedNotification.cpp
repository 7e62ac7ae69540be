#include "game/meta/quests/QuestCompletedNotification.h"

#include "engine/motion/ObjectTweens.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/quests/Quest.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

void QuestCompletedNotification::Describe(TypeBuilder<QuestCompletedNotification>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("notification", &QuestCompletedNotification::_notification)
        .Field("waving", &QuestCompletedNotification::_waving);
}

void QuestCompletedNotification::OnEnable()
{
    AAutoGameModeBehaviour::OnEnable();
    Start(WavePeriodically());
}

void QuestCompletedNotification::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    Listen(MergerGame::Events<EventQuestCompleted>(), &QuestCompletedNotification::UpdateState);
}

void QuestCompletedNotification::OnGameModeLinked()
{
    if (const Ref<QuestsManager> quests = GameMode->QuestsManager())
        ListenInMode(quests->SignalOnQuestboardChanged, &QuestCompletedNotification::UpdateState);
    // Quests are looked at in a window, which doesn't hide the screen with this mark.
    ListenInMode(MergerGame::WindowMgr()->OnWindowEventSignal(), &QuestCompletedNotification::UpdateState);
    UpdateState();
}

void QuestCompletedNotification::OnGameModeWillUnlink()
{
    _notification->TrySetActive(false);
}

int QuestCompletedNotification::GetNumCompletedQuests() const
{
    if (!GameMode || !GameMode->QuestsManager())
        return 0;
    return int(std::ranges::count_if(GameMode->QuestsManager()->ActiveQuests, [](const Ref<Quest>& quest) {
        return quest->IsClaimable() && !quest->State->Seen();
    }));
}

void QuestCompletedNotification::UpdateState()
{
    _notification->TrySetActive(GetNumCompletedQuests() > 0);
}

bool QuestCompletedNotification::IsAnyClaimable() const
{
    const Ref<QuestsManager> quests = GameMode ? GameMode->QuestsManager() : nullptr;
    return quests && std::ranges::any_of(quests->ActiveQuests, &Quest::IsClaimable);
}

Routine QuestCompletedNotification::WavePeriodically()
{
    constexpr float Pause = 20, Duration = 1; // seconds
    constexpr float Tilt = 18;                // degrees
    constexpr int Swings = 5;
    for (;;)
    {
        co_await Seconds(Pause);
        if (IsAnyClaimable())
            TweenPunchRotationBy(*_waving, {0, 0, Tilt}, Duration, Swings);
    }
}

} // namespace game
