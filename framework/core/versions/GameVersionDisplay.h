#pragma once

#include <string>

#include "engine/core/Component.h"
#include "framework/core/versions/GameVersion.h"

namespace engine
{
class AText;
}

namespace velk
{

// Writes the running game's version, or another one, to the label on its object: "v.1.2.3.04".
class GameVersionDisplay : public Component
{
public:
    static void Describe(TypeBuilder<GameVersionDisplay>& type);

    void SetVersion(const velk::Version& version);

    void OnCreate() override;
    void OnStart() override;

    int VersionDepth = 4;
    std::string Prefix = "v.";
    std::string ZeroFormatting = "0002";
    bool UseCurrentVersion = true;
    Ref<GameVersion> Version; // shown if UseCurrentVersion is false

private:
    Ref<AText> _versionTextField;
};

} // namespace velk
