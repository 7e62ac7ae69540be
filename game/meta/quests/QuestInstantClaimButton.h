#pragma once

#include "engine/ui/CanvasGroup.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/meta/quests/Quest.h"
#include "game/shell/hints/MutuallyExclusiveSceneObject.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// A button on the main screen: for a video it claims the best finished quest with a multiplied reward. While
// the video plays it keeps that quest, whatever happens on the board.
class QuestInstantClaimButton : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<QuestInstantClaimButton>& type);

    void OnCreate() override;
    void OnShow() override;
    void OnHide() override;

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void UpdateState();
    void SetActive(bool active);
    // Returns how many quests can be claimed, and the best of them in `best`.
    int TryGetBestCompletedQuest(Ref<Quest>& best) const;
    static bool IsRewardBetter(const CurrencyAmount& reward, const CurrencyAmount& best);

    void OnVideoStarted() { _isVideoInProgress = true; }
    void OnVideoCanceled();
    void OnVideoWatched();

    Ref<CanvasGroup> _canvasGroup;
    Ref<game::VideoButton> _videoButton;
    Ref<CurrencyDisplay> _rewardDisplay;
    Ref<MutuallyExclusiveSceneObject> _alertHint; // may be null
    Ref<AText> _numUnclaimedQuestsDisplay;        // may be null
    Ref<AText> _multiplierDisplay;
    int _multiplier = 2;
    Ref<Quest> _linkedQuest;
    bool _isVideoInProgress = false;
};

} // namespace game
