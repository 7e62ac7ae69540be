#pragma once

#include "game/guidance/reports/SoldierReportController.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// Lets the theme's character report once the player has seen a new unit.
class SoldierReportsManager : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SoldierReportsManager>& type);

protected:
    void OnGameModeLinked() override;

private:
    void OnNewUnitSeen(EventNewUnitLevelWindowClosed& seen);

    Ref<SceneObject> _reportTemplate; // has a SoldierReportController
};

} // namespace game
