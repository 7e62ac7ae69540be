#include "game/economy_ui/buying/ShopButton.h"

#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

void ShopButton::Describe(TypeBuilder<ShopButton>& type)
{
    type.Base<AViewBehaviour>().Field("button", &ShopButton::_button, Field::Main);
}

void ShopButton::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(_button->OnClick, &ShopButton::OpenShop);
}

void ShopButton::OpenShop()
{
    MergerGame::WindowExt()->ShowShop(ShopContext{GameMode::Current()});
}

} // namespace game
