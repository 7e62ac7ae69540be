#include "game/meta/crosspromo/CrossPromotionManager.h"

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/services/IHttp.h"
#include "engine/services/INetwork.h"
#include "engine/ui/PngPicture.h"
#include "engine/ui/Texture.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/storage/StorageThread.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/AppPackageInfoFinder.h"
#include "game/meta/crosspromo/ClaimCrossPromoWindowController.h"
#include "game/meta/crosspromo/CrossPromoUtils.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/windows/InfoMessageWindowController.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/StoreListing.h"
#include "game/shell/windows/WindowID.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

constexpr size_t MaxPictureFileSize = 8 << 20; // bytes
constexpr double PictureTimeout = 30;          // seconds
constexpr float SettlementDelay = 1;           // seconds after the visit to the store
constexpr int FocusPriority = 100;

RunStatic<Signal<>> PreloadReady;

std::string TextOf(const OrderedMap<std::string, std::string>& texts, const std::string& id)
{
    const auto found = texts.find(id);
    return found == texts.end() ? std::string() : found->second;
}

} // namespace

Signal<>& CrossPromotionManager::SignalOnPreloadReady()
{
    return *PreloadReady;
}

void CrossPromotionManager::Describe(TypeBuilder<CrossPromotionManager>& type)
{
    using Self = CrossPromotionManager;
    type.Base<ABaseServiceManager<CrossPromotionManager>>()
        .Field("adCooldown", &Self::_crossPromoAdCooldown)
        .Field("popupInterval", &Self::_intervalSeconds);
}

void CrossPromotionManager::RegisterAsService()
{
    AServiceManager::RegisterAsService();
    AGame::RegisterService<ICrossPromotion>(this);
}

void CrossPromotionManager::UnregisterService()
{
    AGame::UnregisterService<ICrossPromotion>(this);
    AServiceManager::UnregisterService();
}

void CrossPromotionManager::OnCreate()
{
    AServiceManager::OnCreate();
    MergerGame::Instance()->SignalOnApplicationPause.Add({this, &CrossPromotionManager::OnApplicationPause});
}

void CrossPromotionManager::OnEnable()
{
    AServiceManager::OnEnable();
    MainScreenController::OnFocusReceived().AddListener(
        {this, &CrossPromotionManager::TryGrantNextPendingReward}, FocusPriority);
}

void CrossPromotionManager::OnDisable()
{
    MainScreenController::OnFocusReceived().RemoveListener(
        {this, &CrossPromotionManager::TryGrantNextPendingReward});
    AServiceManager::OnDisable();
}

// ---- Remote values ------------------------------------------------------------------------------

void CrossPromotionManager::OnStart()
{
    using Self = CrossPromotionManager;
    AServiceManager::OnStart();
    RemoteConfigFetcher::GetValueInto("cross_promo_ad_cooldown_in_seconds", this,
                                      &Self::_crossPromoAdCooldown);
    RemoteConfigFetcher::GetValueInto("cross_promo_materials", this, &Self::_materials);
    RemoteConfigFetcher::GetValueInto("should_injected_ad_use_countdown", this,
                                      &Self::_shouldInjectedAdUseCountdown);
    RemoteConfigFetcher::GetValue("cross_promotion_store_urls_dict", {this, &Self::ApplyEventListings});

    SetNextPopupTime();
    RemoteConfigFetcher::GetValue("popup_delay_seconds",
                                  {this, [this](const RemoteConfigValue& value) {
                                       const float interval = value.Or(_intervalSeconds);
                                       _nextPopupTime += interval - std::exchange(_intervalSeconds, interval);
                                   }});
}

void CrossPromotionManager::ApplyEventListings(const RemoteConfigValue& value)
{
    if (!value.TryGetTypedValue(_eventListings))
        return;
    RemoteConfigFetcher::GetValue(
        "cross_promo_order",
        {this, [this](const RemoteConfigValue& order) {
             if (order.HasValue())
                 GameMode::DoWhenLoaded({this, [this, order] { ApplyOrder(order); }});
             else
                 RemoteConfigFetcher::GetValue("cross_promotion_windows_resources_urls_list",
                                               {this, &CrossPromotionManager::ApplyFinishedList});
         }});
}

