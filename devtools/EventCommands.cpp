#include "devtools/Driver.h"
#include "game/shell/events/AEventManager.h"

// The live events: which one runs, which one comes next.
namespace devtools
{

using namespace game;

void AddEventCommands(Driver& driver)
{
    driver.AddState("event", [] {
        Json state = Json::Object();
        const Ref<AEventManager> events = AEventManager::Instance();
        if (!events)
            return state;
        state.Set("current", events->CurrentEventID());
        state.Set("next", events->NextEventID());
        state.Set("seconds", events->GetSecondsRemaining());
        return state;
    });
}

} // namespace devtools
