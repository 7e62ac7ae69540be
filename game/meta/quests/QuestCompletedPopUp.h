#pragma once

#include "engine/core/Routine.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Pointer.h"
#include "game/meta/quests/Quest.h"

namespace game
{

// A banner over the road: a quest is finished. A tap opens the board on it. It waits until the player is in
// the main game and nothing else is celebrated; whoever has taken the prize by then isn't told any more.
class QuestCompletedPopUp : public Component, public IRaycastFilter
{
public:
    static void Describe(TypeBuilder<QuestCompletedPopUp>& type);
    void OnStart() override;
    bool IsRaycastLocationValid(glm::vec2 screen, const Camera* camera) const override;

private:
    void OnQuestCompleted(EventQuestCompleted& event);
    Routine ShowInTurn();
    bool IsStillClaimable(); // also when the board has made its quests anew
    void Show();
    void OpenQuests();

    Ref<Animator> _animator;
    Ref<Button> _button;
    Ref<Localize> _line; // what was done
    Ref<LocalizationParameters> _lineParameters;
    Ref<Quest> _lastCompletedQuest;
    bool _isDue = false; // it hasn't been told yet
    RoutineHandle _showing;
};

} // namespace game