void CrossPromotionManager::ApplyOrder(const RemoteConfigValue& value)
{
    std::vector<CrossPromoOrderItem> order;
    if (!value.TryGetTypedValue(order))
        return;
    std::vector<Ref<Package>> packages;
    for (const CrossPromoOrderItem& item : order)
    {
        if (item.ID == StoreListing::OwnName())
            continue;
        if (const auto* game = GetStoreListingResourcePackage(item.ID))
            packages.push_back(BuildPackage(item, *game));
        else
            LogRejectedValue("cross_promo_order." + item.ID, "isn't in cross_promotion_store_urls_dict");
    }
    SetPackages(std::move(packages));
}

Ref<InjectedAdCrossPromotionResourcePackage>
CrossPromotionManager::BuildPackage(const CrossPromoOrderItem& item,
                                    const EventCrossPromotionResourcePackage& game) const
{
    auto package = Make<Package>();
    package->ID = item.ID;
    package->Name = game.AppName;
    package->AppPackage = game.AppPackage;
    package->GameIconUrl = game.AppIconUrl;
    package->MainGraphicUrl = game.MainGraphicUrl;
    package->VideoId = item.VideoId.empty() ? game.VideoId : item.VideoId;
    package->VideoUrl = TextOf(_materials.VideoURLs, package->VideoId);
    package->TaglineId = item.TaglineId.empty() ? game.TaglineId : item.TaglineId;
    package->Tagline = TextOf(_materials.Taglines, package->TaglineId);
    package->HasAndroidVersion = game.HasFullAndroidVersion;
    package->AndroidStoreUrl = game.AndroidUrl;
    package->HasIosVersion = game.HasFullIosVersion;
    package->IosStoreUrl = game.IosUrl;
    package->RewardCurrencyType = item.RewardCurrencyType;
    package->RewardCurrencyAmount = item.RewardCurrencyAmount;
    return package;
}

void CrossPromotionManager::ApplyFinishedList(const RemoteConfigValue& value)
{
    if (std::vector<Ref<Package>> packages; value.TryGetTypedValue(packages))
        SetPackages(std::move(packages));
}

void CrossPromotionManager::SetPackages(std::vector<Ref<Package>> packages)
{
    std::erase(packages, nullptr);
    for (const Ref<Package>& package : packages)
        if (package->HasReward() && !Currency::Instance()->GetCurrencyDefinition(package->Reward().ID))
        {
            log::Error(
                "[CrossPromotionManager] SetPackages() - the reward of \"{}\" has the currency {}, which "
                "doesn't exist; removing the reward",
                package->ID, package->RewardCurrencyType);
            package->RewardCurrencyAmount = 0;
        }
    _packages = std::move(packages);
    _isPackageListFetched = true;
    SaveData::DoWhenLoaded({this, [this] { StartScreenshotsPreload(); }});
}

// ---- Choosing a game ----------------------------------------------------------------------------

Ref<InjectedAdCrossPromotionResourcePackage>
CrossPromotionManager::GetCrossPromotionPackage(const std::string& appPackage) const
{
    const auto found = std::ranges::find_if(
        _packages, [&](const Ref<Package>& package) { return package->AppPackage == appPackage; });
    return found == _packages.end() ? nullptr : *found;
}

const EventCrossPromotionResourcePackage*
CrossPromotionManager::GetStoreListingResourcePackage(const std::string& modePrefix) const
{
    const auto found = _eventListings.find(modePrefix);
    return found == _eventListings.end() ? nullptr : &found->second;
}

const EventCrossPromotionResourcePackage*
CrossPromotionManager::GetFullGameToOffer(const std::string& modePrefix) const
{
    const EventCrossPromotionResourcePackage* game = GetStoreListingResourcePackage(modePrefix);
    return game && game->HasFullVersionForCurrentPlatform() &&
                   !IsGameAlreadyDownloaded(game->AppPackage).value_or(false) &&
                   !IsGameAlreadyRewarded(game->AppPackage)
               ? game
               : nullptr;
}

bool CrossPromotionManager::IsGameAlreadyRewarded(const std::string& appPackage) const
{
    return SaveData::AppData()->GetCrossPromoCooldownRecordEntry(appPackage).AppIsAlreadyRewarded;
}

std::optional<bool> CrossPromotionManager::IsGameAlreadyDownloaded(const std::string& appPackage) const
{
    return AppPackageInfoFinder::IsPackageInstalled(appPackage);
}

