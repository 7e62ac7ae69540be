#include "services/ads/local/LocalAdNetwork.h"

#include <array>

#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"
#include "engine/services/Device.h"
#include "engine/services/INetwork.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Screen.h"
#include "services/ads/BannerUtil.h"
#include "services/ads/local/LocalAdScreen.h"
#include "services/consent/ConsentManager.h"

namespace velk
{
namespace
{

constexpr double RewardDelay = 0.1; // seconds after the ad has closed
constexpr double Revenue = 0.01;    // dollars
constexpr float Duration = 5;       // seconds
constexpr double CancelDelay = 1;   // seconds that a viewer watches before cancelling

// Shown in turn. A new ad is a template that extends "LocalAd", and a name here.
constexpr std::array FullScreenAds{"SodaAd", "PondAd", "RobotAd"};
constexpr const char* BannerAd = "BannerAd";

const Json& Setting(const char* name)
{
    return LocalSettings::Of("ads")[name];
}

bool HasAds()
{
    return Device<INetwork>().IsReachable() && Setting("fill").Or(true);
}

bool IsRewarded(AdFormat format)
{
    return format == AdFormat::RewardedVideo || format == AdFormat::RewardedInterstitial;
}

const char* NameOf(AdFormat format)
{
    constexpr std::array Names{"APPOPEN", "INTER", "REWARDED_INTER", "REWARDED"};
    return Names[size_t(format)];
}

// Whether the setting "viewer" replaces the player.
bool HasSimulatedViewer()
{
    return !Setting("viewer").Or(std::string()).empty();
}

// Counts the setting down. Returns true if it wasn't 0 yet.
bool ConsumeFailure(const char* setting)
{
    const int left = Setting(setting).Or(0);
    if (left > 0)
        LocalSettings::Set("ads", setting, left - 1);
    return left > 0;
}

} // namespace

// Handles the back key before the game does.
LocalAdNetwork::LocalAdNetwork()
{
    Runtime::OnStep(FrameStep::Pointer, [this] { HandleBackKey(); });
}

void LocalAdNetwork::Start(const std::string& key, const std::string& userId)
{
    Key = key;
    UserId = userId;
    if (!Setting("silent").Or(false))
        CallLater(0, [this] { OnStarted.Dispatch(); });
}

// ---- Full-screen ads ----------------------------------------------------------------------------

void LocalAdNetwork::Load(AdFormat format, const std::string& unit)
{
    AnswerLater("ads", [this, format, unit](bool ok) {
        if (ok && HasAds())
        {
            _loaded.insert({format, unit});
            On(format).Loaded.Dispatch(unit);
        }
        else
            On(format).LoadFailed.Dispatch(unit, "No fill");
    });
}

bool LocalAdNetwork::IsReady(AdFormat format, const std::string& unit)
{
    return _loaded.contains({format, unit}) && Setting("fill").Or(true);
}

void LocalAdNetwork::Show(AdFormat format, const std::string& unit)
{
    _loaded.erase({format, unit});
    CallLater(Setting("displayDelay").Or(0.), [this, format, unit] { Display(format, unit); });
}

AdRecord LocalAdNetwork::RecordOf(const char* format, const char* creative, const std::string& unit)
{
    AdRecord ad;
    ad.AdUnitIdentifier = unit;
    ad.AdFormat = format;
    ad.NetworkName = "Local";
    ad.CreativeIdentifier = creative;
    ad.Revenue = Setting("revenue").Or(Revenue);
    ad.RevenuePrecision = "exact";
    return ad;
}

void LocalAdNetwork::Display(AdFormat format, const std::string& unit)
{
    const AdRecord ad =
        RecordOf(NameOf(format), FullScreenAds[size_t(_adsShown) % FullScreenAds.size()], unit);
    if (_screen || ConsumeFailure("failNextDisplay"))
    {
        On(format).DisplayFailed.Dispatch(unit, _screen ? "Another ad is on the screen" : "Broken ad", ad);
        return;
    }
    ++_adsShown;
    Input::CancelPointer(); // a finger on the game below no longer counts
    _format = format;
    _ad = ad;
    SceneObject& object = Instantiate(*FindTemplate(ad.CreativeIdentifier));
    object.SetName("LocalAd");
    object.KeepAcrossSceneLoads();
    object.SetActive(true);
    _screen = object.Get<LocalAdScreen>();
    _screen->OnClicked.Add([this] { On(_format).Clicked.Dispatch(_ad.AdUnitIdentifier, _ad); });
    _screen->OnWatched.Add([this] { OnWatched(); });
    _screen->OnClosed.Add([this](bool watched) { OnClosed(watched); });
    _screen->Play(Setting("duration").Or(Duration), IsRewarded(format));
    if (Setting("viewer").Or(std::string()) == "cancel")
        CloseAfter(CancelDelay);
    On(format).Displayed.Dispatch(unit);
    On(format).RevenuePaid.Dispatch(unit, ad);
}

void LocalAdNetwork::OnWatched()
{
    if (HasSimulatedViewer())
        CloseAfter(0);
    if (!Setting("rewardAfterClose").Or(false))
        Reward(_format, _ad);
}

void LocalAdNetwork::CloseAfter(double seconds)
{
    CallLater(seconds, [screen = _screen] {
        if (screen)
            screen->Close();
    });
}

void LocalAdNetwork::OnClosed(bool watched)
{
    Destroy(&_screen->Owner());
    _screen = nullptr;
    if (watched && Setting("rewardAfterClose").Or(false))
        CallLater(Setting("rewardDelay").Or(RewardDelay),
                  [this, format = _format, ad = _ad] { Reward(format, ad); });
    On(_format).Hidden.Dispatch(_ad.AdUnitIdentifier);
}

void LocalAdNetwork::Reward(AdFormat format, const AdRecord& ad)
{
    if (IsRewarded(format))
        On(format).RewardReceived.Dispatch(ad.AdUnitIdentifier, {"Reward", 1}, ad);
}

void LocalAdNetwork::HandleBackKey()
{
    if ((_screen || _consentQuestion) && Input::ConsumeKey(Input::BackKey) && _screen)
        _screen->Close(); // the consent question can't be closed without an answer
}

// ---- The banner ---------------------------------------------------------------------------------

void LocalAdNetwork::CreateBanner(const std::string& unit, AdBannerPosition position)
{
    _banners[unit].Position = position;
}

void LocalAdNetwork::MoveBanner(const std::string& unit, AdBannerPosition position)
{
    _banners[unit].Position = position;
    Update(unit);
}

void LocalAdNetwork::SetBannerBackground(const std::string& unit, const Color& color)
{
    _banners[unit].Background = color;
    Update(unit);
}

void LocalAdNetwork::LoadBanner(const std::string& unit)
{
    AnswerLater("ads", [this, unit](bool ok) {
        if (!ok || !HasAds())
        {
            OnBanner.LoadFailed.Dispatch(unit, "No fill");
            return;
        }
        _banners[unit].IsLoaded = true;
        OnBanner.Loaded.Dispatch(unit); // listeners that don't want it hide it now
        Update(unit);
    });
}

void LocalAdNetwork::ShowBanner(const std::string& unit)
{
    _banners[unit].IsHidden = false;
    Update(unit);
}

void LocalAdNetwork::HideBanner(const std::string& unit)
{
    _banners[unit].IsHidden = true;
    Update(unit);
}

void LocalAdNetwork::DestroyBanner(const std::string& unit)
{
    Banner& banner = _banners[unit];
    banner.IsLoaded = false;
    banner.IsHidden = false; // the next one appears by itself again
    Destroy(banner.Picture);
    banner.Picture = nullptr;
}

void LocalAdNetwork::Update(const std::string& unit)
{
    Banner& banner = _banners[unit];
    const bool isShown = banner.IsLoaded && !banner.IsHidden;
    if (!banner.Picture && !isShown)
        return;
    if (!banner.Picture)
    {
        banner.Picture = &Instantiate(*FindTemplate(BannerAd));
        banner.Picture->KeepAcrossSceneLoads();
        banner.Picture->GetInChildren<Button>(true)->OnClick.Add(
            [this, unit] { OnBanner.Clicked.Dispatch(unit, RecordOf("BANNER", BannerAd, unit)); });
        Screen::OnChanged().Add({banner.Picture.Get(), [this, unit] { Update(unit); }});
        CallLater(0,
                  [this, unit] { OnBanner.RevenuePaid.Dispatch(unit, RecordOf("BANNER", BannerAd, unit)); });
    }
    banner.Picture->SetActive(isShown);

    const float side = banner.Position == AdBannerPosition::TopCenter ? 1 : 0;
    const Rect safeArea = Screen::SafeArea(); // keeps the strip clear of gesture bars and notches
    const float edge = (side == 1 ? safeArea.Max().y : safeArea.Min.y) / Screen::Height();
    SceneObject& strip = banner.Picture->Child(0);
    strip.SetAnchors({0, edge}, {1, edge});
    strip.SetPivot({0.5f, side});
    strip.Get<Graphic>()->SetColor(banner.Background);
}

float LocalAdNetwork::AdaptiveBannerHeight(float)
{
    return BannerUtil::GetBannerHeightInDensityPixels(BannerSize::Smart);
}

// ---- Consent ------------------------------------------------------------------------------------

void LocalAdNetwork::ShowConsentFlow(Action<std::string> done)
{
    CallLater(0, [this, done = std::move(done)] {
        if (_consentQuestion)
            return done("the question is already open");
        _consentQuestion = &Instantiate(*FindTemplate("NetworkConsent"));
        _consentQuestion->Get<ConsentController>()->OnConsentResult.Add([this, done](bool given) {
            SetConsent(given);
            ConsentManager::SetPersonalizedAdsConsentReceived(given); // passed on at the next start
            done("");
        });
    });
}

} // namespace velk
