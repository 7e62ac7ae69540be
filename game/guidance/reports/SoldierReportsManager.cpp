#include "game/guidance/reports/SoldierReportsManager.h"

#include "engine/core/Scene.h"
#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

// One report, in turn with everything that pops up.
class SoldierReportSequenceAction : public ARoutineSequenceAction
{
public:
    SoldierReportSequenceAction(Ref<SceneObject> reportTemplate, Ref<SoldierReportPreset> reportPreset)
        : _reportTemplate(std::move(reportTemplate)), _reportPreset(std::move(reportPreset))
    {
    }

    // He stops, or doesn't begin.
    void Silence()
    {
        _isClosed = true;
        if (_report)
            Destroy(&_report->Owner());
    }

protected:
    Routine RoutineMethod() override
    {
        // Above a window he would point at its buttons, beneath an ad nobody would hear him.
        while (!_isClosed && (!MergerGame::WindowMgr()->IsFree() || MainScreenController::IsAdOnScreen()))
            co_await NextFrame();
        if (_isClosed)
            co_return;
        _report =
            Instantiate(*_reportTemplate, MergerGame::WindowMgr()->TopUI).Get<SoldierReportController>();
        MergerGame::WindowMgr()->Foreground = &_report->Owner();
        _report->Display(*_reportPreset, {this, [this]
                                          {
                                              _isClosed = true;
                                          }});
        while (!_isClosed && _report) // a change of screens takes it away
            co_await NextFrame();
    }

private:
    Ref<SceneObject> _reportTemplate;
    Ref<SoldierReportPreset> _reportPreset;
    Ref<SoldierReportController> _report; // while he speaks
    bool _isClosed = false;
};

void SoldierReportsManager::Describe(TypeBuilder<SoldierReportsManager>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("template", &SoldierReportsManager::_reportTemplate,
                                              Field::Main);
}

void SoldierReportsManager::OnGameModeLinked()
{
    ListenInMode(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &SoldierReportsManager::OnNewUnitSeen);
}

void SoldierReportsManager::OnGameModeWillUnlink()
{
    for (const Ref<SoldierReportSequenceAction>& report : std::exchange(_reports, {}))
        report->Silence();
}

void SoldierReportsManager::OnNewUnitSeen(EventNewUnitLevelWindowClosed& seen)
{
    if (IsAnyTutorialActive())
        return; // it explains the same
    const auto& reports = GameMode->GameModeSkin()->Reports;
    const auto report = std::ranges::find(reports, seen.UnitLevel, &SoldierReportEntry::Level);
    if (report == reports.end())
        return;
    _reports.push_back(Make<SoldierReportSequenceAction>(_reportTemplate, report->ReportPreset));
    AGame::Service<ISequencer>()->Append(_reports.back(), WindowExtensions::PopUpTrack);
}

} // namespace game
