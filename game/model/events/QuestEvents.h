#pragma once

#include <string>
#include <utility>

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

class Quest;

enum class QuestCancelSourceType
{
    Undefined = 0,
    User = 1,
    Prestige = 2,
    DefinitionNotValid = 3
};

// The quest's goal was reached; its reward can be claimed.
struct EventQuestCompleted : IEvent
{
    explicit EventQuestCompleted(Ref<game::Quest> quest) : Quest(std::move(quest)) {}
    Ref<game::Quest> Quest;
};

struct EventQuestClaimed : IEvent
{
    EventQuestClaimed(Ref<game::Quest> quest, std::string source, bool isDoubled)
        : Quest(std::move(quest)), Source(std::move(source)), IsDoubled(isDoubled)
    {
    }
    Ref<game::Quest> Quest;
    std::string Source;
    bool IsDoubled;
};

struct EventQuestCanceled : IEvent
{
    EventQuestCanceled(Ref<game::Quest> quest, QuestCancelSourceType source)
        : Quest(std::move(quest)), QuestCancelSource(source)
    {
    }
    Ref<game::Quest> Quest;
    QuestCancelSourceType QuestCancelSource;
};

} // namespace game
