#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Takes the diamonds and sends a signal; its listeners deliver the goods.
class PurchaseWithDiamondsButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<PurchaseWithDiamondsButton>& type);

    Signal<> SignalOnPurchaseSuccess; // paid

    int DiamondCost() const { return _diamondCost; }
    void SetDiamondCost(int diamonds);

    // A tap then only shows this message.
    void DisableWithMessage(const std::string& term);
    void ReEnable();

    void OnShow() override;
    virtual void OnPurchaseClicked();
    virtual void OnPurchaseSuccess() {}

private:
    int _diamondCost = 3;
    Ref<Button> _purchaseButton;
    Ref<Graphic> _graphic;       // of the button
    Ref<AText> _diamondCostText; // may be null
    bool _isDisabledWithMessage = false;
    std::string _disabledMessageTerm;
};

} // namespace game
