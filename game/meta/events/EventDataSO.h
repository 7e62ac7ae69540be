#pragma once

#include <map>

#include "game/meta/events/EventSummaryModel.h"
#include "game/model/save/Saved.h"

namespace game
{

// What is saved of the live events: which one runs, what comes next, and how often each had its turn.
class EventDataSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<EventDataSO>& type);

    using EventID = std::optional<std::string>;
    Saved<EventID> CurrentEventID{this};
    Saved<EventID> NextEventID{this};
    Saved<EventID> LastEventID{this}; // the last one that began
    Saved<int> EventCounter{this};    // choices made so far
    Saved<int> LastAnnounced{this};   // by the number of its choice
    Saved<double> LastEventEarnings{this};

    // An event that is over goes through three steps, each of which survives the end of the game: it is wound
    // up, its progress is deleted, and the player gets his reward.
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
