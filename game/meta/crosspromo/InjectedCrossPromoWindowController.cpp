#include "game/meta/crosspromo/InjectedCrossPromoWindowController.h"

#include "engine/base/Log.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/StoreListing.h"

namespace game
{

void InjectedCrossPromoWindowController::Describe(TypeBuilder<InjectedCrossPromoWindowController>& type)
{
    using Self = InjectedCrossPromoWindowController;
    type.Base<WindowControllerExtended>()
        .Field("gameName", &Self::_gameName)
        .Field("iconBack", &Self::_thumbBgImage)
        .Field("icon", &Self::_thumbImage)
        .Field("picture", &Self::_mainImage)
        .Field("downloadButton", &Self::_downloadButton)
        .Field("closeButton", &Self::_closeButton)
        .Field("reward", &Self::_rewardDisplay)
        .Field("loading", &Self::_loadingScreen)
        .Field("pendingTerm", &Self::_rewardPendingInfoTerm);
}

void InjectedCrossPromoWindowController::PrepareToOpenWindow(const InjectedCrossPromoContext& context)
{
    ++_openingNumber;
    _resourcePackage = context.Package;
    const Ref<AppDataSO> app = SaveData::AppData();
    const std::string& appPackage = _resourcePackage->AppPackage;

    _gameName->SetText(_resourcePackage->Name);
    ShowPictures();
    _shouldRewardForDownloading = _resourcePackage->HasReward() &&
                                  !app->GetCrossPromoCooldownRecordEntry(appPackage).AppIsAlreadyRewarded;
    _rewardDisplay->Owner().SetActive(_shouldRewardForDownloading);
    if (_shouldRewardForDownloading)
        _rewardDisplay->SetCurrency(_resourcePackage->Reward());
    if (context.ShouldApplyCooldown)
        app->RecordCrossPromoCooldown(appPackage);
    _closeButton->Initialize(context.AllowCountdown);
}

void InjectedCrossPromoWindowController::OnShow()
{
    WindowControllerExtendedOf<InjectedCrossPromoContext>::OnShow();
    if (_downloadButton)
        Listen(_downloadButton->OnClick, &InjectedCrossPromoWindowController::OnDownloadButtonClick);
    if (Button* close = _closeButton->AssociatedButton())
        Listen(close->OnClick, &InjectedCrossPromoWindowController::OnCloseClick);
}

// ---- Pictures -----------------------------------------------------------------------------------

void InjectedCrossPromoWindowController::ShowPictures()
{
    const PredownloadedSpritesForInjectedAd& pictures = _resourcePackage->PredownloadedSprites;
    _missingPictures = !pictures.AppIcon + !pictures.MainPromoGraphic;
    if (_loadingScreen)
        _loadingScreen->SetActive(_missingPictures > 0);

    _mainImage->SetSprite(pictures.MainPromoGraphic);
    _thumbImage->SetSprite(pictures.AppIcon);
    if (_thumbBgImage && pictures.AppIcon)
        _thumbBgImage->SetSprite(pictures.AppIcon);
    if (!pictures.MainPromoGraphic)
        DownloadImageAndSetSprite(_resourcePackage->MainGraphicUrl, _mainImage);
    if (!pictures.AppIcon)
        DownloadImageAndSetSprite(_resourcePackage->GameIconUrl, _thumbImage);
}

// A picture that can't be loaded stays empty and the loading screen stays on; the close button lies above it.
void InjectedCrossPromoWindowController::DownloadImageAndSetSprite(const std::string& address,
                                                                   const Ref<Image>& image)
{
    AGame::Service<CrossPromotionManager>()->LoadSpriteFromURL(
        address,
        {this,
         [this, image, opening = _openingNumber](const Ref<Sprite>& sprite) {
             if (opening != _openingNumber)
                 return;
             image->SetSprite(sprite);
             if (--_missingPictures == 0 && _loadingScreen)
                 _loadingScreen->SetActive(false);
         }},
        [address](const std::string& error) { log::Info("[InjectedCrossPromo] {}: {}", address, error); });
}

// ---- The player's choice ------------------------------------------------------------------------

void InjectedCrossPromoWindowController::OnDownloadButtonClick()
{
    if (CrossPromotionManager::RefuseIfOffline(_downloadButton->Owner()))
        return;
    const Ref<InjectedAdCrossPromotionResourcePackage> package = std::exchange(_resourcePackage, nullptr);
    if (!package)
        return;
    const std::string context = "Window" + Context.Source;
    MergerGame::EventAggregator()->Trigger(
        EventCrossPromoResult(context, package->AppPackage, package->RewardCurrencyAmount, false));
    if (_shouldRewardForDownloading)
    {
        const Ref<AppDataSO> app = SaveData::AppData();
        app->FlagCrossPromoEntryAsRewardPending(package->AppPackage, context, "", "", "", "",
                                                package->Reward());
        app->SetDirty(DirtyFlag::Immediate);
    }
    AGame::Service<CrossPromotionManager>()->VisitStore(
        package, "WindowAd", StoreListing::OwnName() + "_Window_CP" + Context.Source, _rewardPendingInfoTerm);
    CloseWindowImmediately();
}

void InjectedCrossPromoWindowController::OnCloseClick()
{
    const Ref<InjectedAdCrossPromotionResourcePackage> package = std::exchange(_resourcePackage, nullptr);
    if (!package)
        return;
    MergerGame::EventAggregator()->Trigger(
        EventCrossPromoResult("injected_ad_cross_promo", package->AppPackage,
                              _shouldRewardForDownloading ? package->GemsReward() : 0, true));
    CloseWindow();
}

void InjectedCrossPromoWindowController::HandleBackKeyPress()
{
    if (_closeButton->CanClose())
        OnCloseClick();
}

} // namespace game
