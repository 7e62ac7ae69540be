#pragma once

#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

class Quest;

// What other code can ask about the player's quests. This base class has none; the board that has them is
// `game/meta/quests/QuestBoard.h`.
class QuestsManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<QuestsManager>& type) { type.Base<AGameModeBehaviour>(); }

    // Quests belong to the main game, not to its events.
    static bool IsAllowedInCurrentGameMode();
    virtual bool IsQuestsUnlocked() const { return false; }
    virtual bool IsReady() const { return false; } // its quests are live
    virtual int MaxActiveQuestCount() const { return 0; }

    std::vector<Ref<Quest>> ActiveQuests; // in the order of the board
    Signal<> SignalOnQuestboardChanged;   // quests were added or removed
};

} // namespace game
