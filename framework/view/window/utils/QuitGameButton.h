#pragma once

#include "engine/ui/Button.h"
#include "framework/view/window/BaseWindowController.h"

namespace velk
{

// Quits the game, after a confirmation if wanted. The app moves to the background, as is usual on phones.
class QuitGameButton : public AWindowBehaviour
{
public:
    static void Describe(TypeBuilder<QuitGameButton>& type);

    bool ShowConfirmationWindow = false;
    Ref<WindowDefinition> ConfirmationWindowDefinition;
    Ref<Asset> ConfirmationWindowSetup; // the context of that window

    void OnShow() override;
    void OnQuitClick();

    static void QuitGame();
    static void QuitGameWithConfirmation(WindowDefinition* window, Asset* setup);
    // Quits when the window answers with true.
    static void OnExitConfirmation(const WindowReturnData& answer);

private:
    Ref<Button> _button; // if not set in content, the button on its own object
};

} // namespace velk
