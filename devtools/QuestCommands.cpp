#include "devtools/Driver.h"
#include "game/meta/quests/Quest.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

// The quest board.
namespace devtools
{

using namespace game;

void AddQuestCommands(Driver& driver)
{
    driver.AddState("quests", [] {
        Json quests = Json::Object();
        const Ref<GameMode> mode = GameMode::Current();
        if (!mode || !mode->QuestsManager())
            return quests;
        for (const Ref<Quest>& quest : mode->QuestsManager()->ActiveQuests)
            quests.Set(quest->Definition->Name(),
                       std::to_string(quest->CurrentCount()) + "/" + std::to_string(quest->RequiredCount()));
        return quests;
    });
}

} // namespace devtools
