#pragma once

#include "framework/view/window/confirmation/ConfirmationDialog.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Asks a question and closes with the answer: true for yes.
//
//     windows.OpenWindowOnRoot(WindowID::Confirmation, Ref<Asset>(setup), [](const WindowReturnData& answer)
//     {...});
class ConfirmationWindowController : public WindowControllerExtended, public ConfirmationDialog
{
public:
    static void Describe(TypeBuilder<ConfirmationWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void HandleBackKeyPress() override;
    void OnShow() override;

private:
    void OnLeftClicked() { CloseWindow(IsYes(Position::Left)); }
    void OnRightClicked() { CloseWindow(IsYes(Position::Right)); }
};

} // namespace game
