#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

struct EventCrossPromotionResourcePackage;

// During a live event, invites the player to the full game behind it. Closes with true if the player went to
// the game's page.
class DownloadEventFullGameVersionWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<DownloadEventFullGameVersionWindowController>& type);

    void OnShow() override;
    void HandleBackKeyPress() override { OnCloseClicked(); }

private:
    void UpdateGameInfo();
    void OnDownloadClicked();
    void OnCloseClicked();
    void DispatchResult(bool clickedDownload);
    const EventCrossPromotionResourcePackage* Listing() const; // null: the event has no game of its own

    Ref<Button> _downloadButton, _closeButton;
    Ref<AText> _gameTitleDisplay;
    Ref<Image> _gameIcon;
    bool _isAnswered = false; // since it was shown
};

} // namespace game
