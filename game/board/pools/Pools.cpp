#include "game/board/pools/Pools.h"

namespace game
{

void Pools::Describe(TypeBuilder<Pools>& type)
{
    type.Base<Component>()
        .Field("slotItems", &Pools::_slotItemPool)
        .Field("unitsOnTrack", &Pools::_unitOnTrackPool)
        .Field("mergeAnims", &Pools::_mergeAnimPool)
        .Field("buildTemplates", &Pools::_buildTemplatePool)
        .Field("coinHalos", &Pools::_coinHaloPool)
        .Field("currencyAddDisplays", &Pools::_currencyAddDisplayPool)
        .Field("currencyAddDisplay", &Pools::_currencyAddDisplay);
}

void Pools::Initialize()
{
    if (_currencyAddDisplayPool)
        _currencyAddDisplayPool->Register(_currencyAddDisplay);
}

} // namespace game
