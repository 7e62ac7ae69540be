#include "game/guidance/reports/SoldierReportsManager.h"

#include "engine/core/Scene.h"
#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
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

// One report, queued with everything else that pops up.
class SoldierReportSequenceAction : public ARoutineSequenceAction
{
public:
    SoldierReportSequenceAction(Ref<SceneObject> reportTemplate, Ref<SoldierReportPreset> reportPreset,
                                Action<> onCompleted)
        : _reportTemplate(std::move(reportTemplate)), _reportPreset(std::move(reportPreset)),
          _onCompleted(std::move(onCompleted))
    {
    }

    // Stops the report, or keeps it from starting.
    void CancelReport()
    {
        _isClosed = true;
        if (_report)
            Destroy(&_report->Owner());
    }

protected:
    Routine RoutineMethod() override
    {
        QuietFrames quiet(QuietFrames::BeforeAnnouncement);
        while (!_isClosed && !quiet.HavePassed(Interruptions::CanAnnounce()))
            co_await NextFrame();
        if (_isClosed)
            co_return;
        _report =
            Instantiate(*_reportTemplate, MergerGame::WindowMgr()->TopUI).Get<SoldierReportController>();
        MergerGame::WindowMgr()->Foreground = &_report->Owner();
        _report->Display(*_reportPreset, {this, [this] {
                                              _isClosed = true;
                                              _onCompleted();
                                          }});
        while (!_isClosed && _report) // a change of screens destroys it
            co_await NextFrame();
    }

private:
    Ref<SceneObject> _reportTemplate;
    Ref<SoldierReportPreset> _reportPreset;
    Action<> _onCompleted;                // called when it was heard to its end
    Ref<SoldierReportController> _report; // set while the character speaks
    bool _isClosed = false;
};

namespace
{

bool IsFeatureAnnouncementPending(const std::string& featureId)
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    return banner && !featureId.empty() && banner->IsAnnouncementPending(featureId);
}

bool HasVisitedFeature(const std::string& featureId)
{
    return !featureId.empty() && SaveData::AppData()->GetFeatureVisitData(featureId).NumTimesVisited > 0;
}

} // namespace

void SoldierReportsManager::Describe(TypeBuilder<SoldierReportsManager>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("template", &SoldierReportsManager::_reportTemplate,
                                              Field::Main);
}

void SoldierReportsManager::OnGameModeLinked()
{
    ListenInMode(MergerGame::Events<EventNewUnitLevelReached>(), &SoldierReportsManager::OnNewUnitReached);
    ListenInMode(MergerGame::Events<EventNewUnitLevelWindowClosed>(), &SoldierReportsManager::ShowDueReport);
    ShowDueReport(); // the player may have left before hearing it
}

void SoldierReportsManager::OnGameModeWillUnlink()
{
    CancelReport();
}

void SoldierReportsManager::CancelReport()
{
    _reportRoutine.Stop();
    if (const Ref<SoldierReportSequenceAction> report = std::exchange(_report, nullptr))
        report->CancelReport();
}

const SoldierReportEntry* SoldierReportsManager::ReportOf(int unitLevel) const
{
    const auto& reports = GameMode->GameModeSkin()->Reports;
    const auto report = std::ranges::find(reports, unitLevel, &SoldierReportEntry::Level);
    return report == reports.end() ? nullptr : &*report;
}

void SoldierReportsManager::OnNewUnitReached(EventNewUnitLevelReached& reached)
{
    if (ReportOf(reached.UnitLevel))
        GameMode->Economy().State().ReportDue = reached.UnitLevel;
}

void SoldierReportsManager::ShowDueReport()
{
    const int level = GameMode->Economy().State().ReportDue;
    const SoldierReportEntry* report = level > 0 ? ReportOf(level) : nullptr;
    if (!report)
        return;
    CancelReport();
    _reportRoutine = Start(QueueReport(*report));
}

// Waits until the feature that the report explains has been announced.
Routine SoldierReportsManager::QueueReport(SoldierReportEntry report)
{
    while (IsAnyTutorialActive() || IsFeatureAnnouncementPending(report.FeatureID))
        co_await NextFrame();
    const Action<> onCompleted{this, [this] { GameMode->Economy().State().ReportDue = 0; }};
    if (HasVisitedFeature(report.FeatureID))
    {
        onCompleted();
        co_return;
    }
    _report = Make<SoldierReportSequenceAction>(_reportTemplate, report.ReportPreset, onCompleted);
    AGame::Service<ISequencer>()->Append(_report, WindowExtensions::PopUpTrack);
}

} // namespace game
