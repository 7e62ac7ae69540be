#pragma once

#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

struct ClaimCrossPromoContext
{
    Ref<InjectedAdCrossPromotionResourcePackage> Package;
    CurrencyAmount Reward;
};

// Thanks the player for trying a game. The caller that opened the window pays when it closes.
class ClaimCrossPromoWindowController : public WindowControllerExtendedOf<ClaimCrossPromoContext>
{
public:
    static void Describe(TypeBuilder<ClaimCrossPromoWindowController>& type);

    using WindowControllerExtendedOf<ClaimCrossPromoContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const ClaimCrossPromoContext& context) override;

private:
    Ref<AText> _appNameDisplay;
    Ref<CurrencyDisplay> _amountDisplay;
    Ref<CurrencyIconDisplay> _currencyIconDisplay;
};

} // namespace game
