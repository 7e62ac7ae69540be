#pragma once

#include "engine/ui/Button.h"
#include "framework/view/window/BaseWindowController.h"

namespace velk
{

// Leaves the game, after a question if wanted. The app goes to the background, as phones like it.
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
    Ref<Button> _button; // without one in content: the button on its own object
};

} // namespace velk
