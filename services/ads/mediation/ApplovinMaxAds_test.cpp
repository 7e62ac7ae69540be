#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/services/Device.h"
#include "framework/core/AServiceManager.h"
#include "services/IDromUserIDProvider.h"
#include "services/ads/mediation/ApplovinMaxAdverts.h"
#include "services/ads/mediation/ApplovinMaxAppOpenAds.h"
#include "services/ads/mediation/ApplovinMaxBannerAds.h"
#include "services/ads/mediation/ApplovinMaxInterstitialAds.h"
#include "services/ads/mediation/ApplovinMaxRewardedAds.h"

namespace velk
{
namespace
{

using testing::ElementsAre;
using namespace std::chrono_literals;

// Does nothing by itself: the test decides what happens.
class ScriptedNetwork : public IAdNetwork
{
public:
    void Start(const std::string&, const std::string& userId) override { StartedFor = userId; }
    void SetConsent(bool) override {}
    void SetMuted(bool) override {}
    bool IsMuted() const override { return false; }

    void Load(engine::AdFormat, const std::string&) override { ++Loads; }
    bool IsReady(engine::AdFormat, const std::string&) override { return HasAd; }
    void Show(engine::AdFormat, const std::string&) override { HasAd = false; }

    void CreateBanner(const std::string&, AdBannerPosition position) override { Position = position; }
    void MoveBanner(const std::string&, AdBannerPosition position) override { Position = position; }
    void LoadBanner(const std::string&) override { ++Loads; }
    void ShowBanner(const std::string&) override { IsBannerShown = true; }
    void HideBanner(const std::string&) override { IsBannerShown = false; }
    void DestroyBanner(const std::string&) override {}
    void SetBannerAutoRefresh(const std::string&, bool) override {}
    void SetBannerBackground(const std::string&, const Color&) override {}
    void SetBannerParameter(const std::string&, const std::string&, const std::string&) override {}
    float AdaptiveBannerHeight(float) override { return 50; }

    void ShowConsentFlow(Action<std::string>) override {}
    void SetCreativeDebuggerEnabled(bool) override {}
    void ShowMediationDebugger() override {}
    void ShowCreativeDebugger() override {}

    void LoadSucceeds(engine::AdFormat format)
    {
        HasAd = true;
        On(format).Loaded.Dispatch("");
    }
    void BannerLoads()
    {
        IsBannerShown = true; // networks show it by themselves
        OnBanner.Loaded.Dispatch("");
    }

    std::string StartedFor;
    int Loads = 0;
    bool HasAd = false;
    bool IsBannerShown = false;
    AdBannerPosition Position{};
};

class Player : public AService<IDromUserIDProvider>, public IDromUserIDProvider
{
public:
    std::string GetDromUserID() override { return "player-7"; }
};

// The adapter's formats on one object, and everything that they report.
class MediatedAds : public TestWorld
{
protected:
    MediatedAds() : TestWorld(true)
    {
        AddContent("data/GlobalData/None.json", "{}");
        UseDevice<IAdNetwork>(_network);
        GlobalData::RegisterData(_units.Get());
    }

    template <class T>
    T& Format()
    {
        return _object.Add<T>();
    }
    template <class Ads>
    void Listen(Ads& ads)
    {
        ads.OnVisibleChangeSignal.Add(
            [this](const std::string& location, bool visible) { Record("visible", location, visible); });
        ads.OnFailedToDisplaySignal.Add(
            [this](const std::string& location, const AdInfoRef&) { Record("broken", location, true); });
        ads.OnWatchCompletedSignal.Add(
            [this](const std::string& location) { Record("reward", location, true); });
    }
    void Record(const std::string& event, const std::string& location, bool happened)
    {
        Reports.push_back((happened ? "" : "not ") + event + (location.empty() ? "" : " for " + location));
    }

