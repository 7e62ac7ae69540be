#pragma once

#include "framework/data/storage/JsonDataStorageDirty.h"
#include "framework/data/timers/TimerController.h"
#include "game/meta/quests/Quest.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

// The player's quests: a first set for a new player, then refills of the free places at fixed hours of the
// UTC day. They exist only in the main game; during an event they are paused, and continue afterwards.
class QuestBoard : public QuestsManager
{
public:
    static void Describe(TypeBuilder<QuestBoard>& type);

    bool IsQuestsUnlocked() const override;
    bool IsReady() const override { return _isReady; }
    int MaxActiveQuestCount() const override { return _maxActiveQuestCount; }

    std::vector<Ref<AQuestDefinition>> QuestDefinitions; // what refills draw from
    std::vector<Ref<AQuestDefinition>> FirstTimeQuests;  // a new board gets all of them
    std::vector<int> RefillHours{0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22};

    void OnStart() override;

protected:
    Routine InitializationRoutine() override;
    void ResetState() override;

private:
    void Load();
    void TryUnlock(const EventNewUnitLevelDiscovered& event);
    void PayForRemovedQuests();
    void FinishInitialization();

    void StartQuest(AQuestDefinition& definition);
    void LoadQuest(QuestStateSO& state);
    void RemoveQuest(Quest& quest);
    void OnQuestClaimed(const EventQuestClaimed& event) { RemoveQuest(*event.Quest); }
    void OnQuestCanceled(const EventQuestCanceled& event) { RemoveQuest(*event.Quest); }

    void OnRefillTimerStateChanged(TimerState state);
    void SetupFirstTimeQuests();
    void RefillQuests();
    void CancelObsoleteQuests();

    QuestboardSO& Data() const { return _saveData->Data(); }

    Ref<TimerController> _refillTimer;
    Ref<JsonDataStorageDirty<QuestboardSO>> _saveData;
    int _maxActiveQuestCount = 5;
    bool _isLoaded = false; // once a run
    bool _isReady = false;
};

} // namespace game
