#pragma once

#include "engine/core/Object.h"
#include "framework/core/versions/Version.h"

namespace velk
{

// The version as an asset, so that scenes can refer to it. It converts to a Version.
class GameVersion : public Asset
{
public:
    static void Describe(TypeBuilder<GameVersion>& type)
    {
        type.Base<Asset>().Field("Version", &GameVersion::Version).Field("storeID", &GameVersion::StoreID);
    }

    operator const velk::Version&() const { return Version; }

    velk::Version Version;
    std::string StoreID; // under which stores list the game
};

} // namespace velk
