#pragma once

#include <optional>
#include <string>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/base/DateTime.h"

namespace devtools
{

// The command line of `./play`.
struct Arguments
{
    bool Drive = false; // headless, commands on standard input
    bool Help = false;
    std::string DataFolder;
    bool AskConsent = false; // otherwise a driven game answers by itself what new players are asked
    std::string RemoteFile;
    std::optional<int> Seed;
    std::optional<engine::DateTime> Utc;
    glm::ivec2 Size{540, 960};
    std::string Scene = "Boot"; // the scene to start with, such as a gallery

    // Throws ArgumentError with a text for the player.
    static Arguments Parse(const std::vector<std::string>& args);
    // Throws if another game writes to the same saves, or the remote file doesn't exist. A folder that can't
    // be written only causes a warning: the game plays without saves.
    void CheckFiles() const;
};

} // namespace devtools
