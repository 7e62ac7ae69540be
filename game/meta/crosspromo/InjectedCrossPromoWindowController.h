#pragma once

#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/meta/crosspromo/InjectedCrossPromoContext.h"
#include "game/meta/crosspromo/SimulatedAdCountdownCloseButton.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Presents another game like a full-screen ad. Whoever leaves for the store is promised the reward.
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
    Ref<Image> _thumbBgImage; // may be none
    Ref<Image> _thumbImage, _mainImage;
    Ref<Button> _downloadButton; // may be none
    Ref<SimulatedAdCountdownCloseButton> _closeButton;
    Ref<CurrencyDisplay> _rewardDisplay;
    Ref<SceneObject> _loadingScreen; // may be none
    std::string _rewardPendingInfoTerm;

    Ref<InjectedAdCrossPromotionResourcePackage> _resourcePackage; // none once the player has chosen
    bool _shouldRewardForDownloading = false;
    int _opening = 0;         // pictures that were fetched for an earlier one don't count
    int _missingPictures = 0; // of this opening
};

} // namespace game
