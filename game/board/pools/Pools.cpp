#include "game/board/pools/Pools.h"

namespace game
{

void Pools::Describe(TypeBuilder<Pools>& type)
{
    type.Base<Component>()
        .Field("slotItems", &Pools::_slotItemPool)
        .Field("unitsOnTrack", &Pools::_unitOnTrackPool)
        .Field("mergeAnims", &Pools::_mergeAnimPool);
}

} // namespace game
