#pragma once

#include "game/guidance/reports/SoldierReportController.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

class SoldierReportSequenceAction;

// Lets the theme's character report once the player has seen a new unit. What he says belongs to that world:
// it goes with the mode, said or not.
class SoldierReportsManager : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SoldierReportsManager>& type);

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void OnNewUnitSeen(EventNewUnitLevelWindowClosed& seen);
    static Routine ReportOnceAnnounced(Ref<SoldierReportSequenceAction> report, std::string featureId);

    Ref<SceneObject> _reportTemplate;                       // has a SoldierReportController
    std::vector<Ref<SoldierReportSequenceAction>> _reports; // of this mode
};

} // namespace game
