#pragma once

#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

class ShopController;

// The upgrades alone, without the shop around them.
class UpgradesWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<UpgradesWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void RefreshWindow();

private:
    Ref<ShopController> _display;
};

} // namespace game
