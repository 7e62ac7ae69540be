#include "game/economy_ui/currency/CurrencyShopButton.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowGap.h"

namespace game
{

void CurrencyShopButton::Describe(TypeBuilder<CurrencyShopButton>& type)
{
    type.Base<Component>()
        .Field("controller", &CurrencyShopButton::_controller)
        .Field("button", &CurrencyShopButton::_button)
        .Field("currencies", &CurrencyShopButton::_currencies)
        .Field("textShift", &CurrencyShopButton::_textShift);
}

void CurrencyShopButton::OnEnable()
{
    Component::OnEnable();
    Listen(_button->OnClick, &CurrencyShopButton::OpenShop);
    Listen(_controller->SignalOnCurrencyIDChanged, &CurrencyShopButton::UpdateVisibility);
    if (Ref<WindowManager> windows = MergerGame::WindowMgr())
        Listen(windows->OnWindowEventSignal(), &CurrencyShopButton::OnWindowEvent);
    UpdateVisibility();
}

void CurrencyShopButton::OnWindowEvent(WindowEventType, WindowDetail*)
{
    _isShown ? UpdateVisibility() : AfterWindowGap(*this, &CurrencyShopButton::UpdateVisibility);
}

void CurrencyShopButton::UpdateVisibility()
{
    Ref<WindowManager> windows = MergerGame::WindowMgr();
    const bool isShown = std::ranges::find(_currencies, _controller->GetCurrencyID()) != _currencies.end() &&
                         windows && windows->OpenedWindows().empty();
    if (isShown == _isShown)
        return;
    _isShown = isShown;
    _button->Owner().SetActive(isShown);
    SceneObject& text = _controller->TextField()->Owner();
    text.SetAnchoredPosition(text.AnchoredPosition() + glm::vec3(isShown ? -_textShift : _textShift, 0, 0));
}

void CurrencyShopButton::OpenShop()
{
    MergerGame::WindowExt()->ShowShop(ShopContext{GameMode::Current()});
}

} // namespace game
