#pragma once

#include <string>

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

// The count was reached; the reward waits.
struct EventQuestCompleted : IEvent
{
    explicit EventQuestCompleted(game::Quest* quest) : Quest(quest) {}
    Ref<game::Quest> Quest;
};

struct EventQuestClaimed : IEvent
{
    EventQuestClaimed(game::Quest* quest, std::string source, bool isDoubled)
        : Quest(quest), Source(std::move(source)), IsDoubled(isDoubled)
    {
    }
    Ref<game::Quest> Quest;
    std::string Source;
    bool IsDoubled;
};

struct EventQuestCanceled : IEvent
{
    EventQuestCanceled(game::Quest* quest, QuestCancelSourceType source)
        : Quest(quest), QuestCancelSource(source)
    {
    }
    Ref<game::Quest> Quest;
    QuestCancelSourceType QuestCancelSource;
};

} // namespace game
