#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/CrossPromoAds.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/meta/crosspromo/InjectedCrossPromoContext.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowID.h"
#include "played/PlayedGame.h"
#include "services/ads/managers/PriorityAdsManager.h"
#include "services/store/LocalStore.h"

namespace played
{
namespace
{

using namespace game;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr const char* Clip = "CornerVideo/Screen/Clip";
constexpr int Prize = 10; // diamonds for the first game of the list

// Ads for other games of the same maker, and the reward for trying one.
class CrossPromotion : public PlayedGame
{
protected:
    void SkipBeginnerPhase() { Do("unit 9"); } // newcomers see no clips
    bool IsActive(const std::string& path) { return Do("tree " + path + " 0")["active"].As<bool>(); }
    std::string Window() { return Do("state")["windows"][0].Or(std::string()); }
    static Ref<CrossPromotionManager> Manager() { return velk::AGame::Service<CrossPromotionManager>(); }
    static std::vector<std::string>& LinksOpened()
    {
        return dynamic_cast<velk::LocalStore&>(Device<ILinks>()).Opened;
    }

    // Opens it as an ad would, with the pictures that have loaded so far.
    void OpenAd()
    {
        MergerGame::WindowMgr()->OpenWindowOnRoot(
            WindowID::InjectedCrossPromo,
            InjectedCrossPromoContext{Manager()->GetCrossPromotionResourcePackage(), "_lowFunds", true,
                                      true});
        Do("run 0.2");
    }
    void TapTwice(const std::string& path)
    {
        auto& button = *_driver.FindObject(path).Get<Button>();
        button.OnClick.Dispatch();
        button.OnClick.Dispatch();
    }
    // The player is away while it is installed.
    void InstallWhileAway(const char* package)
    {
        LocalPackageQuery::Install(package);
        Do("sleep 60");
        Do("run 2");
    }
    // There is enough money for one, but not for another.
    void BuyLastAffordableCar()
    {
        Currency::Instance()->SetCoins(GameMode::Current()->Economy().GetUnitCoinPrice(1).Value);
        Do("run 0.1");
        Do("tap Buy");
    }
    void SleepUntilNextEventStep()
    {
        Do("sleep " + std::to_string(Do("state")["event"]["seconds"].As<double>() - 0.5));
        Do("run 2");
    }
    void Claim()
    {
        ASSERT_EQ(Window(), WindowID::ClaimCrossPromo);
        Do("tap ClaimCrossPromo/Hero/Continue");
        Do("run 1");
    }
};

} // namespace

TEST_F(CrossPromotion, ClipsShownToIdlePlayersOpenTheStoreAndPayOnReturn)
{
    SkipBeginnerPhase();
    const double before = Diamonds();
    Do("run 58");
    EXPECT_FALSE(IsActive(Clip));
    Do("run 5");
    EXPECT_TRUE(IsActive(Clip));

    Do("store play");
    Do(std::string("tap ") + Clip);
    Do("run 30"); // the game is paused meanwhile
    EXPECT_EQ(Diamonds(), before);
    Do("tap StorePage/Install");
    Do("tap StorePage/Back");
    Do("run 2");
    EXPECT_FALSE(IsActive("CornerVideo/Screen"));
    Claim();
    EXPECT_EQ(Diamonds(), before + Prize);
    EXPECT_THAT(
        LinksOpened(),
        ElementsAre("market://details?id=com.example.periglub&referrer=utm_medium%3DVideoAd%26utm_source%3D"
                    "Video_CP;cars;periglub_clip;periglub_line"));
    RestartGame();
    Do("sleep 60");
    EXPECT_EQ(Window(), "");
    EXPECT_EQ(Diamonds(), before + Prize);
}

// Once its reward is promised, a game is no longer shown.
TEST_F(CrossPromotion, OffersOutlastATapWithoutAConnection)
{
    const auto tap = [this](const std::string& button, bool isOnline) {
        LocalSettings::Set("network", "reachable", isOnline);
        Do("tap " + button);
        Do("run 0.5");
        return LinksOpened().size();
    };
    SkipBeginnerPhase();
    Do("run 63");
    EXPECT_EQ(tap(Clip, false), 0u);
    EXPECT_EQ(Do("text HintMessage")["text"].As<std::string>(), "No internet connection!");
    EXPECT_EQ(tap(Clip, true), 1u);

    Do("run 2");
    Do("back");
    OpenAd();
    Do("run 1");
    EXPECT_EQ(tap("InjectedCrossPromo/Store/Download", false), 1u);
    EXPECT_EQ(tap("InjectedCrossPromo/Store/Download", true), 2u);
}

TEST_F(CrossPromotion, ClipsCanBeTappedRightAfterSomethingElse)
{
    SkipBeginnerPhase();
    Do("run 75"); // at first, taps don't hide a clip
    Do("tap slot:0");
    Do("run 0.5");
    Do(std::string("tap ") + Clip);
    EXPECT_EQ(LinksOpened().size(), 1u);
}

// The phone may end the game at any moment.
TEST_F(CrossPromotion, PromisedRewardsArePaidOnceDespiteKills)
{
    const double before = Diamonds();
    OpenAd();
    Do("tap InjectedCrossPromo/Store/Download");
    RestartGame(true);
    Do("run 2");
    EXPECT_EQ(Window(), "") << "it isn't installed yet";

    LocalPackageQuery::Install("com.example.periglub");
    RestartGame(true);
    Do("run 2");
    for (const bool isKilled : {true, false})
    {
        EXPECT_EQ(Window(), WindowID::ClaimCrossPromo);
        RestartGame(isKilled);
        Do("run 2");
        EXPECT_EQ(Diamonds(), before) << "the player never closed the window";
    }
    Claim();
    EXPECT_EQ(Diamonds(), before + Prize);
    RestartGame(true);
    Do("run 2");
    EXPECT_EQ(Window(), "");
    EXPECT_EQ(Diamonds(), before + Prize);
}

TEST_F(CrossPromotion, KeepsItsPromiseForAGameThatIsNoLongerPromoted)
{
    const double before = Diamonds();
    OpenAd();
    Do("tap InjectedCrossPromo/Store/Download");
    LocalPackageQuery::Install("com.example.periglub");
    Do("remote cross_promo_order []");
    RestartGame(true);
    Do("run 2");
    EXPECT_EQ(Do("text ClaimCrossPromo/Hero/Name")["text"].AsText(), "Periglub");
    Claim();
    EXPECT_EQ(Diamonds(), before + Prize);
}

TEST_F(CrossPromotion, PaysOnceEvenIfInstallationsCannotBeChecked)
{
    LocalSettings::Set("packages", "com.example.periglub", Json(nullptr));
    const double before = Diamonds();
    OpenAd();
    Do("tap InjectedCrossPromo/Store/Download");
    Do("run 4");
    Claim();
    Do("sleep 60");
    EXPECT_EQ(Window(), "");
    EXPECT_EQ(Diamonds(), before + Prize);
}

TEST_F(CrossPromotion, LongVisitsToTheStoreEndWithWelcomeBackAlone)
{
    SkipBeginnerPhase();
    Do("run 3");
    Do("drag slot:0 track");
    Do("store play");
    OpenAd();
    Do("tap InjectedCrossPromo/Store/Download");
    Do("sleep 600");
    Do("run 3");
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["OfflineEarnings"])");
}

