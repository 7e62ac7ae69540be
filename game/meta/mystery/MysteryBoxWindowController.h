#pragma once

#include "engine/motion/Animator.h"
#include "framework/view/window/IWorksWhileClosed.h"
#include "game/economy_ui/popups/RewardsHold.h"
#include "game/meta/mystery/MysteryBoxKeyButtonController.h"
#include "game/shell/windows/FeatureWindowController.h"

namespace game
{

// Shows the chain of small boxes and the keys for the big one.
class MysteryBoxWindowController : public FeatureWindowController, public IWorksWhileClosed
{
public:
    static void Describe(TypeBuilder<MysteryBoxWindowController>& type);

    void OnCreate() override;
    void OnShow() override;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;

private:
    void OnVideoCompleted();
    void FirstTimeOpen() { OnBoxOpened({}); } // a present, without a video
    void OnBoxOpened(std::optional<bool> watchedVideo);
    void ClaimMysteryBox();
    Routine ShowNewKey();
    Routine ShowOpening();
    void PlayKeySound(); // called by the new key's animation

    void UpdateWindow();
    void UpdateShownPuzzlePieceCount();

    Ref<SceneObject> _claimOverlay, _intermediateBoxesParent, _glowIcon;
    Ref<Button> _claimButton;
    Ref<Animator> _mysteryBoxAnimator;
    Ref<AText> _puzzleCountDisplay;
    // In the order of the chain.
    std::vector<Ref<MysteryBoxKeyButtonController>> _mysteryBoxKeysButtonsControllers;
    std::optional<RewardsHold> _hold; // while the big box opens
    RoutineHandle _showRoutine;
};

} // namespace game
