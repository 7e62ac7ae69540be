#pragma once

#include "framework/view/window/IWorksWhileClosed.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

class ShopController;

// The upgrades alone, without the shop around them. Its rows also shorten the wait for an upgrade if the
// video is reported late.
class UpgradesWindowController : public WindowControllerExtended, public IWorksWhileClosed
{
public:
    static void Describe(TypeBuilder<UpgradesWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void RefreshWindow();

private:
    Ref<ShopController> _display;
};

} // namespace game
