#include "game/meta/events/EventDataSO.h"

namespace game
{

void EventDataSO::Describe(TypeBuilder<EventDataSO>& type)
{
    type.Field("CurrentEventID", &EventDataSO::CurrentEventID)
        .Field("NextEventID", &EventDataSO::NextEventID)
        .Field("LastEventID", &EventDataSO::LastEventID)
        .Field("EventCounter", &EventDataSO::EventCounter)
        .Field("LastAnnounced", &EventDataSO::LastAnnounced)
        .Field("LastEventEarnings", &EventDataSO::LastEventEarnings)
        .Field("CountEventChosen", &EventDataSO::_countEventChosen)
        .Field("FinishingEventID", &EventDataSO::FinishingEventID)
        .Field("ResettingEventID", &EventDataSO::ResettingEventID)
        .Field("UnpaidSummary", &EventDataSO::UnpaidSummary);
}

int EventDataSO::GetNumTimesEventChosen(const std::string& id) const
{
    const auto found = _countEventChosen->find(id);
    return found == _countEventChosen->end() ? 0 : found->second;
}

void EventDataSO::IncrementNumTimesEventChosen(const std::string& id)
{
    _countEventChosen.Edit([&](std::map<std::string, int>& counts) { ++counts[id]; });
}

void EventDataSO::WriteDefaults()
{
    for (Saved<EventID>* id :
         {&CurrentEventID, &NextEventID, &LastEventID, &FinishingEventID, &ResettingEventID})
        id->Raw() = std::nullopt;
    EventCounter.Raw() = 0;
    LastAnnounced.Raw() = 0;
    LastEventEarnings.Raw() = 0;
    UnpaidSummary.Raw() = std::nullopt;
    _countEventChosen.Raw().clear();
}

} // namespace game
