#pragma once

#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

// In the main mode: places the box that asks for a rating, once the player has got far enough.
class RateAppManager : public AGameModeBehaviour
{
public:
    static constexpr int NumGoldenBoxesReward = 5;

protected:
    void Initialize() override;

private:
    Routine DestroyAfterDelay();
    void OnNewUnit(const EventNewUnitLevelDiscovered& event);
    void SpawnRateBox();
};

} // namespace game