bool CrossPromotionManager::IsRewardAlreadyPending(const std::string& appPackage) const
{
    return SaveData::AppData()->GetCrossPromoCooldownRecordEntry(appPackage).IsRewardPending;
}

bool CrossPromotionManager::IsPackageUnderCooldown(const std::string& appPackage) const
{
    const DateTime last = SaveData::AppData()->GetCrossPromoCooldownRecordEntry(appPackage).LastShow;
    return DateTimeHelper::SecondsSince(last, Time::LocalNow()) < _crossPromoAdCooldown;
}

bool CrossPromotionManager::IsPackageViable(const Package& package) const
{
    return package.HasFullVersionForCurrentPlatform() && !IsPackageUnderCooldown(package.AppPackage) &&
           !IsRewardAlreadyPending(package.AppPackage) && !IsGameAlreadyRewarded(package.AppPackage) &&
           !IsGameAlreadyDownloaded(package.AppPackage).value_or(false);
}

Ref<InjectedAdCrossPromotionResourcePackage>
CrossPromotionManager::GetFirstAvailableCrossPromotionPackage() const
{
    const auto found = std::ranges::find_if(
        _packages, [this](const Ref<Package>& package) { return IsPackageViable(*package); });
    return found == _packages.end() ? nullptr : *found;
}

Ref<InjectedAdCrossPromotionResourcePackage> CrossPromotionManager::GetCrossPromotionResourcePackage()
{
    // It may have been installed or promised since it was prepared.
    if (Ref<Package> prepared = std::exchange(_preselected, nullptr); prepared && IsPackageViable(*prepared))
        return prepared;
    return GetFirstAvailableCrossPromotionPackage();
}

// ---- Pictures -----------------------------------------------------------------------------------

void CrossPromotionManager::StartScreenshotsPreload(Action<> completed)
{
    const Ref<Package> package = GetFirstAvailableCrossPromotionPackage();
    if (!package)
        return;
    CrossPromoUtils::Preload(package, {this, [this, package, completed = std::move(completed)] {
                                           _preselected = package;
                                           SignalOnPreloadReady().Dispatch();
                                           completed();
                                       }});
}

void CrossPromotionManager::LoadSpriteFromURL(const std::string& address, Action<Ref<Sprite>> result,
                                              Action<std::string> error)
{
    Device<IHttp>().Get(
        address, MaxPictureFileSize, PictureTimeout,
        [result = std::move(result), error = std::move(error)](const HttpResponse& response) {
            if (!response.IsOk())
                return error(response.Error.empty() ? "HTTP " + std::to_string(response.Status)
                                                    : response.Error);
            const auto picture = std::make_shared<std::optional<PngPicture>>();
            StorageThread::Run(
                [file = response.Body, picture] { *picture = PngPicture::Read(file); },
                [picture, result, error] {
                    if (*picture)
                        result(Make<Sprite>(Texture::FromPixels((*picture)->Size, (*picture)->Pixels)));
                    else
                        error("Downloaded texture is null!");
                });
        });
}

// ---- Rewards ------------------------------------------------------------------------------------

bool CrossPromotionManager::RefuseIfOffline(const SceneObject& button)
{
    if (Device<INetwork>().IsReachable())
        return false;
    HintMessagesManager::Refuse(button, HintMessagesManager::UnavailableOfflineTerm());
    return true;
}

void CrossPromotionManager::VisitStore(const Ref<Package>& package, const std::string& medium,
                                       const std::string& source, const std::string& pendingTerm)
{
    StoreListing::OpenPage(package->AndroidStoreUrl, medium, source);
    if (IsRewardAlreadyPending(package->AppPackage))
        MergerGame::Instance()->WaitAndInvoke(
            SettlementDelay, {this, [this, package, pendingTerm] { Settle(package, pendingTerm); }});
}

void CrossPromotionManager::Settle(const Ref<Package>& package, const std::string& pendingTerm)
{
    const std::optional<bool> isInstalled = IsGameAlreadyDownloaded(package->AppPackage);
    if (!isInstalled)
        PayPromisedReward(package->AppPackage);
    else if (*isInstalled)
        GrantPromisedReward(package);
    // Covered by the message, a window would miss the reward of its ad. "Welcome back!" matters more than it.
    else if (!Interruptions::IsAdOnScreen() &&
             !MergerGame::WindowMgr()->GetOpenedWindow(WindowID::OfflineEarnings))
        MergerGame::WindowMgr()->OpenWindowOnRoot(
            WindowID::InfoMessage, InfoMessageContext{pendingTerm, {{"PARAM1", package->Name}}});
}

