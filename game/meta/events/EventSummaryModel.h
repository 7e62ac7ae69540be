#pragma once

#include "game/shell/events/EventDefinition.h"

namespace game
{

class GameModeSaveData;

// What the player has achieved in an event that is over.
struct EventSummaryModel
{
    static void Describe(TypeBuilder<EventSummaryModel>& type);
    static EventSummaryModel Of(EventDefinition& event, const GameModeSaveData& saves);

    Ref<game::EventDefinition> EventDefinition;
    int MaxCarLevel = 1;      // the highest unit level discovered
    int MaxCarLevelCount = 0; // slots that hold one
    int ProfileLevel = 1;
    double TotalEarnings = 0;
    int EarningsUpgradeLvl = 0;
    int DiscountUpgradeLvl = 0;
    int RewardDiamonds = 30; // kept here, because an update may remove the event before it is paid
};

} // namespace game
