#pragma once

#include "engine/core/Listening.h"
#include "engine/ui/Button.h"
#include "framework/view/window/IWindowManager.h"
#include "game/economy_ui/currency/CurrencyController.h"

namespace game
{

// The plus beside an amount that the player can get more of: it leads to the shop. Other currencies, and the
// bar above a window, do without it.
class CurrencyShopButton : public Component
{
public:
    static void Describe(TypeBuilder<CurrencyShopButton>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    void OnWindowEvent(WindowEventType, WindowDetail*);
    void UpdateVisibility();
    void OpenShop();

    Ref<CurrencyController> _controller;
    Ref<Button> _button;
    std::vector<GameModeCurrencyID> _currencies; // that have one
    float _textShift = 0;                        // what the amount gives way by
    bool _isShown = true;                        // as the template is drawn
    Listening _listening;
};

} // namespace game
