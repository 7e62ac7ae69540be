#pragma once

#include "engine/core/Routine.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "game/meta/quests/Quest.h"

namespace game
{

// A banner over the road: a quest is finished. A tap opens the board on it. It waits until nothing else is
// celebrated.
class QuestCompletedPopUp : public Component
{
public:
    static void Describe(TypeBuilder<QuestCompletedPopUp>& type);
    void OnStart() override;

private:
    void OnQuestCompleted(EventQuestCompleted& event);
    Routine ShowInTurn();
    void OpenQuests();

    Ref<Animator> _animator;
    Ref<Button> _button;
    Ref<Quest> _lastCompletedQuest;
    RoutineHandle _waiting;
};

} // namespace game
