#pragma once

#include <string>

namespace game
{

// Where stores have this game, and how it sends players to the pages of others.
struct StoreListing
{
    static std::string GetURL();

    // Opens a page of the store, which learns where its visitor comes from: a medium like "WindowAd", and a
    // source. A link that names a referrer already stays as it is, an empty one is not opened.
    static void OpenPage(std::string link, const std::string& medium, const std::string& source);
    // What sources name this game by.
    static const std::string& OwnName();
};

} // namespace game
