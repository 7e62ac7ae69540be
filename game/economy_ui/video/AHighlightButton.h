#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Opens a window, and calls for attention while a video earns the player something there.
class AHighlightButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AHighlightButton>& type);
    void OnShow() override;

protected:
    virtual const char* WindowToOpen() const = 0;
    void SetHighlight(bool active);

private:
    void OpenWindow();

    std::vector<Ref<SceneObject>> HighlightObjects;
    Ref<Animator> HighlightAnimator; // may be null
    Ref<engine::Button> Button;
};

} // namespace game
