#include "game/track/TrackSpeeds.h"

#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

float CurrentSpeedFactor()
{
    Ref<GameMode> mode = GameMode::Current();
    return mode && mode->EarningArea() ? mode->EarningArea()->GetSpeedFactor() : 1.f;
}

} // namespace

float TanksSpeed::Value() const
{
    return BaseSpeed() * CurrentSpeedFactor();
}

float SharksSpeed::Value() const
{
    return BaseSpeed() * ApplySuperSpeedMultiplier(CurrentSpeedFactor());
}

} // namespace game
