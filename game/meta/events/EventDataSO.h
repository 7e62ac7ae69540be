#pragma once

#include <map>

#include "game/meta/events/EventSummaryModel.h"
#include "game/model/save/Saved.h"

namespace game
{

// The saved state of the live events: which one is running, which comes next, and how often each has been
// chosen.
class EventDataSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<EventDataSO>& type);

    using EventID = std::optional<std::string>;
    Saved<EventID> CurrentEventID{this};
    Saved<EventID> NextEventID{this};
    Saved<EventID> LastEventID{this}; // the last one that began
    Saved<int> EventCounter{this};    // choices made so far
    Saved<int> LastAnnounced{this};   // the event announced last, by its EventCounter
    Saved<double> LastEventEarnings{this};

    // An event that is over goes through three steps, each of which continues after a restart: it is wound
    // up, its progress is deleted, and the player gets the reward.
    Saved<EventID> FinishingEventID{this};
    Saved<EventID> ResettingEventID{this};
    Saved<std::optional<EventSummaryModel>> UnpaidSummary{this};

    int GetNumTimesEventChosen(const std::string& id) const;
    void IncrementNumTimesEventChosen(const std::string& id);

    void WriteDefaults() override;

private:
    Saved<std::map<std::string, int>> _countEventChosen{this};
};

} // namespace game