TEST_F(CrossPromotion, DoubleTapsOpenOnlyOnePage)
{
    SkipBeginnerPhase();
    OpenAd();
    TapTwice("InjectedCrossPromo/Store/Download");
    Do("run 4");
    EXPECT_EQ(LinksOpened().size(), 1u);
    EXPECT_EQ(Window(), WindowID::InfoMessage) << "the reward waits for the installation";
    InstallWhileAway("com.example.periglub");
    Do("back");
    Do("run 1");
    Claim();
    Do("run 3"); // after the minute's absence the clip is due
    TapTwice(Clip);
    Do("run 4");
    EXPECT_EQ(LinksOpened().size(), 2u);

    Do(R"(remote cross_promo_vid_config {"enabled": false})");
    RestartGame();
    Do("run 3");
    TapTwice("OtherGame/Game");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["InjectedCrossPromo"])");
}

TEST_F(CrossPromotion, AdsCanBeClosedEvenIfPicturesFailToLoad)
{
    const auto picture = [this] {
        return _driver.FindObject("InjectedCrossPromo/Picture").Get<Image>()->GetSprite();
    };
    Manager()->GetCrossPromotionResourcePackage()->PredownloadedSprites = {};
    LocalSettings::Set("http", "delay", 2.0);
    OpenAd();
    EXPECT_TRUE(IsActive("InjectedCrossPromo/Cover"));
    Do("tap InjectedCrossPromo/Exit/Close");
    Do("run 1");
    EXPECT_EQ(Window(), "");

    // The pictures requested by the first opening arrive while the window shows another game.
    LocalSettings::Set("http", "failNext", 2);
    OpenAd();
    Do("run 1.5");
    EXPECT_EQ(picture(), nullptr);
    Do("run 20");
    EXPECT_TRUE(IsActive("InjectedCrossPromo/Cover"));
    Do("back");
    Do("run 1");
    EXPECT_EQ(Window(), "");
}

