#include "game/shell/windows/ConfirmationWindowController.h"

#include "game/skins/SoundModel.h"

namespace game
{

void ConfirmationWindowController::Describe(TypeBuilder<ConfirmationWindowController>& type)
{
    type.Base<WindowControllerExtended>();
    DescribeFields(type);
}

void ConfirmationWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    ShowQuestion(context);
}

void ConfirmationWindowController::HandleBackKeyPress()
{
    WindowControllerExtended::HandleBackKeyPress();
    SoundModel::Play(&SoundModel::ButtonClick); // buttons play this by themselves
    CloseWindow(IsYes(BackKeySide()));
}

void ConfirmationWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    Listen(LeftButton->OnClick, &ConfirmationWindowController::OnLeftClicked);
    Listen(RightButton->OnClick, &ConfirmationWindowController::OnRightClicked);
}

} // namespace game
