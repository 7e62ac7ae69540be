#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"
#include "framework/view/window/WindowDefinition.h"
#include "framework/view/window/confirmation/ConfirmationWindowSetup.h"
#include "game/meta/quests/Quest.h"
#include "game/model/windows/MultiplyRewardContext.h"

namespace game
{

// A quest in the list: its progress, its reward, and the one button that is useful now.
class QuestEntryDisplay : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<QuestEntryDisplay>& type);

    void DisplayQuest(Quest& quest);
    const Ref<Quest>& LinkedQuest() const { return _linkedQuest; }
    Button* ClaimButton() const { return _claimButton; }

    // Unfold the row, which happens by itself for a new quest, and fold it up.
    static constexpr float PopDuration = 0.35f; // seconds
    Tween PopInAnimation();
    Tween PopOutAnimation();

    void OnShow() override;
    void OnDestroy() override;

private:
    void Unlink();
    void UpdateProgress();
    void ChooseButton();
    void MarkAsSeen();
    void OnClaimClicked();
    void OnFakeClaimClicked();
    void OnRedirectClicked() { _linkedQuest->Definition->Redirect(); }
    void OnCancelClicked();

    Ref<Quest> _linkedQuest;

    Ref<Image> _icon;
    Ref<Localize> _titleLocalize, _descLocalize;
    Ref<LocalizationParameters> _descParams;
    Ref<AText> _progressText;
    Ref<AnchoredProgressBarFill> _progressFill;
    Ref<CurrencyDisplay> _rewardDisplay;
    Ref<SceneObject> _claimableState, _inactiveState;
    Ref<Button> _claimButton, _redirectButton, _watchAdButton, _fakeClaimButton, _cancelButton;
    Ref<ConfirmationWindowSetup> _cancelConfirmation;
    Ref<SceneObject> _newRibbon;
    MultiplyRewardPreset _multiplyRewardContext;
};

} // namespace game
