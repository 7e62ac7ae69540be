#pragma once

#include <map>
#include <set>

#include "engine/core/SceneObject.h"
#include "engine/services/IAdNetwork.h"
#include "framework/core/Engine.h"

namespace velk
{

class LocalAdScreen;

// Behaves like a real ad network, with ads for things that don't exist (content/templates/ads). It answers
// with a delay, and as set in the section "ads" of services.json:
//
//     "delay": 0.3             seconds until a load is answered
//     "silent": true           the network never starts
//     "failNext": 2            this many loads fail
//     "displayDelay": 1        seconds until a requested ad appears; by default it takes one frame
//     "failNextDisplay": 1     this many ads can't be displayed
//     "fill": false            there are no ads at the moment
//     "duration": 5            seconds until the reward, or until an ad can be closed
//     "rewardAfterClose": true the reward comes only after the ad has closed, as with some networks,
//     "rewardDelay": 0.1       this many seconds later
//     "revenue": 0.01          dollars that an ad earns
//     "viewer": "watch"        watches ads for the player: "watch" closes them at the end, "cancel" before
//                              it. By default they wait for the player
//
// Unlike on a phone, an ad doesn't pause the game, because each one would then pay offline earnings.
class LocalAdNetwork : public IAdNetwork
{
public:
    LocalAdNetwork();

    void Start(const std::string& key, const std::string& userId) override;
    void SetConsent(bool given) override { HasConsent = given; }
    void SetMuted(bool muted) override { _isMuted = muted; }
    bool IsMuted() const override { return _isMuted; }

    void Load(AdFormat format, const std::string& unit) override;
    bool IsReady(AdFormat format, const std::string& unit) override;
    void Show(AdFormat format, const std::string& unit) override;

    void CreateBanner(const std::string& unit, AdBannerPosition position) override;
    void MoveBanner(const std::string& unit, AdBannerPosition position) override;
    void LoadBanner(const std::string& unit) override;
    void ShowBanner(const std::string& unit) override;
    void HideBanner(const std::string& unit) override;
    void DestroyBanner(const std::string& unit) override;
    void SetBannerAutoRefresh(const std::string&, bool) override {} // it has only one banner
    void SetBannerBackground(const std::string& unit, const Color& color) override;
    void SetBannerParameter(const std::string&, const std::string&, const std::string&) override {}
    float AdaptiveBannerHeight(float width) override;

    void ShowConsentFlow(Action<std::string> done) override;
    void SetCreativeDebuggerEnabled(bool) override {}
    void ShowMediationDebugger() override {}
    void ShowCreativeDebugger() override {}

    // What it was given, for tests.
    std::string Key, UserId;
    bool HasConsent = false;

private:
    struct Banner
    {
        AdBannerPosition Position = AdBannerPosition::BottomCenter;
        Color Background{0, 0, 0, 1};
        bool IsHidden = false;
        bool IsLoaded = false;
        Ref<SceneObject> Picture; // created when first shown
    };

    void Display(AdFormat format, const std::string& unit);
    static AdRecord RecordOf(const char* format, const char* creative, const std::string& unit);
    void OnWatched();
    void OnClosed(bool watched);
    void CloseAfter(double seconds); // unless it is closed by then
    void Reward(AdFormat format, const AdRecord& ad);
    void HandleBackKey();

    void Update(const std::string& bannerUnit);

    std::set<std::pair<AdFormat, std::string>> _loaded;
    std::map<std::string, Banner> _banners;

    Ref<LocalAdScreen> _screen; // null unless an ad is shown
    AdFormat _format{};
    AdRecord _ad;
    int _adsShown = 0;
    Ref<SceneObject> _consentQuestion; // null unless it is open
    bool _isMuted = false;
};

} // namespace velk
