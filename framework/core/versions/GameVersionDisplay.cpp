#include "framework/core/versions/GameVersionDisplay.h"

#include "engine/core/SceneObject.h"
#include "engine/ui/Text.h"
#include "framework/core/AGame.h"

namespace velk
{

void GameVersionDisplay::Describe(TypeBuilder<GameVersionDisplay>& type)
{
    type.Base<Component>()
        .Field("VersionDepth", &GameVersionDisplay::VersionDepth)
        .Field("Prefix", &GameVersionDisplay::Prefix)
        .Field("ZeroFormatting", &GameVersionDisplay::ZeroFormatting)
        .Field("UseCurrentVersion", &GameVersionDisplay::UseCurrentVersion)
        .Field("Version", &GameVersionDisplay::Version);
}

void GameVersionDisplay::OnCreate()
{
    _versionTextField = Get<AText>();
}

void GameVersionDisplay::OnStart()
{
    const Ref<GameVersion> shown = UseCurrentVersion ? AGame::Instance()->GameVersion : Version;
    SetVersion(shown ? shown->Version : velk::Version());
}

void GameVersionDisplay::SetVersion(const velk::Version& version)
{
    _versionTextField->SetText(version.GetString(VersionDepth, Prefix, ZeroFormatting));
}

} // namespace velk
