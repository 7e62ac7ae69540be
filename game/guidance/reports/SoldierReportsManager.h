#pragma once

#include "game/guidance/reports/SoldierReportController.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

class SoldierReportSequenceAction;

// Lets the theme's character report once the player has seen a new unit. What he says belongs to that world:
// it goes with the mode, and comes again with it until it was heard.
class SoldierReportsManager : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SoldierReportsManager>& type);

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void OnNewUnitReached(EventNewUnitLevelReached& reached);
    void TellWhatIsDue();
    Routine TellInTurn(SoldierReportEntry report);
    void Silence();
    const SoldierReportEntry* ReportOf(int unitLevel) const; // may be none

    Ref<SceneObject> _reportTemplate;         // has a SoldierReportController
    RoutineHandle _waiting;                   // until he has his turn
    Ref<SoldierReportSequenceAction> _report; // the latest
};

} // namespace game
