#include "game/model/pools/Pools.h"

namespace game
{

void Pools::Describe(TypeBuilder<Pools>& type)
{
    type.Base<Component>()
        .Field("slotItems", &Pools::_slotItemPool)
        .Field("unitsOnTrack", &Pools::_unitOnTrackPool)
        .Field("mergeAnims", &Pools::_mergeAnimPool)
        .Field("buildTemplates", &Pools::_buildTemplatePool)
        .Field("slotArrivals", &Pools::_slotArrivalAnimPool)
        .Field("coinHalos", &Pools::_coinHaloPool)
        .Field("currencyAddDisplays", &Pools::_currencyAddDisplayPool)
        .Field("currencyAddDisplay", &Pools::_currencyAddDisplay)
        .Field("slotUnitsAhead", &Pools::_slotUnitPreloadCount)
        .Field("unitsOnTrackAhead", &Pools::_unitOnTrackPreloadCount)
        .Field("mergeAnimsAhead", &Pools::_mergeAnimPreloadCount)
        .Field("slotArrivalsAhead", &Pools::_slotArrivalPreloadCount);
}

void Pools::Initialize()
{
    if (_currencyAddDisplayPool)
        _currencyAddDisplayPool->Register(_currencyAddDisplay);
}

void Pools::PrepareOnce(int Pools::*copies, SceneObject* original, SpawnPool& pool)
{
    if (const int wanted = std::exchange(Instance()->*copies, 0); wanted > 0 && original)
        pool.Register({original, wanted});
}

} // namespace game
