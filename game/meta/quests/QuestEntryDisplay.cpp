#include "game/meta/quests/QuestEntryDisplay.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Image.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr const char* ClaimSource = "questWindow";

} // namespace

void QuestEntryDisplay::Describe(TypeBuilder<QuestEntryDisplay>& type)
{
    using Self = QuestEntryDisplay;
    type.Base<ParentViewBehaviour>()
        .Field("icon", &Self::_icon)
        .Field("title", &Self::_titleLocalize)
        .Field("description", &Self::_descLocalize)
        .Field("descriptionParameters", &Self::_descParams)
        .Field("progress", &Self::_progressText)
        .Field("progressFill", &Self::_progressFill)
        .Field("reward", &Self::_rewardDisplay)
        .Field("claimable", &Self::_claimableState)
        .Field("inactive", &Self::_inactiveState)
        .Field("claim", &Self::_claimButton)
        .Field("redirect", &Self::_redirectButton)
        .Field("watchAd", &Self::_watchAdButton)
        .Field("fakeClaim", &Self::_fakeClaimButton)
        .Field("cancel", &Self::_cancelButton)
        .Field("cancelConfirmation", &Self::_cancelConfirmation)
        .Field("newRibbon", &Self::_newRibbon)
        .Field("multiplyReward", &Self::_multiplyRewardContext);
}

void QuestEntryDisplay::DisplayQuest(Quest& quest)
{
    Unlink();
    _linkedQuest = &quest;
    quest.SignalStateChanged.Add({this, &QuestEntryDisplay::UpdateProgress});

    const AQuestDefinition& definition = *quest.Definition;
    _icon->SetSprite(definition.Icon);
    _titleLocalize->SetTerm(definition.TitleTerm.Term());
    _descParams->SetParameterValue("PARAM1", std::to_string(quest.RequiredCount()), false);
    _descLocalize->SetTerm(definition.DescTerm.Term());
    ChooseButton();

    _newRibbon->SetActive(quest.State->IsNew()); // shown only once
    if (quest.State->IsNew())
    {
        quest.State->SetIsNew(false);
        PopInAnimation();
    }
    UpdateProgress();
}

void QuestEntryDisplay::ChooseButton()
{
    const AQuestDefinition& definition = *_linkedQuest->Definition;
    _redirectButton->Owner().SetActive(definition.HasRedirect());
    _watchAdButton->Owner().SetActive(definition.HasWatchAdButton());
    _fakeClaimButton->Owner().SetActive(!definition.HasRedirect() && !definition.HasWatchAdButton());
}

Tween QuestEntryDisplay::PopInAnimation()
{
    Owner().SetLocalScale({1, 0, 1});
    return TweenScale(Owner(), Along::Y, 1, PopDuration).Ease(Ease::OutBack);
}

Tween QuestEntryDisplay::PopOutAnimation()
{
    return TweenScale(Owner(), Along::Y, 0, PopDuration).Ease(Ease::InOutCubic);
}

void QuestEntryDisplay::Unlink()
{
    if (_linkedQuest)
        _linkedQuest->SignalStateChanged.Remove({this, &QuestEntryDisplay::UpdateProgress});
    _linkedQuest = nullptr;
}

void QuestEntryDisplay::UpdateProgress()
{
    Quest& quest = *_linkedQuest;
    _rewardDisplay->SetCurrency(quest.GetCompletionReward());
    _progressText->SetText(std::to_string(quest.CurrentCount()) + "/" +
                           std::to_string(quest.RequiredCount()));
    _progressFill->SetFillAmount(quest.CurrentProgress());
    if (IsVisible()) // a kept window updates its quests even while it is closed
        MarkAsSeen();
    const bool isClaimable = quest.IsClaimable();
    _inactiveState->SetActive(!isClaimable);
    _claimableState->SetActive(isClaimable);
    _cancelButton->SetInteractable(!isClaimable);
}

void QuestEntryDisplay::MarkAsSeen()
{
    if (_linkedQuest && !_linkedQuest->State->Seen())
        _linkedQuest->State->SetSeen(true);
}

// ---- Buttons ------------------------------------------------------------------------------------

void QuestEntryDisplay::OnShow()
{
    ParentViewBehaviour::OnShow();
    MarkAsSeen();
    Listen(_claimButton->OnClick, &QuestEntryDisplay::OnClaimClicked);
    Listen(_fakeClaimButton->OnClick, &QuestEntryDisplay::OnFakeClaimClicked);
    Listen(_redirectButton->OnClick, &QuestEntryDisplay::OnRedirectClicked);
    Listen(_cancelButton->OnClick, &QuestEntryDisplay::OnCancelClicked);
    // A quest may lead to the event, which can end while the list is open.
    if (const Ref<AEventManager> events = AEventManager::Instance()) // null in the developers' gallery
        Listen(events->SignalCurrentEventChanged, &QuestEntryDisplay::ChooseButton);
}

void QuestEntryDisplay::OnDestroy()
{
    Unlink();
    ParentViewBehaviour::OnDestroy();
}

void QuestEntryDisplay::OnClaimClicked()
{
    const Ref<Quest> quest = _linkedQuest;
    MultiplyRewardPreset preset = _multiplyRewardContext;
    preset.Multiplier = Quest::VideoMultiplier(preset.Multiplier);
    if (!quest->Definition->AllowMultiplyReward || preset.Multiplier <= 1)
    {
        quest->Claim(1, ClaimSource);
        return;
    }
    const Ref<WindowDetail> offer = MergerGame::WindowMgr()->OpenWindowOnRoot(
        WindowID::MultiplyReward, preset.GetContextInstance(quest->GetCompletionReward()));
    if (!offer)
        return;
    // A video that was requested on the main screen may pay the prize while the offer is open.
    const EventHandler<EventQuestClaimed> closeOffer{
        offer.Get(), [quest, window = offer.Get()](const EventQuestClaimed& event) {
            if (event.Quest == quest)
                MergerGame::WindowMgr()->CloseWindowImmediately(*window);
        }};
    MergerGame::EventAggregator()->Register(closeOffer);
    offer->CallOnClosing([quest, closeOffer](const WindowReturnData& answer) {
        if (const Ref<EventAggregator> events = MergerGame::EventAggregator()) // null while the game quits
            events->Unregister(closeOffer);
        if (MultiplyRewardResult result; answer.TryCastResult(result))
            quest->Claim(result.Multiplied ? result.OfferedMultiplier : 1, ClaimSource);
    });
}

void QuestEntryDisplay::OnFakeClaimClicked()
{
    HintMessagesManager::Refuse(_fakeClaimButton->Owner(), HintMessagesManager::QuestNotFinishedTerm());
}

void QuestEntryDisplay::OnCancelClicked()
{
    MergerGame::WindowMgr()->OpenWindowOnRoot(
        WindowID::Confirmation, _cancelConfirmation, [quest = _linkedQuest](const WindowReturnData& answer) {
            if (bool isConfirmed = false;
                answer.TryCastResult(isConfirmed) && isConfirmed && !quest->IsClaimable())
                quest->Cancel(QuestCancelSourceType::User);
        });
}

} // namespace game
