#include "game/meta/quests/QuestboardSO.h"

#include "services/analytics/EngagementTime.h"

namespace game
{

void QuestStateSO::Describe(TypeBuilder<QuestStateSO>& type)
{
    type.Field("q", &QuestStateSO::_questType)
        .Field("val", &QuestStateSO::_currentCount)
        .Field("new", &QuestStateSO::_isNew)
        .Field("rew", &QuestStateSO::_reward)
        .Field("t_rec", &QuestStateSO::_timeReceived)
        .Field("t_com", &QuestStateSO::_timeCompleted)
        .Field("seen", &QuestStateSO::_seen);
}

QuestStateSO::QuestStateSO(AQuestDefinition& questType)
    : _questType(&questType), _timeReceived(TotalEngagementTime())
{
}

int64_t QuestStateSO::TotalEngagementTime()
{
    return Engagement::Time().value_or(0);
}

void QuestboardSO::Describe(TypeBuilder<QuestboardSO>& type)
{
    type.Field("_quests", &QuestboardSO::_quests);
}

void QuestboardSO::AddQuest(QuestStateSO& state)
{
    _quests.emplace_back(&state);
    Link(state);
    RequestSave();
}

void QuestboardSO::RemoveQuest(QuestStateSO& state)
{
    const auto found = std::ranges::find(_quests, Ref(&state));
    if (found == _quests.end())
        return;
    Unlink(state);
    _quests.erase(found);
    RequestSave();
}

void QuestboardSO::InitializeLinks()
{
    std::erase_if(_quests, [](const Ref<QuestStateSO>& state) { return !state || !state->QuestType(); });
    for (const Ref<QuestStateSO>& state : _quests)
        Link(*state);
}

void QuestboardSO::TerminateLinks()
{
    for (const Ref<QuestStateSO>& state : _quests)
        Unlink(*state);
}

void QuestboardSO::Link(QuestStateSO& state)
{
    state.SignalRequestSave.Add({this, &QuestboardSO::RequestSave});
}

void QuestboardSO::Unlink(QuestStateSO& state)
{
    state.SignalRequestSave.Remove({this, &QuestboardSO::RequestSave});
}

} // namespace game
