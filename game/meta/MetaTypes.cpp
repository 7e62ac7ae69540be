#include "game/meta/MetaTypes.h"

#include "game/meta/events/EventManager.h"

namespace game
{

void RegisterMetaTypes(TypeRegistry& types)
{
    types.Module("game.meta").Add<EventManager>();
}

} // namespace game