TEST_F(CrossPromotion, ClipsSpareNewPlayersAndPauseAfterBeingClosed)
{
    Do("run 66");
    EXPECT_FALSE(IsActive(Clip));
    SkipBeginnerPhase();
    Do("run 11");
    EXPECT_TRUE(IsActive(Clip));
    Do("tap CornerVideo/Screen/Close");
    Do("run 280");
    EXPECT_FALSE(IsActive(Clip));
    EXPECT_EQ(LinksOpened().size(), 0u);
    Do("run 30");
    EXPECT_TRUE(IsActive(Clip));
}

// Soccer has its own buttons, with a corner of its own.
TEST_F(CrossPromotion, ClosedClipsStayAwayInOtherThemesToo)
{
    SkipBeginnerPhase();
    Do("run 66");
    Do("tap CornerVideo/Screen/Close");
    Do("mode event soccer");
    Do("run 80");
    EXPECT_FALSE(IsActive(std::string("SoccerButtons/") + Clip));
    Do("run 240");
    Do("tap CornerVideo/Screen/Close");
    Do("mode cars");
    Do("run 80");
    EXPECT_FALSE(IsActive(std::string("FeatureButtons/") + Clip));
}

// Even if it was only installed or promised after the ad was prepared or shown.
TEST_F(CrossPromotion, InstalledGamesAreNotAdvertised)
{
    Do(R"(remote cross_promo_vid_config {"enabled": false})");
    RestartGame();
    Do("run 3");
    Do("tap OtherGame/Game");
    Do("run 1");
    Do("store install");
    Do("tap InjectedCrossPromo/Store/Download");
    Do("run 4");
    Claim();
    EXPECT_FALSE(IsActive("OtherGame/Game"));
    OpenAd();
    EXPECT_EQ(Do("text InjectedCrossPromo/Store/Name")["text"].As<std::string>(), "Teeterbun");
}

TEST_F(CrossPromotion, FailedClipsGiveWayToTheNextGame)
{
    SkipBeginnerPhase();
    const auto isShown = [this] {
        return _driver.FindObject("CornerVideo/Screen").Get<CanvasGroup>()->Alpha() > 0 && IsActive(Clip);
    };
    LocalSettings::Set("video", "failNext", 1);
    Do("run 65");
    EXPECT_FALSE(isShown());
    LocalSettings::Set("video", "delay", 100000.0);
    Do("run 180");
    EXPECT_FALSE(isShown());
    LocalSettings::Set("video", "delay", 0.5);
    Do("run 180");
    EXPECT_TRUE(isShown());
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
}

TEST_F(CrossPromotion, GamesTakeTurnsEvenAfterAWrongDate)
{
    SkipBeginnerPhase();
    SaveData::AppData()->CrossPromoVidPackageIndex = 0;
    SaveData::AppData()->CrossPromoVidExposureStart = Time::UtcNow() + TimeSpan::FromDays(365);
    Do("run 65");
    EXPECT_TRUE(IsActive(Clip));
    Do("run 60");
    EXPECT_FALSE(IsActive(Clip));
}

