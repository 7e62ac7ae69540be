#include "engine/core/Scene.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/core/AGame.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

// When ads come by themselves.
class AdPolicy : public PlayedGame
{
protected:
    static bool IsAdShown() { return Scenes::FindObject("LocalAd") != nullptr; }
    static int Countdown() { return velk::AGame::Service<game::InterstitialDisplayManager>()->Countdown(); }
    // Who came back once to offline earnings gets interstitials.
    void ComeBackOnce(const std::string& config)
    {
        Do("remote interstitial_config " + config);
        game::SaveData::AppData()->NumTimesOfflineEarningsPresented = 1;
        StartAgain();
    }
};

} // namespace

TEST_F(AdPolicy, ANewPlayerIsLeftInPeace)
{
    Do("run 400");
    EXPECT_FALSE(IsAdShown());
    EXPECT_EQ(Countdown(), -1) << "a countdown that ends in nothing";
}

TEST_F(AdPolicy, AnInterstitialIsAnnouncedAndWaitsBehindWindowsAndVideos)
{
    ComeBackOnce(R"({"CooldownOnGameLoaded":20,"CooldownAfterInter":60})");
    Do("run 15");
    const int left = Countdown();
    EXPECT_GT(left, 2);
    EXPECT_EQ(Do("text AdCountdown/Number")["text"].AsText(), std::to_string(left) + "s");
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
    Do("run 15");
    EXPECT_TRUE(IsAdShown());
}

// The banner stands where a window leaves it room, from the second car on.
TEST_F(AdPolicy, TheBannerCoversNothing)
{
    const auto banner = []
    {
        SceneObject* ad = Scenes::FindObject("BannerAd");
        return ad && ad->IsActive() ? ad : nullptr;
    };
    const auto visit = [&](const char* button, const char* frame)
    {
        Do(std::string("tap ") + button);
        Do("run 1");
        if (SceneObject* ad = banner())
        {
            const SceneObject& window = _driver.FindObject(frame);
            const Rect shown = ScreenRectOf(window, Canvas::Of(window)->WorldCamera());
            EXPECT_GE(shown.Min.y, ScreenRectOf(ad->Child(0), nullptr).Max().y) << frame;
        }
        const bool isShown = banner();
        Do("back");
        Do("run 1");
        EXPECT_FALSE(banner()) << "the main screen has no room for it";
        return isShown;
    };
    EXPECT_FALSE(visit("MainButtons/Shop", "Shop/Frame"));
    Do("unit 2");
    game::GameMode::Current()->Economy().SetLifetimeLastUnitLevelDiscovered(2);
    EXPECT_TRUE(visit("MainButtons/Shop", "Shop/Frame"));
    EXPECT_TRUE(visit("MainButtons/Tune", "Upgrades/Frame"));
}

} // namespace played
