#include "game/guidance/reports/SoldierReportsManager.h"

#include "engine/core/Scene.h"
#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

// One report, in turn with everything that pops up.
class SoldierReportSequenceAction : public ARoutineSequenceAction
{
public:
    SoldierReportSequenceAction(Ref<SceneObject> reportTemplate, Ref<SoldierReportPreset> reportPreset)
        : _reportTemplate(std::move(reportTemplate)), _reportPreset(std::move(reportPreset))
    {
    }

protected:
    Routine RoutineMethod() override
    {
        Ref<SoldierReportController> report =
            Instantiate(*_reportTemplate, MergerGame::WindowMgr()->TopUI).Get<SoldierReportController>();
        report->Display(*_reportPreset, {this, [this]
                                         {
                                             _isClosed = true;
                                         }});
        while (!_isClosed && report) // a change of screens takes it away
            co_await NextFrame();
    }

private:
    Ref<SceneObject> _reportTemplate;
    Ref<SoldierReportPreset> _reportPreset;
    bool _isClosed = false;
};

} // namespace

void SoldierReportsManager::Describe(TypeBuilder<SoldierReportsManager>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("template", &SoldierReportsManager::_reportTemplate,
                                              Field::Main);
}

void SoldierReportsManager::OnGameModeLinked()
{
    ListenInMode(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &SoldierReportsManager::OnNewUnitSeen);
}

void SoldierReportsManager::OnNewUnitSeen(EventNewUnitLevelWindowClosed& seen)
{
    if (IsAnyTutorialActive())
        return; // it explains the same
    const auto& reports = GameMode->GameModeSkin()->Reports;
    const auto report = std::ranges::find(reports, seen.UnitLevel, &SoldierReportEntry::Level);
    if (report != reports.end())
        AGame::Service<ISequencer>()->Append(
            Make<SoldierReportSequenceAction>(_reportTemplate, report->ReportPreset),
            WindowExtensions::PopUpTrack);
}

} // namespace game
