#pragma once

#include <string>

namespace game
{

// This game's page in the store, and links that send players to the pages of other games.
struct StoreListing
{
    static std::string GetURL();

    // Opens a page of the store, and tells the store where the visitor comes from: a medium like "WindowAd",
    // and a source. A link that already names a referrer stays as it is; an empty one isn't opened.
    static void OpenPage(std::string link, const std::string& medium, const std::string& source);
    // The name of this game, as used in such sources.
    static const std::string& OwnName();
};

} // namespace game
