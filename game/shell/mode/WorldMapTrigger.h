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
    bool IsJourneyAhead() const { return _isJourneyAhead; }

private:
    void OnNewUnitLevel();
    void OnNewUnitWindowClosed();
    void OnGameModeChanged();
    void Travel(const WorldMapWindowContext& journey);

    std::optional<WorldMapWindowContext> _journey; // waits until the new unit has been admired
    bool _isJourneyAhead = false;
    int _numArrivals = 0; // who comes back from another mode is there already
};

} // namespace game
