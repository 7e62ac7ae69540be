#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Localize.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "played/PlayedGame.h"
#include "services/consent/ConsentManager.h"

namespace played
{

// The player's name and settings, changed by touch.
class Profile : public PlayedGame
{
};

TEST_F(Profile, KeepsNameAndSettings)
{
    const auto tap = [this](const char* target) {
        Do(std::string("tap ") + target);
        Do("run 1");
    };
    const std::string guest = game::SaveData::AppData()->PlayerName();
    tap("PlayerHud/Settings");
    tap("PlayerProfile/Frame/Music/Switch");
    EXPECT_FALSE(game::SaveData::AppData()->MusicEnabled);

    tap("PlayerProfile/Frame/EditName");
    for (InputField* field : Scenes::FindComponents<InputField>())
        field->SetText(guest + "!");
    tap("ChangeName/Frame/OkButton");
    EXPECT_EQ(game::SaveData::AppData()->PlayerName(), guest + "!");
    EXPECT_EQ(Do("text PlayerHud/Player/Name")["text"].As<std::string>(), guest + "!");
    tap("PlayerProfile/Frame/EditName");
    tap("ChangeName/Frame/Close");
    EXPECT_EQ(game::SaveData::AppData()->PlayerName(), guest + "!") << "nothing was changed";

    EXPECT_FALSE(velk::ConsentManager::PersonalizedAdsConsentReceived());
    tap("Links/AdConsent");
    tap("NetworkConsent/Frame/Accept");

    RestartGame();
    EXPECT_TRUE(velk::ConsentManager::PersonalizedAdsConsentReceived());
    EXPECT_FALSE(game::SaveData::AppData()->MusicEnabled);
    EXPECT_EQ(game::SaveData::AppData()->PlayerName(), guest + "!");
}

// "OK" keeps what was chosen, and what wasn't changed.
TEST_F(Profile, TheAvatarCanChangeWithoutANewName)
{
    const auto tap = [this](const char* target) {
        Do(std::string("tap ") + target);
        Do("run 1");
    };
    const std::string guest = game::SaveData::AppData()->PlayerName();
    tap("PlayerHud/Player");
    for (const char* answer : {"Close", "OkButton"})
    {
        tap("PlayerProfile/Frame/EditName");
        tap("ChangeName/Frame/Second");
        tap((std::string("ChangeName/Frame/") + answer).c_str());
        EXPECT_EQ(Do("state")["windows"].Write(), R"(["PlayerProfile"])") << answer;
        EXPECT_EQ(game::SaveData::AppData()->AvatarType() == game::AvatarType::Female, answer[0] == 'O')
            << answer;
        EXPECT_EQ(game::SaveData::AppData()->PlayerName(), guest) << answer;
    }
}

// The tick marks the current choice, not the previous one.
TEST_F(Profile, TicksTheLanguageInUse)
{
    Do("tap PlayerHud/Settings");
    Do("run 1");
    Do("tap Links/Language");
    Do("run 1");
    for (const std::string language : {"German", "Arabic", "English"})
    {
        Do("tap Language/Frame/" + language);
        Do("run 0.5");
        EXPECT_EQ(Localization::CurrentLanguage(), language);
        EXPECT_EQ(MiddleOf("Language/Frame/Selection"), MiddleOf("Language/Frame/" + language));
    }
}

// The bar begins beside the player's picture, at the level.
TEST_F(Profile, FillsTheBarFromWhereReadingBegins)
{
    const auto middleOf = [this](const std::string& object) {
        const Json rect = Do("tree PlayerProfile/Frame/" + object)["rect"];
        return rect[0].As<double>() + rect[2].As<double>() / 2;
    };
    Do("give XP 10");
    for (const std::string language : {"English", "Arabic"})
    {
        Localization::SetCurrentLanguage(language);
        Do("tap PlayerHud/Settings");
        Do("run 1");
        const double level = middleOf("LevelBar/Level"), filled = middleOf("LevelBar/Area/Progress");
        const bool isToTheRight = language == "English";
        EXPECT_EQ(level > middleOf("Avatar"), isToTheRight) << language;
        EXPECT_EQ(filled > level, isToTheRight) << language;
        EXPECT_EQ(middleOf("LevelBar") > filled, isToTheRight) << language;
        Do("back");
        Do("run 1");
    }
}

// With the names that the theme's shop uses.
TEST_F(Profile, ShowsUpgradesWithTheThemesNamesAndIcons)
{
    Do("mode event food");
    Do("run 2");
    const std::pair<int, const char*> names[] = {{0, "Belt earnings"}, {1, "Belt earnings, level 1"}};
    for (const auto& [level, name] : names)
    {
        game::GameMode::Current()->Economy().SetShopUpgradeLevel(game::UpgradeType::Track, level);
        Do("tap PlayerHud/Settings");
        Do("run 1");
        EXPECT_EQ(Do("text PlayerProfile/Frame/TrackUpgrade/Name")["text"].As<std::string>(), name);
        EXPECT_EQ(_driver.FindObject("TrackUpgrade/Icon").Get<Image>()->GetSprite(),
                  game::GameMode::Current()->GameModeSkin()->GetUpgradeIconByType(game::UpgradeType::Track));
        Do("back");
        Do("run 1");
    }
}

// The money is drawn in the window layers, but its place is among the buttons on the main screen.
TEST_F(Profile, ShrinksWithTheInterface)
{
    const auto widthOf = [this](const std::string& object) {
        return Do("tree " + object)["rect"][2].As<double>();
    };
    const std::vector<std::string> buttons = {"PlayerHud/Settings", "MainButtons/Shop", "QuestsButton"};
    std::vector<double> widths;
    for (const std::string& button : buttons)
        widths.push_back(widthOf(button));
    Do("remote ui_scale 0.8");
    for (const int delay : {0, 1}) // seconds until the server answers
    {
        _game.PassTime(12 * 3600); // the last fetched values have expired
        Do("restart");
        LocalSettings::Set("remote", "delay", delay);
        Do(R"(until {"screen": "Main"} 10)");
        Do("run 1");
        for (size_t i = 0; i < buttons.size(); ++i)
            EXPECT_NEAR(widthOf(buttons[i]), widths[i] * 0.8, 1) << buttons[i];
        Do("tap PlayerHud/Settings");
        Do("run 1");
        EXPECT_NEAR(widthOf("PlayerProfile/Frame"), 912 * 0.8, 1);
    }

    Do("remote ui_scale 0"); // the game would be unplayable
    RestartGame();
    Do("run 1");
    EXPECT_NEAR(widthOf("MainButtons/Shop"), widths[1], 1);
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

} // namespace played
