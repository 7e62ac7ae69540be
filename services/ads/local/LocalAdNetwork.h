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
// late, and as the section "ads" of services.json says:
//
//     "delay": 0.3             seconds until a load has been answered
//     "silent": true           the network never starts
//     "failNext": 2            so many loads fail
//     "displayDelay": 1        seconds until an ad appears that was asked for; without it the next frame
//     "failNextDisplay": 1     so many ads can't be displayed
//     "fill": false            there are no ads at the moment
//     "duration": 5            seconds to the reward, or until an ad can be closed
//     "rewardAfterClose": true some networks report the reward only then,
//     "rewardDelay": 0.1       so many seconds later
//     "revenue": 0.01          dollars an ad earns
//     "viewer": "watch"        who looks at the ads: "watch" closes them at the end, "cancel" before it.
//                              Without it they wait for the player
//
// An ad doesn't pause the game as it would on a phone: each would then pay offline earnings.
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
    void SetBannerAutoRefresh(const std::string&, bool) override {} // it has but one banner
    void SetBannerBackground(const std::string& unit, const Color& color) override;
    void SetBannerParameter(const std::string&, const std::string&, const std::string&) override {}
    float AdaptiveBannerHeight(float width) override;

    void ShowConsentFlow(Action<std::string> done) override;
    void SetCreativeDebuggerEnabled(bool) override {}
    void ShowMediationDebugger() override {}
    void ShowCreativeDebugger() override {}

    // What it was told, for tests.
    std::string Key, UserId;
    bool HasConsent = false;

private:
    struct Banner
    {
        AdBannerPosition Position = AdBannerPosition::BottomCenter;
        Color Background{0, 0, 0, 1};
        bool IsHidden = false;
        bool IsLoaded = false;
        Ref<SceneObject> Picture; // made when it is first shown
    };

    void Display(AdFormat format, const std::string& unit);
    static AdRecord RecordOf(const char* format, const char* creative, const std::string& unit);
    void OnWatched();
    void OnClosed(bool watched);
    void CloseIn(double seconds); // unless it is closed by then
    void Reward(AdFormat format, const AdRecord& ad);
    void HandleBackKey();

    void Update(const std::string& bannerUnit);

    std::set<std::pair<AdFormat, std::string>> _loaded;
    std::map<std::string, Banner> _banners;

    Ref<LocalAdScreen> _screen; // while an ad is on it
    AdFormat _format{};
    AdRecord _ad;
    int _adsShown = 0;
    Ref<SceneObject> _consentQuestion; // while it is open
    bool _isMuted = false;
};

} // namespace velk
