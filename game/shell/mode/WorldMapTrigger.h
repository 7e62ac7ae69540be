#pragma once

#include <optional>

#include "engine/core/Component.h"
#include "game/Framework.h"
#include "game/model/windows/WorldMapWindowContext.h"

namespace game
{

// Takes the player to the next world when a new unit opens it, by way of the map if the theme has one.
class WorldMapTrigger : public Component
{
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void OnNewUnitLevel();
    void OnNewUnitWindowClosed();
    Routine Travel(WorldMapWindowContext journey);

    std::optional<WorldMapWindowContext> _journey; // while the new unit is celebrated
};

} // namespace game
