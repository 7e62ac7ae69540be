#pragma once

#include "engine/services/LocalServices.h"
#include "framework/core/Engine.h"

namespace velk
{

class LocalStorePage;

// Opens links of the store as a page that covers the game. As on a phone the game stands still until the
// player is back; what was installed stays so. Section "store" of services.json:
//
//     "pages": { "com.example.game": { "name": "Game", "line": "Play it!", "icon": "https://..." } }
//     "viewer": "install"      instead of the player: "install" gets the game and comes back, "back" just
//                              comes back
//
// Other links behave as those of `LocalLinks`.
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

    Ref<LocalStorePage> _page; // while it is open
    bool _isGamePaused = false;
};

} // namespace velk