void CrossPromotionManager::OnApplicationPause(bool paused)
{
    if (!paused && Interruptions::CanShowPopUp())
        TryGrantNextPendingReward();
}

bool CrossPromotionManager::TryGrantNextPendingReward()
{
    const Ref<AppDataSO> app = SaveData::AppData();
    if (!app)
        return false;
    for (const auto& [appPackage, record] : app->CrossPromotionCooldownRecords())
        if (record.IsRewardPending && IsGameAlreadyDownloaded(appPackage).value_or(true))
        {
            GrantPromisedReward(GetPromisedPackage(appPackage));
            return true;
        }
    return false;
}

// A promise is kept even if the game is no longer promoted.
Ref<InjectedAdCrossPromotionResourcePackage>
CrossPromotionManager::GetPromisedPackage(const std::string& appPackage) const
{
    if (Ref<Package> promoted = GetCrossPromotionPackage(appPackage))
        return promoted;
    auto package = Make<Package>();
    package->AppPackage = appPackage;
    for (const auto& [mode, game] : _eventListings)
        if (game.AppPackage == appPackage)
            package->Name = game.AppName;
    return package;
}

void CrossPromotionManager::GrantPromisedReward(const Ref<Package>& package)
{
    const Ref<AppDataSO> app = SaveData::AppData();
    CrossPromotionCooldownRecordEntry& record = app->GetCrossPromoCooldownRecordEntry(package->AppPackage);
    if (!record.PromisedReward || !(record.PromisedReward->Value > 0) ||
        !Currency::Instance()->GetCurrencyDefinition(record.PromisedReward->ID)) // an update may drop it
    {
        record.IsRewardPending = false;
        record.PromisedReward.reset();
        app->SetDirty(DirtyFlag::Immediate);
        return;
    }
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    windows->CloseWindowImmediately(WindowID::InfoMessage);
    if (!windows->OpenedWindows().empty())
        return;
    windows->OpenWindowOnRoot(
        WindowID::ClaimCrossPromo, ClaimCrossPromoContext{package, *record.PromisedReward},
        {this, [this, appPackage = package->AppPackage] { PayPromisedReward(appPackage); }});
}

// Called by the window when it closes, and by the settlement if the phone can't tell what is installed: the
// first call pays. Wallet and record are written together, at the end of this frame. A window that closes
// because the game quits doesn't pay, but will open again.
void CrossPromotionManager::PayPromisedReward(const std::string& appPackage)
{
    if (!AGame::Service<WindowManager>())
        return;
    const Ref<AppDataSO> app = SaveData::AppData();
    const CrossPromotionCooldownRecordEntry record = app->GetCrossPromoCooldownRecordEntry(appPackage);
    if (!record.IsRewardPending || !record.PromisedReward)
        return;
    const CurrencyAmount& reward = *record.PromisedReward;
    app->FlagCrossPromoEntryAsAlreadyRewarded(appPackage);
    Currency::Instance()->AddCurrency(reward, true);

    const Ref<velk::EventAggregator> events = MergerGame::EventAggregator();
    if (record.VideoID.empty())
        events->Trigger(EventCrossPromoRewardClaimed(record.Context, appPackage, int(reward.Value)));
    else
        events->Trigger(EventCrossPromoVidReward(record.TargetGameID, record.VideoID, record.TaglineID,
                                                 record.TriggerType,
                                                 reward.ID == CurrencyID::Diamonds ? int(reward.Value) : 0));
}

// ---- Insufficient funds -------------------------------------------------------------------------

// Some seconds have passed since the player wanted to buy something. What they have opened or are watching by
// now is worth more: a window that gets covered would miss the reward for its video.
void CrossPromotionManager::TryShowInsufficientFundsPopupCrossPromotion()
{
    if (Time::UnscaledNow() < _nextPopupTime || !Interruptions::CanInterrupt() ||
        Interruptions::IsPlayerDragging())
        return;
    if (const Ref<IAds> ads = AGame::Service<IAds>(); ads && ads->ShowPopupIfReady("_lowFunds"))
        SetNextPopupTime();
}

void CrossPromotionManager::SetNextPopupTime()
{
    _nextPopupTime = Time::UnscaledNow() + _intervalSeconds;
}

} // namespace game
