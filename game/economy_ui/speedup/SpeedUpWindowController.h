#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/speedup/SpeedUpDisplay.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/shell/windows/FeatureWindowController.h"

namespace game
{

// Where the player banks turbo time. It stays open, so that several helpings can be added.
class SpeedUpWindowController : public FeatureWindowController
{
public:
    static void Describe(TypeBuilder<SpeedUpWindowController>& type);

    // For a control of the window that gives a taste.
    void FirstTimeFreeActivation();

    void PrepareToOpenWindow(const Any& context) override;
    void HandleBackKeyPress() override;
    void OnShow() override;

private:
    void ShowTime() { OnTimeChanged(_speedEffect->GetRemainingTimeInSeconds()); }
    void OnTimeChanged(double secondsLeft);
    void OnPurchased();
    void OnVideoWatched();
    void Activate(float seconds, std::optional<bool> adWatched, double gemsSpent);
    void CloseWithResult();

    Ref<Button> _closeButton;
    Ref<VideoButton> _videoButton;
    Ref<PurchaseWithDiamondsButton> _purchaseWithDiamondsButton;
    Ref<SceneObject> _turboLine, _nitroLine; // the one that holds now is shown
    Ref<AText> _secPerActivationDisplay;     // these may be none
    Ref<LocalizationParameters> SecPerActivationParams;
    Ref<TemplateSwitcher> _speedUpDisplaySwitcher;

    Ref<SpeedUpDisplay> _speedUpDisplay;
    Ref<SpeedMultiplier> _speedEffect;
    bool _speedUpActivated = false;
    std::optional<bool> _isFull; // no more helping fits; none: not shown yet
};

} // namespace game
