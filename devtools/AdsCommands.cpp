#include <limits>

#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/services/LocalAnswers.h"
#include "framework/core/AGame.h"
#include "services/ads/IAds.h"

// Decides whether there are videos, and how they end.
namespace devtools
{
namespace
{

using namespace engine;

// The buttons immediately show whether there is a video.
void SetAds(bool areAvailable, bool areBroken, const std::string& viewer)
{
    LocalSettings::Set("ads", "fill", areAvailable);
    LocalSettings::Set("ads", "failNextDisplay", areBroken ? std::numeric_limits<int>::max() : 0);
    LocalSettings::Set("ads", "viewer", viewer);
    if (Ref<velk::IAds> ads = velk::AGame::Service<velk::IAds>())
        ads->UpdateRewardedVideoAvailability();
}

} // namespace

void AddAdsCommands(Driver& driver)
{
    driver.AddCommand("ads", "ads watch|cancel|fail|none|play", [](CommandWords& words, Json&) {
        const std::string option = words.Word("watch, cancel, fail, none or play");
        words.End();
        if (option == "watch" || option == "cancel")
            SetAds(true, false, option);
        else if (option == "play") // the script closes them itself
            SetAds(true, false, "");
        else if (option == "fail")
            SetAds(true, true, "");
        else if (option == "none")
            SetAds(false, false, "");
        else
            throw ArgumentError("expected watch, cancel, fail, none or play");
    });
}

} // namespace devtools