    // Creates the bundle for the formats added so far, and starts it.
    void Begin()
    {
        Bundle = &_object.Add<ApplovinMaxAdverts>();
        SceneObject::New("Player").Add<Player>();
        Frame();
        Bundle->Initialize();
        Network().OnStarted.Dispatch();
    }
    ScriptedNetwork& Network() { return *_network; }
    IAdNetwork::FullScreenSignals& Video() { return Network().On(engine::AdFormat::RewardedVideo); }

    Ref<ApplovinMaxAdverts> Bundle;
    std::vector<std::string> Reports;

private:
    std::shared_ptr<ScriptedNetwork> _network = std::make_shared<ScriptedNetwork>();
    Ref<ApplovinMaxGlobalData> _units = Make<ApplovinMaxGlobalData>();
    SceneObject& _object = SceneObject::New("Network");
};

} // namespace

TEST_F(MediatedAds, RequestNothingBeforeTheNetworkHasStarted)
{
    auto& interstitials = Format<ApplovinMaxInterstitialAds>();
    interstitials.Load();
    EXPECT_FALSE(interstitials.ShowIfReady());
    EXPECT_EQ(Network().Loads, 0);

    Begin();
    EXPECT_EQ(Network().StartedFor, "player-7");
    EXPECT_TRUE(Bundle->IsInitialized());
    EXPECT_EQ(Bundle->GetLoadingProgress(), 1);
    EXPECT_EQ(Network().Loads, 1);
}

TEST_F(MediatedAds, WaitLongerAfterEachFailedLoad)
{
    auto& interstitials = Format<ApplovinMaxInterstitialAds>();
    Begin();
    auto& network = Network().On(engine::AdFormat::Interstitial);
    for (const auto wait : {2s, 4s, 8s, 16s, 32s, 64s, 64s})
    {
        network.LoadFailed.Dispatch("", "");
        const int loads = Network().Loads;
        Run(wait - 100ms);
        EXPECT_EQ(Network().Loads, loads) << wait.count();
        Run(200ms);
        EXPECT_EQ(Network().Loads, loads + 1) << wait.count();
    }

    Network().LoadSucceeds(engine::AdFormat::Interstitial);
    EXPECT_TRUE(interstitials.ShowIfReady());
    network.Hidden.Dispatch("");
    network.LoadFailed.Dispatch("", "");
    const int loads = Network().Loads;
    Run(2100ms);
    EXPECT_EQ(Network().Loads, loads + 1);
}

TEST_F(MediatedAds, RewardForTheRightPlaceEvenIfTheNetworkIsLate)
{
    auto& videos = Format<ApplovinMaxRewardedVideoAds>();
    Listen(videos);
    Begin();
    Time::SetTimeScale(0); // the game may be paused behind the ad
    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    EXPECT_TRUE(videos.ShowIfReady("Shop"));
    Video().Displayed.Dispatch("");
    Video().Hidden.Dispatch("");
    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    Run(100ms);
    EXPECT_FALSE(videos.ShowIfReady("Wheel"));
    Video().RewardReceived.Dispatch("", {}, {});
    Video().RewardReceived.Dispatch("", {}, {}); // once more, for the same ad
    EXPECT_THAT(Reports, ElementsAre("visible for Shop", "not visible for Shop", "reward for Shop"));

    Run(200ms);
    EXPECT_TRUE(videos.ShowIfReady("Wheel"));
    Video().Displayed.Dispatch("");
    Video().Hidden.Dispatch("");
    Run(300ms);
    Video().RewardReceived.Dispatch("", {}, {});
    EXPECT_EQ(Reports.back(), "reward for Wheel") << "the phone took its time to return to the game";
}

TEST_F(MediatedAds, CanBeShownAgainAfterAFailure)
{
    auto& videos = Format<ApplovinMaxRewardedVideoAds>();
    Listen(videos);
    Begin();
    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    EXPECT_TRUE(videos.ShowIfReady("Shop"));
    Video().DisplayFailed.Dispatch("", "", {});
    EXPECT_THAT(Reports, ElementsAre("broken for Shop", "not visible for Shop"));

    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    EXPECT_TRUE(videos.ShowIfReady("Shop"));
}

TEST_F(MediatedAds, CanBeShownAgainIfOneNeverAppeared)
{
    auto& videos = Format<ApplovinMaxRewardedVideoAds>();
    Listen(videos);
    Begin();
    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    EXPECT_TRUE(videos.ShowIfReady("Shop"));
    Run(9s);
    EXPECT_THAT(Reports, ElementsAre());
    Run(2s);
    EXPECT_THAT(Reports, ElementsAre("broken for Shop", "not visible for Shop"));
    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    EXPECT_TRUE(videos.ShowIfReady("Shop"));
    Video().Displayed.Dispatch("");
    Run(20s);
    EXPECT_EQ(Reports.back(), "visible for Shop");
}

// Otherwise the game would stay silent, and wait for the ad to close.
TEST_F(MediatedAds, StayClosedIfTheirStartIsReportedLate)
{
    auto& videos = Format<ApplovinMaxRewardedVideoAds>();
    Begin();
    Network().LoadSucceeds(engine::AdFormat::RewardedVideo);
    EXPECT_TRUE(videos.ShowIfReady("Shop"));
    Video().Hidden.Dispatch("");
    Video().Displayed.Dispatch("");
    EXPECT_FALSE(videos.IsVisible());
}

// Interstitials count as visible from the request on, app-open ads only once they are displayed.
TEST_F(MediatedAds, EachFormatReportsItsOwnVisibility)
{
    auto& interstitials = Format<ApplovinMaxInterstitialAds>();
    auto& appOpen = Format<ApplovinMaxAppOpenAds>();
    const auto listen = [this](auto& ads) {
        ads.OnVisibleChangeSignal.Add([this](bool visible) { Record("visible", "", visible); });
        ads.OnFailedToDisplaySignal.Add([this](const AdInfoRef&) { Record("broken", "", true); });
    };
    listen(interstitials);
    listen(appOpen);
    Begin();
    const auto play = [this](auto& ads, engine::AdFormat format) {
        Reports.clear();
        Network().LoadSucceeds(format);
        EXPECT_TRUE(ads.ShowIfReady());
        EXPECT_TRUE(ads.IsVisible());
        Reports.push_back("/");
        Network().On(format).Displayed.Dispatch("");
        Network().On(format).Hidden.Dispatch("");

        Reports.push_back("/");
        Network().LoadSucceeds(format);
        EXPECT_TRUE(ads.ShowIfReady());
        Network().On(format).DisplayFailed.Dispatch("", "", {});
        EXPECT_FALSE(ads.IsVisible());
    };
    play(interstitials, engine::AdFormat::Interstitial);
    EXPECT_THAT(Reports, ElementsAre("visible", "/", "visible", "not visible", "/", "visible", "not visible",
                                     "broken"));
    play(appOpen, engine::AdFormat::AppOpen);
    EXPECT_THAT(Reports, ElementsAre("/", "visible", "not visible", "/", "broken"));
}

TEST_F(MediatedAds, HideBannersThatWereNotRequested)
{
    auto& banner = Format<ApplovinMaxBannerAds>();
    Begin();
    banner.Preload(BannerPosition::Top, BannerSize::Normal);
    EXPECT_EQ(Network().Position, AdBannerPosition::TopCenter);
    Network().BannerLoads();
    EXPECT_FALSE(Network().IsBannerShown);
    Network().IsBannerShown = true; // some networks show it a little later
    Run(100ms);
    EXPECT_FALSE(Network().IsBannerShown);

    EXPECT_TRUE(banner.ShowIfReady(BannerPosition::Top, BannerSize::Normal));
    EXPECT_TRUE(Network().IsBannerShown);
}

TEST_F(MediatedAds, ShowABannerOnceItHasLoaded)
{
    auto& banner = Format<ApplovinMaxBannerAds>();
    Begin();
    banner.Preload(BannerPosition::Bottom, BannerSize::Normal);
    EXPECT_TRUE(banner.ShowIfReady(BannerPosition::Bottom, BannerSize::Normal));
    Network().BannerLoads();
    Run(100ms);
    EXPECT_TRUE(Network().IsBannerShown);
}

} // namespace velk
