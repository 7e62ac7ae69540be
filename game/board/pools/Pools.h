#pragma once

#include "engine/core/SpawnPool.h"
#include "framework/core/Singleton.h"
#include "game/Framework.h"

namespace game
{

// Objects that come and go all the time are taken from here and given back.
class Pools : public Singleton<Pools>
{
public:
    static void Describe(TypeBuilder<Pools>& type);

    static SpawnPool& SlotItems() { return *Instance()->_slotItemPool; }
    static SpawnPool& UnitsOnTrack() { return *Instance()->_unitOnTrackPool; }
    static SpawnPool& MergeAnims() { return *Instance()->_mergeAnimPool; }
    static SpawnPool& BuildTemplates() { return *Instance()->_buildTemplatePool; }
    static SpawnPool& CoinHalos() { return *Instance()->_coinHaloPool; }
    static SpawnPool& CurrencyAddDisplays() { return *Instance()->_currencyAddDisplayPool; }

    void Initialize() override;

private:
    Ref<SpawnPool> _slotItemPool, _unitOnTrackPool, _mergeAnimPool, _buildTemplatePool, _coinHaloPool,
        _currencyAddDisplayPool;
    SpawnSettings _currencyAddDisplay;
};

} // namespace game
