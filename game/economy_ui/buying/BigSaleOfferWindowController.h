#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/model/events/OfferEvents.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Offers several units instead of the one being bought. The code that opened it settles the purchase.
class BigSaleOfferWindowController : public WindowControllerExtendedOf<BigSaleContext>
{
public:
    static void Describe(TypeBuilder<BigSaleOfferWindowController>& type);

    using WindowControllerExtendedOf<BigSaleContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const BigSaleContext& context) override;
    void HandleBackKeyPress() override { OnDeclined(); }
    void OnShow() override;

private:
    void OnVideoWatched() { Close(BigSaleResultType::BoughtForVideo); }
    void OnBoughtWithDiamonds() { Close(BigSaleResultType::BoughtForGems); }
    void OnDeclined() { Close(BigSaleResultType::Declined); }
    void Close(BigSaleResultType result) { CloseWindow(BigSaleResult{Context, result}); }

    Ref<Image> UnitView; // all of these may be null
    Ref<AText> UnitNameText, UnitCountText;
    Ref<LocalizationParameters> HintText;
    Ref<VideoButton> VideoRewardButton;
    Ref<PurchaseWithDiamondsButton> DiamondRewardButton;
    Ref<Button> CloseButton;
};

} // namespace game
