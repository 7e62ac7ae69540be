#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/services/LocalAnswers.h"

// What the player does on a page of the store.
namespace devtools
{

using namespace engine;

void AddStoreCommands(Driver& driver)
{
    driver.AddCommand("store", "store install|back|play", [](CommandWords& words, Json&) {
        const std::string viewer = words.Word("install, back or play");
        words.End();
        if (viewer != "install" && viewer != "back" && viewer != "play")
            throw ArgumentError("expected install, back or play");
        // With "play" the script taps the page itself.
        LocalSettings::Set("store", "viewer", viewer == "play" ? "" : viewer);
    });
}

} // namespace devtools
