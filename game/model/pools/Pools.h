#pragma once

#include "engine/core/SpawnPool.h"
#include "framework/core/Singleton.h"
#include "game/Framework.h"

namespace game
{

// Pools for objects that appear and disappear all the time.
class Pools : public Singleton<Pools>
{
public:
    static void Describe(TypeBuilder<Pools>& type);

    static SpawnPool& SlotItems() { return *Instance()->_slotItemPool; }
    static SpawnPool& UnitsOnTrack() { return *Instance()->_unitOnTrackPool; }
    static SpawnPool& MergeAnims() { return *Instance()->_mergeAnimPool; }
    static SpawnPool& BuildTemplates() { return *Instance()->_buildTemplatePool; }
    static SpawnPool& SlotArrivalAnimPool() { return *Instance()->_slotArrivalAnimPool; }
    static SpawnPool& CoinHalos() { return *Instance()->_coinHaloPool; }
    static SpawnPool& CurrencyAddDisplays() { return *Instance()->_currencyAddDisplayPool; }

    // Copies for the first mode are made in advance; later templates are copied when they are first needed.
    static void SetSlotUnitTemplate(SceneObject* original)
    {
        PrepareOnce(&Pools::_slotUnitPreloadCount, original, SlotItems());
    }

    static void SetUnitOnTrackTemplate(SceneObject* original)
    {
        PrepareOnce(&Pools::_unitOnTrackPreloadCount, original, UnitsOnTrack());
    }

    static void SetMergeAnimTemplate(SceneObject* original)
    {
        PrepareOnce(&Pools::_mergeAnimPreloadCount, original, MergeAnims());
    }

    static void SetSlotArrivalAnimTemplate(SceneObject* original)
    {
        PrepareOnce(&Pools::_slotArrivalPreloadCount, original, SlotArrivalAnimPool());
    }

    void Initialize() override;

private:
    static void PrepareOnce(int Pools::*copies, SceneObject* original, SpawnPool& pool);

    Ref<SpawnPool> _slotItemPool, _unitOnTrackPool, _mergeAnimPool, _buildTemplatePool, _coinHaloPool,
        _currencyAddDisplayPool, _slotArrivalAnimPool;

    int _slotUnitPreloadCount = 0, _unitOnTrackPreloadCount = 0, _mergeAnimPreloadCount = 0,
        _slotArrivalPreloadCount = 0; // copies
    SpawnSettings _currencyAddDisplay;
};

} // namespace game
