#pragma once

#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

class Quest;

// What everybody may ask about the player's quests. This one has none; the board that has them is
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
    Signal<> SignalOnQuestboardChanged;   // quests came or went
};

} // namespace game
