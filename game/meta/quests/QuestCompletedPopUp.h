#pragma once

#include "engine/core/Routine.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Pointer.h"
#include "game/meta/quests/Quest.h"

namespace game
{

// A banner over the road that announces a finished quest. A tap opens the quests. The banner waits until the
// player is in the main game and nothing else is being announced, and isn't shown if the prize has been
// claimed by then.
class QuestCompletedPopUp : public Component, public IRaycastFilter
{
public:
    static void Describe(TypeBuilder<QuestCompletedPopUp>& type);
    void OnStart() override;
    void OnEnable() override;
    bool IsRaycastLocationValid(glm::vec2 screen, const Camera* camera) const override;

private:
    void OnQuestCompleted(EventQuestCompleted& event);
    Routine ShowWhenAllowed();
    bool IsStillClaimable(); // also if the board has recreated its quests
    void Show();
    void OpenQuests();

    Ref<Animator> _animator;
    Ref<Button> _button;
    Ref<Localize> _line; // what was done
    Ref<LocalizationParameters> _lineParameters;
    Ref<Quest> _lastCompletedQuest;
    bool _isDue = false; // it hasn't been announced yet
    RoutineHandle _showRoutine;
};

} // namespace game
