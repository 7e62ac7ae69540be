#include "game/shell/windows/ConfirmationWindowController.h"

#include "game/shell/sound/SoundModel.h"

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
    Click(SideOfBackKey());
}

void ConfirmationWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    LeftButton->OnClick.Add({this, &ConfirmationWindowController::OnLeftClicked});
    RightButton->OnClick.Add({this, &ConfirmationWindowController::OnRightClicked});
}

void ConfirmationWindowController::OnHide()
{
    LeftButton->OnClick.Remove({this, &ConfirmationWindowController::OnLeftClicked});
    RightButton->OnClick.Remove({this, &ConfirmationWindowController::OnRightClicked});
    WindowControllerExtended::OnHide();
}

void ConfirmationWindowController::Click(Position side)
{
    SoundModel::Play(&SoundModel::ButtonClick);
    CloseWindow(Answer(side));
}

} // namespace game
