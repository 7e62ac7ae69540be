#include "framework/view/window/confirmation/ConfirmationWindowController.h"

namespace velk
{

void ConfirmationWindowController::Describe(TypeBuilder<ConfirmationWindowController>& type)
{
    // In content the plain name means the game's own class.
    type.Base<BaseWindowController>().Name("BaseConfirmationWindowController");
    DescribeFields(type);
}

void ConfirmationWindowController::HandleBackKeyPress()
{
    BackKeySide() == Position::Left ? OnLeftClicked() : OnRightClicked();
}

void ConfirmationWindowController::ShowWindow()
{
    if (LeftButton)
        LeftButton->OnClick.Add({this, &ConfirmationWindowController::OnLeftClicked});
    if (RightButton)
        RightButton->OnClick.Add({this, &ConfirmationWindowController::OnRightClicked});
}

void ConfirmationWindowController::HideWindow()
{
    if (LeftButton)
        LeftButton->OnClick.Remove({this, &ConfirmationWindowController::OnLeftClicked});
    if (RightButton)
        RightButton->OnClick.Remove({this, &ConfirmationWindowController::OnRightClicked});
}

} // namespace velk
