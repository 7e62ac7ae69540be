#include <thread>

#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "services/ads/managers/MultiSourceAdsManager.h"
#include "services/ads/managers/PriorityAdsManager.h"
#include "services/ads/managers/SingleAdsManager.h"

namespace velk
{
namespace
{

using testing::ElementsAre;

class Interstitials : public Component, public IInterstitialAds, public IOnAdShownListener
{
public:
    static void Describe(TypeBuilder<Interstitials>& type)
    {
        type.Base<Component>().Implements<IInterstitialAds, IOnAdShownListener>();
    }
    bool IsVisible() const override { return Shown > 0; }
    void Load(const std::string&) override {}
    void LoadAndShow(const std::string&) override {}
    bool IsLoaded(const std::string&) const override { return HasAd; }
    bool ShowIfReady(const std::string&) override
    {
        Shown += HasAd;
        return HasAd;
    }
    void OnAdShown(const std::string& placementID) override { AnnouncedPlacements.push_back(placementID); }

    bool HasAd = true;
    int Shown = 0;
    std::vector<std::string> AnnouncedPlacements;
};

class Banner : public Component, public IBannerAds
{
public:
    static void Describe(TypeBuilder<Banner>& type) { type.Base<Component>().Implements<IBannerAds>(); }
    bool ShowIfReady(BannerPosition, BannerSize) override { return IsShown = HasAd; }
    void Hide(BannerPosition) override { IsShown = false; }
    bool IsLoaded(BannerPosition, BannerSize) const override { return HasAd; }
    void Preload(BannerPosition, BannerSize) override {}
    void DestroyBanner() override { IsShown = false; }
    bool IsSetToVisible() const override { return IsShown; }

    bool HasAd = true;
    bool IsShown = false;
};

class Bundle : public AAdverts
{
public:
    static void Describe(TypeBuilder<Bundle>& type) { type.Base<AAdverts>(); }
    Interstitials& Ads() { return *Get<Interstitials>(); }
};

template <class Manager>
class Managed : public Manager
{
public:
    void MuteSoundsAndMusic() override { Sounds += "muted "; }
    void UnmuteSoundsAndMusic() override { Sounds += "back "; }
    std::string Sounds;
    using Manager::_Adverts;
};

class AdsManagers : public TestWorld
{
protected:
    AdsManagers() : TestWorld(true) {}

