#include "engine/core/Scene.h"
#include "engine/sound/Audio.h"
#include "engine/ui/Button.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "framework/core/AGame.h"
#include "framework/data/currency/Currency.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "played/PlayedGame.h"
#include "services/ads/IAds.h"

namespace played
{
namespace
{

// When ads appear without the player asking for one.
class AdPolicy : public PlayedGame
{
protected:
    static bool IsAdShown() { return Scenes::FindObject("LocalAd") != nullptr; }
    static int Countdown() { return velk::AGame::Service<game::InterstitialDisplayManager>()->Countdown(); }
    // Players get interstitials once they have come back to offline earnings.
    void ComeBackOnce(const std::string& config)
    {
        Do("remote interstitial_config " + config);
        game::SaveData::AppData()->NumTimesOfflineEarningsPresented = 1;
        RestartGame();
    }
};

} // namespace

TEST_F(AdPolicy, NewPlayersSeeNoInterstitials)
{
    Do("run 400");
    EXPECT_FALSE(IsAdShown());
    EXPECT_EQ(Countdown(), -1) << "a countdown that ends in nothing";
}

TEST_F(AdPolicy, InterstitialsAreAnnouncedAndWaitForWindowsAndVideos)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":20,"CooldownAfterInter":60,"CooldownAfterGemsSpent":30})");
    Do("run 15");
    const int secondsLeft = Countdown();
    EXPECT_GT(secondsLeft, 2);
    EXPECT_EQ(Do("text AdCountdown/Number")["text"].AsText(), std::to_string(secondsLeft) + "s");
    Do("tap MainButtons/Shop");
    Do("run 60");
    EXPECT_FALSE(IsAdShown());
    Do("back");
    Do("run 1");
    EXPECT_FALSE(IsAdShown());
    Do("run 10");
    EXPECT_TRUE(IsAdShown());
    Do("run 6");
    Do("tap LocalAd/Close");
    Do("run 50");
    EXPECT_FALSE(IsAdShown());
    // Delays the next ad a little.
    velk::Currency::Instance()->SpendCurrency(velk::CurrencyID::Diamonds, 3);
    Do("run 25");
    EXPECT_FALSE(IsAdShown());
    Do("run 10");
    EXPECT_TRUE(IsAdShown());
    Do("run 6");
    Do("tap LocalAd/Close");

    Do("run 30");
    EXPECT_TRUE(velk::AGame::Service<velk::IAds>()->ShowRewardedVideoIfReady("Shop"));
    Do("run 6");
    Do("tap LocalAd/Close");
    Do("run 60");
    EXPECT_FALSE(IsAdShown()) << "no ad right after the player has watched one";
}

TEST_F(AdPolicy, InvalidCooldownsStillLeaveTimeToPlay)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":1,"CooldownAfterInter":0})");
    Do("log"); // clears the line that names the number
    Do("run 2");
    ASSERT_TRUE(IsAdShown());
    Do("run 6");
    Do("tap LocalAd/Close");
    Do("run 55");
    EXPECT_FALSE(IsAdShown());
}

// Phones often end games in the background. The server may have shortened the cooldown since the ad.
TEST_F(AdPolicy, AfterAnAdOnlyALongBreakBringsTheNextAtOnce)
{
    Do("unit 5");
    for (const auto& [cooldown, secondsAway, isAdExpected] :
         {std::tuple(3600, 200, true), {60, 200, false}, {60, 600, true}})
    {
        Do(fmt::format(R"(remote interstitial_config {{"CooldownOnGameLoaded":20,"CooldownAfterInter":{}}})",
                       cooldown));
        Do("background");
        _game.PassTime(secondsAway);
        RestartGame(true);
        Do("run 1");
        Do("tap OfflineEarnings/Frame/ClaimButton");
        Do("run 40");
        EXPECT_EQ(IsAdShown(), isAdExpected) << secondsAway;
        if (isAdExpected)
            Do("tap LocalAd/Close");
    }
}

// An ad that can't come isn't announced, and the network isn't asked for one all the time.
TEST_F(AdPolicy, NoCountdownIsShownWithoutAnAd)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":5})");
    Do("ads none");
    Do("run 4");
    EXPECT_EQ(Countdown(), -1);
    Do("run 20");
    EXPECT_EQ(Countdown(), -1);
    EXPECT_FALSE(IsAdShown());

    Do("ads play");
    for (int seconds = 0; seconds < 60 && Countdown() < 0; ++seconds)
        Do("run 1");
    EXPECT_GT(Countdown(), 5) << "it comes without a warning";
    Do("run 11");
    EXPECT_TRUE(IsAdShown());
}

