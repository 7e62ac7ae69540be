#include "devtools/Driver.h"

namespace devtools
{

void AddAllCommands(Driver& driver)
{
    AddAppCommands(driver);
    AddSceneCommands(driver);
    AddTouchCommands(driver);
    AddModeCommands(driver);
    AddBoardCommands(driver);
    AddAdsCommands(driver);
    AddGuidanceCommands(driver);
    AddQuestCommands(driver);
    AddOfferCommands(driver);
    AddEventCommands(driver);
    AddStoreCommands(driver);
    AddSoundCommands(driver);
}

} // namespace devtools
