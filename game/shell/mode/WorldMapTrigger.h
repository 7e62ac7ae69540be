#pragma once

#include <optional>

#include "engine/core/Component.h"
#include "game/Framework.h"
#include "game/model/windows/WorldMapWindowContext.h"

namespace game
{

// Lets the scenery change when a new unit begins another range: behind the world map, if the theme has one.
class WorldMapTrigger : public Component
{
public:
    void OnEnable() override;
    void OnDisable() override;

    // The player has the unit, and still sees the old scenery.
    bool IsJourneyAhead() const { return _journey.has_value(); }

private:
    void OnNewUnitLevel();
    void OnNewUnitWindowClosed();
    bool TryTravel();
    void ForgetJourney() { _journey.reset(); }

    std::optional<WorldMapWindowContext> _journey;
};

} // namespace game