// When two ads are on their way, only the one that was requested first is shown.
TEST_F(AdPolicy, OneAdAtATime)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":20})");
    Do("ads play");
    Do("run 1");
    velk::IAds& ads = *velk::AGame::Service<velk::IAds>();
    Do("tap EarningsBoard/Boost");
    Do("run 1");
    Do("tap SpeedUp/Frame/VideoButton");
    EXPECT_FALSE(ads.ShowInterstitialIfReady("Shop"));
    Do("run 1");
    EXPECT_TRUE(Audio::Device().IsMusicMuted());
    Do("run 6");
    Do("tap LocalAd/Close");
    Do("run 1");

    EXPECT_TRUE(ads.ShowInterstitialIfReady("Shop"));
    _driver.FindObject("SpeedUp/Frame/VideoButton").Get<Button>()->OnClick.Dispatch();
    Do("run 0.1");
    EXPECT_EQ(Do("text HintMessage")["text"].As<std::string>(), "Not ready yet. Try again later!");
    Do("run 1");
    EXPECT_TRUE(Audio::Device().IsMusicMuted());
}

// The window closes with the reward, and the ad stays until the player closes it.
TEST_F(AdPolicy, NothingOpensBeneathAVideoThatHasPaid)
{
    Do(R"(remote big_sale_config {"Enabled":true,"TriggerChance":1,"MinUnitLevel":1})");
    RestartGame();
    Do("ads play");
    Do("tap MainButtons/Buy");
    Do("run 1");
    Do("give XP 60"); // a new level
    Do("tap BigSale/Frame/VideoRewardButton");
    Do("run 10");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    Do("tap LocalAd/Close");
    Do(R"(until {"windows": ["LevelUp"]} 3)");
}

TEST_F(AdPolicy, NothingOpensBeneathTheAdAfterAnAbsence)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":5,"TriggerType":1})"); // ads come when the last window closes
    Do("unit 5");
    Do("run 6");
    Do("sleep 600");
    Do("run 1");
    Do("tap OfflineEarnings/Frame/ClaimButton");
    Do("give XP 60"); // a new level
    Do("run 4");
    EXPECT_TRUE(IsAdShown());
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
}

TEST_F(AdPolicy, AdsWaitUntilAModeChangeHasFinished)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":10})");
    Do("run 9");
    ASSERT_LT(Countdown(), 3);
    Do("mode event food");
    double seconds = 0;
    for (; !game::MainScreenController::Instance()->Ready(); seconds += 0.1)
    {
        Do("run 0.1");
        EXPECT_FALSE(IsAdShown());
    }
    EXPECT_GT(seconds, 1);
    Do("run 4");
    EXPECT_TRUE(IsAdShown());
}

// From the fifth car on there is a banner on the main screen, and in windows that leave room for it.
TEST_F(AdPolicy, TheBannerCoversNothing)
{
    DeviceProfile phone = Screen::Profile();
    phone.Size.y = 2400;
    phone.Bottom = 60; // phones with a gesture bar are tall
    Screen::SetProfile(phone);
    const auto bannerBelow = [&](const char* lowest) {
        SceneObject* ad = Scenes::FindObject("BannerAd");
        if (!ad || !ad->IsActive())
            return false;
        const SceneObject& above = _driver.FindObject(lowest);
        const Rect shown = ScreenRectOf(above, Canvas::Of(above)->WorldCamera());
        const Rect strip = ScreenRectOf(ad->Child(0), nullptr);
        EXPECT_FLOAT_EQ(strip.Min.y, phone.Bottom);
        EXPECT_GE(shown.Min.y, strip.Max().y) << lowest;
        return true;
    };
    const auto isShownIn = [&](const char* button, const char* frame) {
        Do(std::string("tap ") + button);
        Do("run 1");
        const bool isShown = bannerBelow(frame);
        Do("back");
        Do("run 1");
        return isShown;
    };
    EXPECT_FALSE(isShownIn("MainButtons/Shop", "Shop/Frame"));
    EXPECT_FALSE(bannerBelow("MainButtons/Shop"));
    Do("unit 5");
    game::GameMode::Current()->Economy().SetLifetimeLastUnitLevelDiscovered(5);
    EXPECT_TRUE(isShownIn("MainButtons/Shop", "Shop/Frame"));
    EXPECT_TRUE(isShownIn("MainButtons/Tune", "Upgrades/Frame"));
    EXPECT_FALSE(isShownIn("PlayerHud/Settings", "PlayerProfile/Frame"));
    EXPECT_TRUE(bannerBelow("MainButtons/Shop"));
}

TEST_F(AdPolicy, TheBannerReturnsAfterTheLastLevelUpWindow)
{
    Do("unit 5");
    game::GameMode::Current()->Economy().SetLifetimeLastUnitLevelDiscovered(5);
    Do("give XP 50");
    for (const bool isLast : {false, true})
    {
        Do(R"(until {"windows": ["LevelUp"]} 4)");
        Do("run 1");
        Do("tap LevelUp/Hero/Continue");
        Do("run 0.8");
        EXPECT_EQ(Scenes::FindObject("BannerAd") != nullptr, isLast);
    }
}

} // namespace played
