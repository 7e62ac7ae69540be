#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "game/meta/quests/Quest.h"

namespace game
{

// A banner over the road: a quest is finished. A tap opens the board on it.
class QuestCompletedPopUp : public Component
{
public:
    static void Describe(TypeBuilder<QuestCompletedPopUp>& type);
    void OnStart() override;

private:
    void OnQuestCompleted(EventQuestCompleted& event);
    void OpenQuests();

    Ref<Animator> _animator;
    Ref<Button> _button;
    Ref<Quest> _lastCompletedQuest;
};

} // namespace game
