#pragma once

#include "engine/ui/Button.h"
#include "framework/view/window/IWindowManager.h"
#include "game/economy_ui/currency/CurrencyController.h"

namespace game
{

// The plus next to an amount that the player can buy more of: it opens the shop. It is hidden for other
// currencies and while a window is open.
class CurrencyShopButton : public Component
{
public:
    static void Describe(TypeBuilder<CurrencyShopButton>& type);

    void OnEnable() override;

private:
    void OnWindowEvent(WindowEventType, WindowDetail*);
    void UpdateVisibility();
    void OpenShop();

    Ref<CurrencyController> _controller;
    Ref<Button> _button;
    std::vector<GameModeCurrencyID> _currencies; // that have the button
    float _textShift = 0;                        // how far the amount moves to make room
    bool _isShown = true;                        // as in the template
};

} // namespace game
