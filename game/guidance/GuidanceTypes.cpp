#include "game/guidance/GuidanceTypes.h"

#include "game/guidance/reports/SoldierReportsManager.h"

namespace game
{

void RegisterGuidanceTypes(engine::TypeRegistry& types)
{
    types.Module("game.guidance").Add<SoldierReportPreset, SoldierReportController, SoldierReportsManager>();
}

} // namespace game
