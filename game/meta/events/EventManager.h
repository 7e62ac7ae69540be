#pragma once

#include "game/shell/events/AEventManager.h"

namespace game
{

// Lets one event follow the other. So far there is none.
class EventManager : public AEventManager
{
public:
    static void Describe(TypeBuilder<EventManager>& type) { type.Base<AEventManager>(); }
};

} // namespace game