TEST_F(CrossPromotion, InvalidGamesAndRewardsAreIgnored)
{
    SkipBeginnerPhase();
    const std::vector<std::pair<std::string, std::vector<std::string>>> lists{
        {R"(cross_promo_order {"a": 1})", {}},
        {R"(cross_promo_order [{"ID": "cars"}, {"ID": "nowhere"}, {"ID": "zoo"}])", {"Pluckadish 0"}},
        {R"(cross_promo_order [{"ID": "zoo", "RewardCurrencyType": 99, "RewardCurrencyAmount": 5}])",
         {"Pluckadish 0"}},
        {R"(cross_promo_order [{"ID": "zoo", "RewardCurrencyType": 2, "RewardCurrencyAmount": -5}])",
         {"Pluckadish 0"}},
        {"cross_promotion_store_urls_dict 7", {}},
    };
    for (const auto& [remote, expected] : lists)
    {
        SCOPED_TRACE(remote);
        Do("remote " + remote);
        RestartGame();
        Do("run 65");
        std::vector<std::string> games;
        for (const auto& package : Manager()->CrossPromotionResourcePackages())
            games.push_back(package->Name + " " + std::to_string(package->HasReward()));
        EXPECT_EQ(games, expected);
        EXPECT_EQ(IsActive(Clip), !expected.empty());
        Do("log"); // clears the lines that name the mistakes
    }
}

TEST_F(CrossPromotion, WithoutClipsAButtonCyclesThroughTheGames)
{
    const auto icon = [this]() -> const Sprite* {
        const SceneObject& game = _driver.FindObject("OtherGame/Game/Icon");
        return game.IsActive() ? game.Get<Image>()->GetSprite() : nullptr;
    };
    Do(R"(remote cross_promo_vid_config {"enabled": false})");
    RestartGame();
    Do("run 3");
    EXPECT_FALSE(IsActive("CornerVideo"));
    const Sprite* first = icon();
    EXPECT_NE(first, nullptr);
    Do("run 50");
    EXPECT_EQ(icon(), first);
    Do("run 10");
    EXPECT_EQ(icon(), nullptr);
    Do("run 120");
    EXPECT_NE(icon(), nullptr);
    EXPECT_NE(icon(), first);

    Do("tap OtherGame/Game");
    Do("run 1");
    EXPECT_EQ(Do("text InjectedCrossPromo/Store/Name")["text"].As<std::string>(), "Teeterbun");
    Do("tap InjectedCrossPromo/Exit/Close");
    Do("run 1");
    RestartGame(true);
    Do("run 3");
    Do("tap OtherGame/Game");
    Do("run 1");
    EXPECT_EQ(Do("text InjectedCrossPromo/Store/Name")["text"].As<std::string>(), "Teeterbun")
        << "it continues where it was";
}

TEST_F(CrossPromotion, PlayersShortOfCoinsOccasionallySeeAnotherGame)
{
    Do("remote popup_delay_seconds 420");
    RestartGame();
    Do("run 1");
    BuyLastAffordableCar();
    Do("run 5");
    EXPECT_EQ(Window(), "") << "not in the first minutes";
    Do("run 420");
    LocalSettings::Set("network", "reachable", false);
    BuyLastAffordableCar();
    Do("run 5");
    EXPECT_EQ(Window(), "") << "not without a connection, when its pictures may never come";
    LocalSettings::Set("network", "reachable", true);
    Manager()->GetPreloadedCrossPromotionPackage()->PredownloadedSprites = {}; // they failed to load
    BuyLastAffordableCar();
    Do("run 5");
    EXPECT_EQ(Window(), "") << "not before its pictures are there";
    BuyLastAffordableCar();
    Do("press slot:0");
    Do("run 5");
    EXPECT_EQ(Window(), "") << "not while a car is held";
    Do("lift");
    BuyLastAffordableCar();
    Do("run 3");
    EXPECT_EQ(Window(), "");
    Do("run 1");
    EXPECT_EQ(Window(), WindowID::InjectedCrossPromo);
    Do("back");
    Do("run 1");
    BuyLastAffordableCar();
    Do("run 5");
    EXPECT_EQ(Window(), "") << "and not again at once";
}

TEST_F(CrossPromotion, AdsForOtherGamesNeverCoverAVideo)
{
    Do("remote popup_delay_seconds 2");
    RestartGame();
    Do("ads watch");
    Do("run 3");
    BuyLastAffordableCar();
    Do("tap EarningsBoard/Boost");
    Do("run 1");
    Do("tap SpeedUp/Frame/VideoButton");
    Do("run 8");
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["SpeedUp"])");
    EXPECT_GT(Do("state")["timers"]["maindouble_speed"].Or(0.), 100);
}

