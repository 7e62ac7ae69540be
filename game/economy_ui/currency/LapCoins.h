#pragma once

#include "engine/core/SpawnPool.h"
#include "game/Framework.h"

namespace game
{

class CurrencyOverlayItem;
class EarningUnit;
struct EarningLap;

// Lets a few coins fly from the road into the bar for each lap of the best racer. They are only for show:
// laps are paid at once.
class LapCoins : public Component
{
public:
    static void Describe(TypeBuilder<LapCoins>& type);

    void OnEnable() override;

private:
    void OnLap(EarningUnit& unit, EarningLap lap);
    void Send(glm::vec3 start, SceneObject& parent, CurrencyOverlayItem& target, float delay);

    Ref<SceneObject> _coin; // gets the currency's picture
    Ref<SpawnPool> _pool;
    int _coinsPerLap = 3;
};

} // namespace game
