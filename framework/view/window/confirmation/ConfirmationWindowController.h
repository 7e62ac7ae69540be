#pragma once

#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/confirmation/ConfirmationDialog.h"

namespace velk
{

// Asks a question and closes with the answer: true for yes.
class ConfirmationWindowController : public BaseWindowController, public ConfirmationDialog
{
public:
    static void Describe(TypeBuilder<ConfirmationWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override { ShowQuestion(context); }
    void HandleBackKeyPress() override;
    void ShowWindow() override;
    void HideWindow() override;
    virtual void OnLeftClicked() { CloseWindow(IsYes(Position::Left)); }
    virtual void OnRightClicked() { CloseWindow(IsYes(Position::Right)); }
};

} // namespace velk