TEST_F(CrossPromotion, EventsAdvertiseTheirFullGame)
{
    constexpr const char* Invitation = "DownloadEventFullGameVersion";
    Do(R"(remote event_priority_order ["reef"])");
    DisableOfflineFailsafe();
    Do("ads none");
    Do("unit Events");
    Do("run 1");
    SleepUntilNextEventStep();
    Do("tap EventButton");
    Do(R"(until {"mode": "short_event"} 10)");
    Do("run 2");

    MergeNewUnit(5);
    Do("run 1");
    DismissReport();
    ASSERT_EQ(Window(), Invitation);
    EXPECT_EQ(Do("text DownloadEventFullGameVersion/Frame/Name")["text"].As<std::string>(), "Periglub");
    Do("tap DownloadEventFullGameVersion/Frame/Close");
    Do("run 1");
    const CanvasGroup& button = *_driver.FindObject("FullGame").Get<CanvasGroup>();
    for (const bool isInstalled : {true, false})
    {
        LocalSettings::Set("packages", "com.example.periglub", isInstalled);
        Do("sleep 60");
        EXPECT_EQ(button.Alpha(), isInstalled ? 0 : 1);
    }
    Do("tap FullGame");
    Do("back"); // too early: the window is still opening
    Do("run 1");
    ASSERT_EQ(Window(), Invitation) << "the button stays for those who think again";
    Do("tap DownloadEventFullGameVersion/Frame/Download");
    Do("run 2");
    EXPECT_THAT(LinksOpened(), ElementsAre(HasSubstr("cars_EventInProgress_CP")));

    SleepUntilNextEventStep();
    Do(R"(until {"windows": ["EventOver"]} 30)");
    Do("run 1");
    const double before = Diamonds();
    Do("tap EventOver/Frame/CrossPromoButton");
    Do("run 3");
    EXPECT_EQ(LinksOpened().size(), 2u);
    EXPECT_EQ(Diamonds(), before + 30) << "the event's own reward doesn't depend on it";
}

TEST_F(CrossPromotion, ClosingCanBeDelayedByACountdown)
{
    Do("remote should_injected_ad_use_countdown true");
    RestartGame();
    Do("run 2");
    OpenAd();
    Do("run 4");
    Do("back");
    Do("run 0.5");
    EXPECT_EQ(Window(), WindowID::InjectedCrossPromo);
    Do("run 1");
    Do("back");
    Do("run 0.5");
    EXPECT_EQ(Window(), "");
}

// Next to other networks, in a manager that handles several.
TEST_F(CrossPromotion, ReplacesInterstitialsAfterAFewOfOtherNetworks)
{
    Do("remote cross_promo_cooldown_num_ads 2");
    RestartGame();
    SceneObject& network = SceneObject::New("OurGames");
    auto& interstitials = network.Add<CrossPromoInterstitialAds>();
    auto& bundle = network.Add<CrossPromoAds>();
    auto& ads = SceneObject::New("SeveralNetworks").Add<velk::PriorityAdsManager>();
    ads.FirstPriority = {&bundle};
    std::string seen;
    interstitials.OnVisibleChangeSignal.Add([&](bool isVisible) { seen += isVisible ? "shown " : "gone "; });
    Do("run 2");

    EXPECT_FALSE(ads.IsInterstitialReady());
    interstitials.OnAdShown("Shop");
    interstitials.OnAdShown("Shop");
    EXPECT_TRUE(ads.IsInterstitialReady());
    EXPECT_TRUE(ads.ShowInterstitialIfReady("Shop"));
    EXPECT_FALSE(ads.IsInterstitialReady());
    Do("run 1");
    EXPECT_EQ(Window(), WindowID::InjectedCrossPromo);
    Do("back");
    Do("run 3");
    EXPECT_EQ(seen, "shown gone ");
    EXPECT_FALSE(ads.IsInterstitialReady()) << "others come first";
    interstitials.OnAdShown("Shop");
    interstitials.OnAdShown("Shop");
    EXPECT_FALSE(ads.IsInterstitialReady()) << "the last one has only just closed";
    Do("run 60");
    EXPECT_TRUE(ads.IsInterstitialReady()) << "the next game is prepared";
}

} // namespace played
