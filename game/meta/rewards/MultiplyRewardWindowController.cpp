#include "game/meta/rewards/MultiplyRewardWindowController.h"

namespace game
{

void MultiplyRewardWindowController::Describe(TypeBuilder<MultiplyRewardWindowController>& type)
{
    using Self = MultiplyRewardWindowController;
    type.Base<WindowControllerExtended>()
        .Field("baseReward", &Self::_baseReward)
        .Field("multipliedReward", &Self::_multipliedReward)
        .Field("hint", &Self::_hintLocalize)
        .Field("decline", &Self::_declineButton)
        .Field("video", &Self::_videoButton)
        .Field("multiplier", &Self::_multiplierDisplay);
}

void MultiplyRewardWindowController::PrepareToOpenWindow(const Any& context)
{
    const auto* offer = context.TryGet<MultiplyRewardContext>();
    if (!offer)
        throw ArgumentError("context");
    _context = *offer;
    _baseReward->SetCurrency(offer->BaseRewardAmount);
    _multipliedReward->SetCurrency(offer->MultipliedRewardAmount);
    _hintLocalize->SetTerm(offer->HintTerm);
    _multiplierDisplay->SetText("x" + std::to_string(offer->Multiplier));
    _videoButton->LocationID = offer->VideoLocationID;
}

void MultiplyRewardWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    Listen(_videoButton->SignalVideoWatched, &MultiplyRewardWindowController::OnVideoWatched);
    Listen(_declineButton->OnClick, &MultiplyRewardWindowController::OnDeclined);
}

void MultiplyRewardWindowController::CloseWith(bool multiplied)
{
    CloseWindow(MultiplyRewardResult{_context->BaseRewardAmount, _context->MultipliedRewardAmount, multiplied,
                                     _context->Multiplier});
}

} // namespace game
