#include "game/meta/quests/Quest.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

RunStatic<std::optional<bool>> CoinRewardRefresh;

bool AllowQuestCoinRewardRefresh()
{
    if (!*CoinRewardRefresh)
    {
        *CoinRewardRefresh = true;
        RemoteConfigFetcher::GetValue("allow_quest_coin_reward_refresh", [](const RemoteConfigValue& value) {
            *CoinRewardRefresh = value.Or(true);
        });
    }
    return **CoinRewardRefresh;
}

} // namespace

int Quest::VideoMultiplier(int builtIn)
{
    constexpr const char* Key = "quest_reward_video_multiplier";
    const int remote = RemoteConfigFetcher::GetValueImmediately(Key).Or(builtIn);
    return RemoteIfCredible(Key, builtIn, remote, 0, MaxCredibleFactor);
}

bool Quest::Initialize(bool isNewQuest)
{
    _isTerminated = false;
    Definition->Initialize();
    if (!IsClaimable())
        Definition->IncrementSignal.Add({this, &Quest::OnIncrement});
    if (!Definition->IsValid() && !IsClaimable()) // a finished one still pays
    {
        Cancel(QuestCancelSourceType::DefinitionNotValid);
        return false;
    }
    if (isNewQuest)
        Definition->OnActivated();
    if (IsRewardDependantOnMaxUnitLevel())
        // Called before the listeners that show the reward.
        MergerGame::EventAggregator()->Register<EventNewUnitLevelDiscovered>({this, &Quest::OnNewUnitLevel},
                                                                             HandlerPriority::High);
    return true;
}

void Quest::Terminate()
{
    if (std::exchange(_isTerminated, true))
        return;
    if (Ref<EventAggregator> events = MergerGame::EventAggregator())
        events->Unregister<EventNewUnitLevelDiscovered>({this, &Quest::OnNewUnitLevel});
    Definition->IncrementSignal.Remove({this, &Quest::OnIncrement});
    Definition->Terminate();
}

bool Quest::IsRewardDependantOnMaxUnitLevel() const
{
    return Definition->CompletionReward.IsTimeSkip && AllowQuestCoinRewardRefresh();
}

void Quest::OnNewUnitLevel()
{
    if (const Ref<GameMode> mode = GameMode::Current(); !mode || !mode->EarningArea())
        return; // the game is quitting
    RefreshCompletionReward();
    SignalStateChanged.Dispatch();
}

void Quest::OnIncrement()
{
    if (_isTerminated || IsClaimable())
        return;
    State->SetCurrentCount(CurrentCount() + 1);
    if (IsClaimable())
        OnCompleted();
    SignalStateChanged.Dispatch();
}

void Quest::OnCompleted()
{
    if (!State->TimeCompleted())
    {
        State->SetTimeCompleted(QuestStateSO::TotalEngagementTime());
        State->SetSeen(false);
    }
    Definition->IncrementSignal.Remove({this, &Quest::OnIncrement});
    MergerGame::EventAggregator()->Trigger(EventQuestCompleted(this));
}

// The board saves the removal of a claimed quest at the end of the frame, so the money is saved then, too.
void Quest::Claim(int multiplier, const std::string& source)
{
    if (!IsClaimable())
        return;
    Ref<Quest> self = this;
    const CurrencyAmount reward = std::max(multiplier, 1) * GetCompletionReward();
    Terminate();
    Currency::Instance()->AddCurrency(reward, true);
    MergerGame::EventAggregator()->Trigger(EventQuestClaimed(this, source, multiplier > 1));
}

void Quest::Cancel(QuestCancelSourceType cancelSource)
{
    Ref<Quest> self = this;
    Terminate();
    MergerGame::EventAggregator()->Trigger(EventQuestCanceled(this, cancelSource));
}

CurrencyAmount Quest::GetCompletionReward()
{
    if (!State->Reward())
        RefreshCompletionReward();
    return *State->Reward();
}

} // namespace game
