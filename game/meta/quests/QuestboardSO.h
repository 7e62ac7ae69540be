#pragma once

#include "framework/data/storage/SaveObject.h"
#include "game/meta/quests/AQuestDefinition.h"

namespace game
{

// The saved state of a quest.
class QuestStateSO : public Tracked
{
public:
    static void Describe(TypeBuilder<QuestStateSO>& type);

    QuestStateSO() = default;
    explicit QuestStateSO(AQuestDefinition& questType);

    Signal<> SignalRequestSave; // after every change

    const Ref<AQuestDefinition>& QuestType() const { return _questType; }
    int CurrentCount() const { return _currentCount; }
    void SetCurrentCount(int count) { Change(_currentCount, count); }
    bool IsNew() const { return _isNew; } // the player hasn't seen it yet
    void SetIsNew(bool isNew) { Change(_isNew, isNew); }
    const std::optional<CurrencyAmount>& Reward() const { return _reward; } // fixed when it is first needed
    void SetReward(const CurrencyAmount& reward) { Change(_reward, std::optional(reward)); }
    // How long the player had played by then, in seconds.
    std::optional<int64_t> TimeReceived() const { return _timeReceived; }
    std::optional<int64_t> TimeCompleted() const { return _timeCompleted; }
    void SetTimeCompleted(int64_t time) { Change(_timeCompleted, std::optional(time)); }
    bool Seen() const { return _seen; } // since it was completed
    void SetSeen(bool seen) { Change(_seen, seen); }

    static int64_t TotalEngagementTime();

private:
    template <class T>
    void Change(T& member, T value)
    {
        member = std::move(value);
        SignalRequestSave.Dispatch();
    }

    Ref<AQuestDefinition> _questType;
    int _currentCount = 0;
    bool _isNew = true;
    std::optional<CurrencyAmount> _reward;
    std::optional<int64_t> _timeReceived, _timeCompleted;
    bool _seen = false;
};

// The saved board.
class QuestboardSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<QuestboardSO>& type);

    const std::vector<Ref<QuestStateSO>>& Quests() const { return _quests; }
    void AddQuest(QuestStateSO& state);
    void RemoveQuest(QuestStateSO& state);

    // Between these two calls, changes to a quest mark the board for saving. The first one drops quests that
    // this version doesn't know.
    void InitializeLinks();
    void TerminateLinks();

    void WriteDefaults() override { _quests.clear(); }

private:
    void Link(QuestStateSO& state);
    void Unlink(QuestStateSO& state);
    void RequestSave() { SetDirty(DirtyFlag::OnEndOfFrame); }

    std::vector<Ref<QuestStateSO>> _quests;
};

} // namespace game
