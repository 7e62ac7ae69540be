#pragma once

#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/meta/crosspromo/InjectedCrossPromoContext.h"
#include "game/meta/crosspromo/SimulatedAdCountdownCloseButton.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Presents another game like a full-screen ad. A player who leaves for the store is promised the reward.
class InjectedCrossPromoWindowController : public WindowControllerExtendedOf<InjectedCrossPromoContext>
{
public:
    static void Describe(TypeBuilder<InjectedCrossPromoWindowController>& type);

    using WindowControllerExtendedOf<InjectedCrossPromoContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const InjectedCrossPromoContext& context) override;
    void HandleBackKeyPress() override;
    void OnShow() override;

private:
    void OnDownloadButtonClick();
    void OnCloseClick();

    void ShowPictures();
    void DownloadImageAndSetSprite(const std::string& address, const Ref<Image>& image);

    Ref<AText> _gameName;
    Ref<Image> _thumbBgImage; // may be null
    Ref<Image> _thumbImage, _mainImage;
    Ref<Button> _downloadButton; // may be null
    Ref<SimulatedAdCountdownCloseButton> _closeButton;
    Ref<CurrencyDisplay> _rewardDisplay;
    Ref<SceneObject> _loadingScreen; // may be null
    std::string _rewardPendingInfoTerm;

    Ref<InjectedAdCrossPromotionResourcePackage> _resourcePackage; // null once the player has chosen
    bool _shouldRewardForDownloading = false;
    int _openingNumber = 0;   // counts openings: pictures fetched for an earlier one are ignored
    int _missingPictures = 0; // of this opening
};

} // namespace game