    static Bundle& Network(bool hasAd)
    {
        SceneObject& object = SceneObject::New("Network");
        object.Add<Interstitials>().HasAd = hasAd;
        object.Add<Banner>();
        return object.Add<Bundle>();
    }
    template <class Manager>
    static Manager& Service()
    {
        return SceneObject::New("Ads").Add<Manager>();
    }
};

} // namespace

TEST_F(AdsManagers, TheFirstNetworkThatHasAnAdShowsIt)
{
    auto& ads = Service<Managed<MultiSourceAdsManager>>();
    EXPECT_TRUE(ads.IsInitialized());
    EXPECT_FALSE(ads.IsInterstitialReady());

    Bundle& empty = Network(false);
    Bundle& full = Network(true);
    ads._Adverts = {&empty, nullptr, &full};
    EXPECT_TRUE(ads.IsInterstitialReady());
    EXPECT_TRUE(ads.ShowInterstitialIfReady("Shop"));
    EXPECT_EQ(full.Ads().Shown, 1);

    full.Ads().SetEnabled(false); // the network doesn't offer them any more
    EXPECT_FALSE(ads.IsInterstitialReady());
}

TEST_F(AdsManagers, TiersAreTriedInOrder)
{
    auto& ads = Service<PriorityAdsManager>();
    Bundle &first = Network(false), &second = Network(true), &third = Network(true), &last = Network(true);
    ads.FirstPriority = {&first};
    ads.MiddleRoundRobin = {&second, &third};
    ads.BackFill = {&last};
    for (const char* placement : {"Shop", "Wheel"})
        EXPECT_TRUE(ads.ShowInterstitialIfReady(placement));
    EXPECT_EQ(second.Ads().Shown, 2);
    EXPECT_THAT(last.Ads().AnnouncedPlacements, ElementsAre("Shop", "Wheel"));

    std::string error;
    ads.GetOfferWallCurrencyUpdate()->OnFail([&error](const std::string& text) { error = text; });
    EXPECT_EQ(error, "OfferWall not available");
    EXPECT_THROW(ads.IsInterstitialVisible(), NotImplemented);
}

TEST_F(AdsManagers, TheGameIsSilentWhileAnAdIsShown)
{
    auto& ads = Service<Managed<SingleAdsManager>>();
    Bundle& network = Network(true);
    ads._Adverts = &network;
    std::string events;
    ads.OnInterstitialVisibleChangeSignal.Add(
        [&events](bool visible) { events += visible ? "on " : "off "; });
    Frame();

    network.Ads().OnVisibleChangeSignal.Dispatch(true);
    network.Ads().OnVisibleChangeSignal.Dispatch(false);
    EXPECT_EQ(ads.Sounds, "muted back ");
    EXPECT_EQ(events, ""); // never inside the call
    Frame();
    EXPECT_EQ(events, "on off ");
}

TEST_F(AdsManagers, ABannerIsHiddenOnlyAfterItWasShown)
{
    auto& ads = Service<Managed<SingleAdsManager>>();
    Bundle& network = Network(true);
    ads._Adverts = &network;
    std::string events;
    ads.OnBannerBeforeVisibilityChangedSignal.Add(
        [&events](bool show) { events += show ? "soon " : "ending "; });
    ads.OnBannerVisibilityChangeSignal.Add([&events](bool shown) { events += shown ? "shown " : "hidden "; });

    network.Get<Banner>()->HasAd = false;
    EXPECT_FALSE(ads.ShowBannerIfReady(BannerPosition::Bottom, BannerSize::Normal));
    ads.HideBanner(BannerPosition::Bottom);
    EXPECT_EQ(events, "");

    network.Get<Banner>()->HasAd = true;
    for (int i = 0; i < 2; ++i)
        EXPECT_TRUE(ads.ShowBannerIfReady(BannerPosition::Bottom, BannerSize::Normal));
    ads.HideBanner(BannerPosition::Bottom);
    EXPECT_EQ(events, "shown soon shown ending hidden ");
}

// Networks call from threads of their own; two failures in a row must not overwrite each other.
TEST_F(AdsManagers, SignalsFromOtherThreadsArriveOnTheMainThread)
{
    struct Info : IAdInfo
    {
        explicit Info(std::string unit) : Unit(std::move(unit)) {}
        const std::string& AdUnitIdentifier() const override { return Unit; }
        const std::string& AdFormat() const override { return Unit; }
        const std::string& NetworkName() const override { return Unit; }
        double Revenue() const override { return 0; }
        const std::string& RevenuePrecision() const override { return Unit; }
        std::string PrintInfo(const std::string&, std::string*) const override { return Unit; }
        std::string Unit;
    };
    auto& ads = Service<Managed<SingleAdsManager>>();
    ads._Adverts = &Network(true);
    std::vector<std::string> events;
    std::thread::id thread;
    ads.OnRewardedVideoCompletedSignal.Add([&](const std::string& placement) {
        events.push_back(placement);
        thread = std::this_thread::get_id();
    });
    ads.OnInterstitialFailedToDisplaySignal.Add(
        [&](const AdInfoRef& info) { events.push_back(info->AdUnitIdentifier()); });
    std::thread([&ads] {
        ads.OnRewardedVideoCompleted("Shop");
        ads.OnInterstitialFailedToDisplay(std::make_shared<Info>("first"));
        ads.OnInterstitialFailedToDisplay(std::make_shared<Info>("second"));
    }).join();
    Frame();
    EXPECT_THAT(events, ElementsAre("Shop", "first", "second"));
    EXPECT_EQ(thread, std::this_thread::get_id());

    ads.OnRewardedVideoCompleted("Shop"); // still pending when the service is destroyed
    DestroyImmediate(&ads.Owner());
    Frame();
    EXPECT_EQ(events.size(), 3u);
}

} // namespace velk
