#pragma once

#include "engine/services/LocalServices.h"
#include "framework/core/Engine.h"

namespace velk
{

class LocalStorePage;

// Opens store links as a page that covers the game. As on a phone, the game is paused until the player
// returns; what was installed stays installed. Section "store" of services.json:
//
//     "pages": { "com.example.game": { "name": "Game", "line": "Play it!", "icon": "https://..." } }
//     "viewer": "install"      acts for the player: "install" gets the game and returns, "back" only returns
//
// Other links behave as in `LocalLinks`.
class LocalStore : public LocalLinks
{
public:
    LocalStore();

protected:
    void OpenAllowed(const std::string& address) override;

private:
    void RunPage();
    void Install();
    void Close();

    Ref<LocalStorePage> _page;   // null unless it is open
    bool _hasPauseBegun = false; // the game pauses at the end of the frame
};

} // namespace velk
