#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Asks for one to five stars. Five stars open the store, and the window closes with true.
class RateAppWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<RateAppWindowController>& type);

    void OnStart() override;
    void OnShow() override;
    void HandleBackKeyPress() override { OnCloseClicked(); }

private:
    void SetRating(int rating);
    void ReactOnStarClick(int star);
    void OnRateClicked();
    void OnCloseClicked();

    Ref<Button> _sendRatingButton, _closeButton; // each may be null
    std::vector<Ref<AToggleableBehaviour>> _stars;
    Ref<Animator> _starsAnimator;                               // may be null
    Ref<AToggleableBehaviour> _sendRatingButtonInteractability; // the button's look
    int _currentRating = 1;
};

} // namespace game
