#pragma once

#include <optional>
#include <string>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/base/DateTime.h"

namespace devtools
{

// What stands behind `./play`.
struct Arguments
{
    bool Drive = false; // headless, commands on standard input
    bool Help = false;
    std::string DataFolder;
    bool AskFirst = false; // a driven game answers what new players are asked by itself, unless this is set
    std::string RemoteFile;
    std::optional<int> Seed;
    std::optional<engine::DateTime> Utc;
    glm::ivec2 Size{540, 960};
    std::string Scene = "Boot"; // the first one; galleries are started by it

    // Throws ArgumentError with a text for the player.
    static Arguments Parse(const std::vector<std::string>& words);
    // That no other game writes to the same saves, and the remote file is there. Throws what is wrong. A
    // folder that can't be written costs a warning: the game plays without saves.
    void CheckFiles() const;
};

} // namespace devtools
