#pragma once

#include "game/meta/quests/AQuestDefinition.h"
#include "game/model/events/SpeedEvents.h"
#include "game/track/OfflineEarnings.h"

// Quests that are done on the track.
namespace game
{

// Counts each change after which the track is full.
class QuestFillTrackDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override;
    bool IsValid() const override;
    bool HasRedirect() const override { return false; }

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;

private:
    void OnEarningsChanged();

    Ref<ABaseEarningArea> _area; // the one it listens to
};

class QuestMultiplyOfflineEarningsDefinition : public AEventBasedQuestDefinition<EventOfflineEarningsClaimed>
{
public:
    bool IsViable() const override { return true; }
    bool HasRedirect() const override { return false; }

protected:
    void OnEventTriggered(EventOfflineEarningsClaimed& event) override;
};

class QuestNitroDefinition : public AEventBasedQuestDefinition<EventNitroActivated>
{
public:
    bool IsViable() const override; // not while nitro runs
    bool HasRedirect() const override { return true; }
    void Redirect() override;
};

// Counts seconds of double speed, also those that pass while the game is in the background.
class QuestUseTurboDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override { return true; }
    bool HasRedirect() const override { return true; }
    void Redirect() override;
    void OnActivated() override { _timeBuffer = 0; } // turbo since the last quest of this kind doesn't count

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;

private:
    Routine Count();
    void OnFocus(bool hasFocus);
    void RecordPause();
    void CreditPause();

    RoutineHandle _runningRoutine;
    float _timeBuffer = 0; // seconds that aren't counted yet
    std::optional<DateTime> _pauseTime;
    double _turboTimeRemainingAtPause = 0; // seconds
};

} // namespace game
