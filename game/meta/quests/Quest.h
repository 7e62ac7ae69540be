#pragma once

#include "game/meta/quests/QuestboardSO.h"
#include "game/model/events/QuestEvents.h"

namespace game
{

// One task on the board. It counts what its definition reports; when the count is reached, its reward can be
// claimed once. Claimed or cancelled it says so, and the board takes it off.
class Quest : public Tracked
{
public:
    explicit Quest(AQuestDefinition& definition) : Quest(&definition, Make<QuestStateSO>(definition)) {}
    explicit Quest(QuestStateSO& state) : Quest(state.QuestType(), &state) {} // of a saved board

    const Ref<AQuestDefinition> Definition;
    const Ref<QuestStateSO> State;
    Signal<> SignalStateChanged; // after each counted step, and when the reward has risen

    int CurrentCount() const { return State->CurrentCount(); }
    int RequiredCount() const { return Definition->RequiredCount; }
    float CurrentProgress() const { return float(CurrentCount()) / float(RequiredCount()); }
    bool IsClaimable() const { return !_isTerminated && CurrentCount() >= RequiredCount(); }

    // Begins to count. False: this version can't have it, and it was cancelled.
    bool Initialize(bool isNewQuest);
    void Terminate();
    // `source` tells where the player claimed it.
    void Claim(int multiplier, const std::string& source);
    void Cancel(QuestCancelSourceType cancelSource);

    // So many times as much a finished quest brings with a video.
    static int VideoMultiplier(int builtIn);
    // The same from the first question on, unless a new unit level raises it.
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
