#include "engine/core/Scene.h"
#include "engine/ui/InputField.h"
#include "game/model/save/SaveData.h"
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
    const auto tap = [this](const char* target)
    {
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

    EXPECT_FALSE(velk::ConsentManager::PersonalizedAdsConsentReceived());
    tap("PlayerProfile/Frame/AdConsent");
    tap("NetworkConsent/Frame/Accept");

    StartAgain();
    EXPECT_TRUE(velk::ConsentManager::PersonalizedAdsConsentReceived());
    EXPECT_FALSE(game::SaveData::AppData()->MusicEnabled);
    EXPECT_EQ(game::SaveData::AppData()->PlayerName(), guest + "!");
}

} // namespace played
