#include "game/meta/crosspromo/DownloadEventFullGameVersionWindowController.h"

#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/StoreListing.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void DownloadEventFullGameVersionWindowController::Describe(
    TypeBuilder<DownloadEventFullGameVersionWindowController>& type)
{
    using Self = DownloadEventFullGameVersionWindowController;
    type.Base<WindowControllerExtended>()
        .Field("downloadButton", &Self::_downloadButton)
        .Field("closeButton", &Self::_closeButton)
        .Field("gameName", &Self::_gameTitleDisplay)
        .Field("icon", &Self::_gameIcon);
}

void DownloadEventFullGameVersionWindowController::OnShow()
{
    using Self = DownloadEventFullGameVersionWindowController;
    WindowControllerExtended::OnShow();
    _isAnswered = false;
    UpdateGameInfo();
    Listen(_downloadButton->OnClick, &Self::OnDownloadClicked);
    Listen(_closeButton->OnClick, &Self::OnCloseClicked);
}

const EventCrossPromotionResourcePackage* DownloadEventFullGameVersionWindowController::Listing() const
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>();
    return events && manager ? manager->GetStoreListingResourcePackage(events->CurrentEventID()) : nullptr;
}

void DownloadEventFullGameVersionWindowController::UpdateGameInfo()
{
    if (const EventCrossPromotionResourcePackage* listing = Listing())
        _gameTitleDisplay->SetText(listing->AppName);
    _gameIcon->SetSprite(GameMode::Current()->GameModeSkin()->IconSprite);
}

void DownloadEventFullGameVersionWindowController::OnDownloadClicked()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    if (!events || !events->CurrentEvent() || std::exchange(_isAnswered, true))
        return;
    DispatchResult(true);
    const EventCrossPromotionResourcePackage* listing = Listing();
    const bool hasFullGame = listing && listing->HasFullVersionForCurrentPlatform();
    if (hasFullGame)
    {
        StoreListing::OpenPage(listing->AndroidUrl, "EventAd",
                               StoreListing::OwnName() + "_EventInProgress_CP");
        GameMode::Current()->Economy().State().FullGameVersionDownloadRedirected = true;
    }
    CloseWindow(hasFullGame);
}

void DownloadEventFullGameVersionWindowController::OnCloseClicked()
{
    if (std::exchange(_isAnswered, true))
        return;
    DispatchResult(false);
    MergerGame::EventAggregator()->Trigger(EventOnFullGameDownloadPromptRejection());
    CloseWindow(false);
}

void DownloadEventFullGameVersionWindowController::DispatchResult(bool clickedDownload)
{
    const EventCrossPromotionResourcePackage* listing = Listing();
    MergerGame::EventAggregator()->Trigger(EventCrossPromoResult(
        "event_full_version_cross_promo", listing ? listing->AppPackage : "", 0, !clickedDownload));
}

} // namespace game
