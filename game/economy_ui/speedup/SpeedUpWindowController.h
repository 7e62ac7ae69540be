#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/view/window/IWorksWhileClosed.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/speedup/SpeedUpDisplay.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/shell/windows/FeatureWindowController.h"

namespace game
{

// Where the player banks turbo time. It stays open, so that time can be added more than once.
class SpeedUpWindowController : public FeatureWindowController, public IWorksWhileClosed
{
public:
    static void Describe(TypeBuilder<SpeedUpWindowController>& type);

    // Gives a short free trial; called by a control in the window.
    void FirstTimeFreeActivation();

    void OnCreate() override;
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
    Ref<SceneObject> _turboLine, _nitroLine; // only the one that applies now is shown
    Ref<AText> _secPerActivationDisplay;     // these may be null
    Ref<LocalizationParameters> SecPerActivationParams;
    Ref<TemplateSwitcher> _speedUpDisplaySwitcher;

    Ref<SpeedUpDisplay> _speedUpDisplay;
    Ref<SpeedMultiplier> _speedEffect;
    bool _speedUpActivated = false;
    std::optional<bool> _isFull; // there is no room for more time; empty until it is shown
};

} // namespace game
