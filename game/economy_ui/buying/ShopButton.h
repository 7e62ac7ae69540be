#pragma once

#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Opens the shop of the current game mode.
class ShopButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ShopButton>& type);

    void OnShow() override;

private:
    void OpenShop();

    Ref<Button> _button;
};

} // namespace game
