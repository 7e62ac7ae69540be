#include "game/economy_ui/settings/RateAppWindowController.h"

#include "engine/services/Device.h"
#include "engine/services/ILinks.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/OfferEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/StoreListing.h"

namespace game
{
namespace
{

constexpr int BestRating = 5;
constexpr int GoldenBoxesForRating = 5;

} // namespace

void RateAppWindowController::Describe(TypeBuilder<RateAppWindowController>& type)
{
    using Self = RateAppWindowController;
    type.Base<WindowControllerExtended>()
        .Field("send", &Self::_sendRatingButton)
        .Field("close", &Self::_closeButton)
        .Field("stars", &Self::_stars)
        .Field("starsAnimator", &Self::_starsAnimator)
        .Field("sendLook", &Self::_sendRatingButtonInteractability);
}

void RateAppWindowController::OnStart()
{
    WindowControllerExtended::OnStart();
    if (_sendRatingButton)
        _sendRatingButton->OnClick.Add({this, &RateAppWindowController::OnRateClicked});
    if (_closeButton)
        _closeButton->OnClick.Add({this, &RateAppWindowController::OnCloseClicked});
    for (int star = 0; star < int(_stars.size()); ++star)
        if (auto* button = _stars[size_t(star)]->Get<Button>())
            button->OnClick.Add({this, [this, star] { ReactOnStarClick(star); }});
}

void RateAppWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    _sendRatingButtonInteractability->SetState(false);
    if (_starsAnimator)
        _starsAnimator->SetBool("Pulsate", true);
    SetRating(1);
}

void RateAppWindowController::SetRating(int rating)
{
    _currentRating = rating;
    for (int star = 0; star < int(_stars.size()); ++star)
        _stars[size_t(star)]->SetState(star < rating);
}

void RateAppWindowController::ReactOnStarClick(int star)
{
    SetRating(star + 1);
    if (_starsAnimator)
        _starsAnimator->SetBool("Pulsate", false);
    _sendRatingButtonInteractability->SetState(true);
}

void RateAppWindowController::OnRateClicked()
{
    if (!_sendRatingButtonInteractability->State())
        return; // the lit star is only an example, and the stars are already pulsating
    const bool isBest = _currentRating == BestRating;
    if (isBest)
    {
        Device<ILinks>().Open(StoreListing::GetURL());
        GameMode::Current()->Economy().SetRateAppFinished(true);
    }
    CloseWindow(isBest);
    MergerGame::EventAggregator()->Trigger(
        EventRateAppResult(_currentRating, 0, GoldenBoxesForRating, false));
}

void RateAppWindowController::OnCloseClicked()
{
    CloseWindow(false);
    MergerGame::EventAggregator()->Trigger(EventRateAppResult({}, 0, GoldenBoxesForRating, true));
}

} // namespace game
