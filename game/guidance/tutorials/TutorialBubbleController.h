#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Localize.h"
#include "game/Framework.h"

namespace game
{

// The tutor's speech bubble. Its animation calls UpdateBubbleText when the old text can't be seen.
class TutorialBubbleController : public Component
{
public:
    static void Describe(TypeBuilder<TutorialBubbleController>& type);

    Animator* BubbleAnimator() const { return _bubbleAnimator; }
    void ShowBubble(std::string term);
    void HideBubble();
    void UpdateBubbleText();

private:
    Ref<Animator> _bubbleAnimator;
    Ref<Localize> _bubbleLocalize;
    std::string _nextTerm;
    int _bubbleCount = 0; // shown so far
};

// Lets the tutor's animation decide when the player may go on.
class TutorAnimSignals : public AStateBehaviour
{
public:
    static void Describe(TypeBuilder<TutorAnimSignals>& type);
    static Signal<>& SignalRequestTapToContinue();

    bool RequestTapToContinue = false;
    void OnStateEnter(Animator& animator) override;
};

} // namespace game
