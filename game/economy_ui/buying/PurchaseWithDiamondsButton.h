#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Takes diamonds and says so; whoever listens gives the goods.
class PurchaseWithDiamondsButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<PurchaseWithDiamondsButton>& type);

    Signal<> SignalOnPurchaseSuccess; // paid

    int DiamondCost() const { return _diamondCost; }
    void SetDiamondCost(int diamonds);

    // A tap then only says why.
    void DisableWithMessage(const std::string& term);
    void ReEnable();

    void OnShow() override;
    virtual void OnPurchaseClicked();
    virtual void OnPurchaseSuccess() {}

private:
    int _diamondCost = 3;
    Ref<Button> _purchaseButton;
    Ref<Graphic> _graphic;       // of the button
    Ref<AText> _diamondCostText; // may be none
    bool _isDisabledWithMessage = false;
    std::string _disabledMessageTerm;
};

} // namespace game
