#include "game/economy_ui/buying/BigSaleOfferWindowController.h"

#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

void BigSaleOfferWindowController::Describe(TypeBuilder<BigSaleOfferWindowController>& type)
{
    using Self = BigSaleOfferWindowController;
    type.Base<WindowControllerExtended>()
        .Field("unit", &Self::UnitView)
        .Field("name", &Self::UnitNameText)
        .Field("count", &Self::UnitCountText)
        .Field("hint", &Self::HintText)
        .Field("video", &Self::VideoRewardButton)
        .Field("diamonds", &Self::DiamondRewardButton)
        .Field("close", &Self::CloseButton);
}

void BigSaleOfferWindowController::PrepareToOpenWindow(const BigSaleContext& context)
{
    AGameModeSkin& skin = *context.GameMode->GameModeSkin();
    const AUnitSkinDefinition& unit = *skin.GetUnitSkinByLevel(context.UnitLevel);
    if (UnitView)
    {
        UnitView->SetSprite(unit.SpriteFront());
        skin.ApplyUnitCenterPivotOffset(*UnitView);
    }
    if (UnitNameText)
        UnitNameText->SetText(Localization::Translate(unit.DisplayName));
    if (UnitCountText)
        UnitCountText->SetText("x" + std::to_string(context.UnitCount));
    if (HintText)
        HintText->SetParameterValue("PARAM1", std::to_string(context.UnitCount - 1));
    if (DiamondRewardButton)
        DiamondRewardButton->SetDiamondCost(context.DiamondCost);
}

void BigSaleOfferWindowController::OnShow()
{
    WindowControllerExtendedOf<BigSaleContext>::OnShow();
    if (CloseButton)
        Listen(CloseButton->OnClick, &BigSaleOfferWindowController::OnDeclined);
    if (VideoRewardButton)
        Listen(VideoRewardButton->SignalVideoWatched, &BigSaleOfferWindowController::OnVideoWatched);
    if (DiamondRewardButton)
        Listen(DiamondRewardButton->SignalOnPurchaseSuccess,
               &BigSaleOfferWindowController::OnBoughtWithDiamonds);
}

} // namespace game
