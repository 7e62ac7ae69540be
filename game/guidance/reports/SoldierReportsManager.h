#pragma once

#include "game/guidance/reports/SoldierReportController.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

class SoldierReportSequenceAction;

// Lets the theme's character report once the player has seen a new unit. A report belongs to its mode: it
// ends with the mode, and comes back with it until the player has heard it.
class SoldierReportsManager : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<SoldierReportsManager>& type);

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void OnNewUnitReached(EventNewUnitLevelReached& reached);
    void ShowDueReport();
    Routine QueueReport(SoldierReportEntry report);
    void CancelReport();
    const SoldierReportEntry* ReportOf(int unitLevel) const; // may be null

    Ref<SceneObject> _reportTemplate;         // has a SoldierReportController
    RoutineHandle _reportRoutine;             // waits for the character's turn to speak
    Ref<SoldierReportSequenceAction> _report; // the latest
};

} // namespace game
