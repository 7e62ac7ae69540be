#include "game/guidance/reports/SoldierReportsManager.h"

#include "engine/core/Scene.h"
#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/save/SaveData.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/windows/Interruptions.h"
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
        while (!_isClosed && !Interruptions::IsBoardFree())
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

namespace
{

bool IsStillToBeAnnounced(const std::string& featureId)
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    return banner && !featureId.empty() && banner->IsUntold(featureId);
}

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
    if (IsStillToBeAnnounced(report->FeatureID))
        MergerGame::Instance()->Start(ReportOnceAnnounced(_reports.back(), report->FeatureID));
    else
        AGame::Service<ISequencer>()->Append(_reports.back(), WindowExtensions::PopUpTrack);
}

// Right behind the banner, unless the player has found the feature himself by then.
Routine SoldierReportsManager::ReportOnceAnnounced(Ref<SoldierReportSequenceAction> report,
                                                   std::string featureId)
{
    while (IsStillToBeAnnounced(featureId))
        co_await NextFrame();
    if (SaveData::AppData()->GetFeatureVisitData(featureId).NumTimesVisited == 0)
        AGame::Service<ISequencer>()->Append(report, WindowExtensions::PopUpTrack);
}

} // namespace game
