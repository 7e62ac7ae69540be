#include "game/shell/windows/StoreListing.h"

#include "engine/services/Device.h"
#include "engine/services/ILinks.h"
#include "framework/core/versions/GameVersion.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

std::string StoreListing::GetURL()
{
    return "market://details?id=" + MergerGame::Version()->StoreID;
}

void StoreListing::OpenPage(std::string link, const std::string& medium, const std::string& source)
{
    if (link.empty())
        return;
    if (link.find("referrer") == std::string::npos)
        link += "&referrer=utm_medium%3D" + medium + "%26utm_source%3D" + source;
    Device<ILinks>().Open(link);
}

const std::string& StoreListing::OwnName()
{
    return GameMode::Main()->GameModeSkin()->EventGameModePrefix;
}

} // namespace game
