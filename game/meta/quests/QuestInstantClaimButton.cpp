#include "game/meta/quests/QuestInstantClaimButton.h"

#include "engine/ui/Text.h"
#include "framework/core/scene/CanvasGroupExtensions.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/quests/QuestsManager.h"

namespace game
{

void QuestInstantClaimButton::Describe(TypeBuilder<QuestInstantClaimButton>& type)
{
    using Self = QuestInstantClaimButton;
    type.Base<AAutoGameModeBehaviour>()
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("video", &Self::_videoButton)
        .Field("reward", &Self::_rewardDisplay)
        .Field("alertHint", &Self::_alertHint)
        .Field("count", &Self::_numUnclaimedQuestsDisplay)
        .Field("multiplier", &Self::_multiplierDisplay);
}

void QuestInstantClaimButton::OnCreate()
{
    AAutoGameModeBehaviour::OnCreate();
    RemoteConfigFetcher::DoWhenFetchFinished({this, [this] {
                                                  _multiplier = Quest::VideoMultiplier(_multiplier);
                                                  _multiplierDisplay->SetText("x" +
                                                                              std::to_string(_multiplier));
                                              }});
}

void QuestInstantClaimButton::OnShow()
{
    Listen(_videoButton->SignalVideoStarted, &QuestInstantClaimButton::OnVideoStarted);
    Listen(_videoButton->SignalVideoCanceled, &QuestInstantClaimButton::OnVideoCanceled);
    Listen(_videoButton->SignalVideoWatched, &QuestInstantClaimButton::OnVideoWatched);
    Listen(MergerGame::Events<EventQuestCompleted>(), &QuestInstantClaimButton::UpdateState);
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &QuestInstantClaimButton::UpdateState);
    _isVideoInProgress = false; // a video whose end was missed mustn't keep its quest for ever
    SetActive(false);
    AAutoGameModeBehaviour::OnShow(); // links the mode
}

void QuestInstantClaimButton::OnHide()
{
    AAutoGameModeBehaviour::OnHide();
    SetActive(false);
}

void QuestInstantClaimButton::OnGameModeLinked()
{
    ListenInMode(GameMode->QuestsManager()->SignalOnQuestboardChanged, &QuestInstantClaimButton::UpdateState);
    UpdateState();
}

void QuestInstantClaimButton::OnGameModeWillUnlink()
{
    SetActive(false);
}

// ---- The offered quest --------------------------------------------------------------------------

void QuestInstantClaimButton::UpdateState()
{
    if (_isVideoInProgress)
        return;
    const int count = TryGetBestCompletedQuest(_linkedQuest);
    if (_linkedQuest)
        _rewardDisplay->SetCurrency(_multiplier * _linkedQuest->GetCompletionReward());
    if (_numUnclaimedQuestsDisplay)
        _numUnclaimedQuestsDisplay->SetText(std::to_string(count));
    SetActive(bool(_linkedQuest));
}

void QuestInstantClaimButton::SetActive(bool active)
{
    SetVisible(*_canvasGroup, active);
    if (_alertHint)
        _alertHint->TrySetActive(active);
}

int QuestInstantClaimButton::TryGetBestCompletedQuest(Ref<Quest>& best) const
{
    best = nullptr;
    int count = 0;
    if (_multiplier <= 1 || !GameMode || !GameMode->QuestsManager())
        return count;
    for (const Ref<Quest>& quest : GameMode->QuestsManager()->ActiveQuests)
    {
        if (!quest->IsClaimable() || !quest->Definition->AllowMultiplyReward)
            continue;
        ++count;
        if (!best || IsRewardBetter(quest->GetCompletionReward(), best->GetCompletionReward()))
            best = quest;
    }
    return count;
}

// Diamonds beat everything else.
bool QuestInstantClaimButton::IsRewardBetter(const CurrencyAmount& reward, const CurrencyAmount& best)
{
    const bool isDiamonds = reward.ID == CurrencyID::Diamonds;
    if (isDiamonds != (best.ID == CurrencyID::Diamonds))
        return isDiamonds;
    return reward.Value > best.Value;
}

void QuestInstantClaimButton::OnVideoCanceled()
{
    _isVideoInProgress = false;
    UpdateState();
}

void QuestInstantClaimButton::OnVideoWatched()
{
    _isVideoInProgress = false;
    // It may have been claimed in its window meanwhile.
    if (const Ref<Quest> quest = _linkedQuest; quest && quest->IsClaimable())
    {
        const CurrencyAmount amount = _multiplier * quest->GetCompletionReward();
        quest->Claim(_multiplier, "instantQuestClaim");
        MergerGame::EventAggregator()->Trigger(EventRewardCurrencyReceived(amount, SpriteSize::RewardMinor));
    }
    UpdateState();
}

} // namespace game
