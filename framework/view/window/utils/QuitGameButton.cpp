#include "framework/view/window/utils/QuitGameButton.h"

#include "engine/services/Device.h"
#include "engine/services/IAppHost.h"
#include "framework/core/AGame.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{

void QuitGameButton::Describe(TypeBuilder<QuitGameButton>& type)
{
    type.Base<AWindowBehaviour>()
        .Field("asks", &QuitGameButton::ShowConfirmationWindow)
        .Field("window", &QuitGameButton::ConfirmationWindowDefinition)
        .Field("setup", &QuitGameButton::ConfirmationWindowSetup)
        .Field("button", &QuitGameButton::_button);
}

void QuitGameButton::OnShow()
{
    if (!_button)
        _button = Get<Button>();
    Listen(_button->OnClick, &QuitGameButton::OnQuitClick);
}

void QuitGameButton::OnQuitClick()
{
    if (ShowConfirmationWindow)
        QuitGameWithConfirmation(ConfirmationWindowDefinition, ConfirmationWindowSetup);
    else
        QuitGame();
}

void QuitGameButton::QuitGame()
{
    Device<IAppHost>().MoveToBack();
}

void QuitGameButton::QuitGameWithConfirmation(WindowDefinition* window, Asset* setup)
{
    AGame::Service<WindowManager>()->OpenWindowOnRoot(window, Ref<Asset>(setup), &OnExitConfirmation);
}

void QuitGameButton::OnExitConfirmation(const WindowReturnData& answer)
{
    bool isConfirmed = false;
    if (answer.TryCastResult(isConfirmed) && isConfirmed)
        QuitGame();
}

} // namespace velk
