#pragma once

#include "game/meta/quests/QuestboardSO.h"
#include "game/model/events/QuestEvents.h"

namespace game
{

// One task on the board. It counts what its definition reports; when the count is reached, its reward can be
// claimed once. When it is claimed or cancelled it triggers an event, and the board removes it.
class Quest : public Tracked
{
public:
    explicit Quest(AQuestDefinition& definition) : Quest(&definition, Make<QuestStateSO>(definition)) {}
    explicit Quest(QuestStateSO& state) : Quest(state.QuestType(), &state) {} // from a saved board

    const Ref<AQuestDefinition> Definition;
    const Ref<QuestStateSO> State;
    Signal<> SignalStateChanged; // after each counted step, and when the reward has risen

    int CurrentCount() const { return State->CurrentCount(); }
    int RequiredCount() const { return Definition->RequiredCount; }
    float CurrentProgress() const { return float(CurrentCount()) / float(RequiredCount()); }
    bool IsClaimable() const { return !_isTerminated && CurrentCount() >= RequiredCount(); }

    // Starts counting. Returns false if the quest can't be finished in this game; it is then cancelled.
    bool Initialize(bool isNewQuest);
    void Terminate();
    // `source` tells where the player claimed it.
    void Claim(int multiplier, const std::string& source);
    void Cancel(QuestCancelSourceType cancelSource);

    // The factor by which a video multiplies the reward of a finished quest.
    static int VideoMultiplier(int builtIn);
    // Fixed by the first call, until a new unit level raises it.
    CurrencyAmount GetCompletionReward();

private:
    Quest(Ref<AQuestDefinition> definition, Ref<QuestStateSO> state)
        : Definition(std::move(definition)), State(std::move(state))
    {
    }
    bool IsRewardDependantOnMaxUnitLevel() const;
    void RefreshCompletionReward() { State->SetReward(Definition->CompletionReward.GetValue()); }
    void OnNewUnitLevel();
    void OnIncrement();
    void OnCompleted();

    bool _isTerminated = false;
};

} // namespace game
