#include "game/economy_ui/video/AHighlightButton.h"

#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

void AHighlightButton::Describe(TypeBuilder<AHighlightButton>& type)
{
    type.Base<AViewBehaviour>()
        .Field("highlights", &AHighlightButton::HighlightObjects)
        .Field("animator", &AHighlightButton::HighlightAnimator)
        .Field("button", &AHighlightButton::Button);
}

void AHighlightButton::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(Button->OnClick, &AHighlightButton::OpenWindow);
}

void AHighlightButton::OpenWindow()
{
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowToOpen());
}

void AHighlightButton::SetHighlight(bool active)
{
    for (const Ref<SceneObject>& object : HighlightObjects)
        if (object)
            object->SetActive(active);
    if (HighlightAnimator)
        HighlightAnimator->SetEnabled(active);
}

} // namespace game
