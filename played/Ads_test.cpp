#include <set>

#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "engine/sound/Audio.h"
#include "framework/core/AGame.h"
#include "game/model/save/SaveData.h"
#include "played/PlayedGame.h"
#include "services/ads/AAdsManager.h"

namespace played
{

class ShownAds : public PlayedGame
{
protected:
    static bool IsBannerShown() { return Scenes::FindObject("BannerAd") != nullptr; }
    static velk::IAds& Ads() { return *velk::AGame::Service<velk::IAds>(); }
};

TEST_F(ShownAds, InterstitialsMuteTheGameAndCannotBeClosedAtOnce)
{
    game::SaveData::AppData()->MusicEnabled = false;
    ASSERT_TRUE(Ads().ShowInterstitialIfReady("Shop"));
    EXPECT_FALSE(Ads().ShowInterstitialIfReady("Shop"));
    Do("run 2");
    EXPECT_TRUE(Ads().IsInterstitialVisible());
    EXPECT_TRUE(Audio::Device().AreEffectsMuted());
    EXPECT_FALSE(Do("tree LocalAd/Close")["active"].As<bool>());

    Do("run 4");
    Do("tap LocalAd/Close");
    EXPECT_FALSE(Ads().IsInterstitialVisible());
    EXPECT_FALSE(Audio::Device().AreEffectsMuted());
    EXPECT_TRUE(Audio::Device().IsMusicMuted()); // as the player set it
    Do("run 1");
    EXPECT_TRUE(Ads().IsInterstitialReady());
}

TEST_F(ShownAds, TheBackKeyClosesOnlyTheAd)
{
    Do("tap EarningsBoard/Boost");
    Do("run 1");
    ASSERT_TRUE(Ads().ShowAppOpenIfReady("Start"));
    Do("run 1");
    Do("back"); // too early
    EXPECT_TRUE(Ads().IsAppOpenVisible());
    Do("run 5");
    Do("back");
    EXPECT_FALSE(Ads().IsAppOpenVisible());
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["SpeedUp"])");
    Do("back");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
}

TEST_F(ShownAds, AdsOfTheNetworkAreShownInTurn)
{
    LocalSettings::Set("ads", "duration", 1);
    std::set<std::string> headlines;
    for (int ad = 0; ad < 3; ++ad)
    {
        ASSERT_TRUE(Ads().ShowInterstitialIfReady("Shop"));
        Do("run 2");
        headlines.insert(Do("text LocalAd/Headline")["text"].AsText());
        Do("tap LocalAd/Close");
        Do("run 1");
    }
    EXPECT_EQ(headlines.size(), 3u);
}

TEST_F(ShownAds, TheBannerAppearsOnRequest)
{
    EXPECT_FALSE(IsBannerShown());
    EXPECT_TRUE(Ads().ShowBannerIfReady(velk::BannerPosition::Bottom, velk::BannerSize::Normal));
    EXPECT_TRUE(IsBannerShown());
    Ads().HideBanner(velk::BannerPosition::Bottom);
    EXPECT_FALSE(IsBannerShown());
}

TEST_F(ShownAds, ANewBannerAppearsAfterTheOldOneWasDestroyed)
{
    auto& manager = dynamic_cast<velk::AAdsManager&>(Ads());
    const auto show = [&manager] {
        return manager.ShowBannerIfReady(velk::BannerPosition::Bottom, velk::BannerSize::Normal);
    };
    EXPECT_TRUE(show());
    manager.HideBanner(velk::BannerPosition::Bottom);
    manager.DestroyBanner();
    EXPECT_TRUE(manager.PreloadBanner(velk::BannerPosition::Bottom, velk::BannerSize::Normal));
    EXPECT_TRUE(show());
    EXPECT_FALSE(IsBannerShown()); // it is still loading
    Do("run 1");
    EXPECT_TRUE(IsBannerShown());
}

} // namespace played
