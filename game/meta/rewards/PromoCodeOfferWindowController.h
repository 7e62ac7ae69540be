#pragma once

#include "engine/ui/Button.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/meta/rewards/CodeChestManager.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// The window of the chest that asks for a code. The player gets a code for a video, or on the page that the
// other button opens.
class PromoCodeOfferWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<PromoCodeOfferWindowController>& type);

    // False if a code takes a video and there is none: the player could only throw the chest away.
    static bool CanGetCode();

    void OnShow() override;
    void PrepareToOpenWindow(const Any& context) override;
    void HandleBackKeyPress() override; // like the close button, while it is shown

private:
    enum class GetCodeButtonType
    {
        Instagram = 0,
        Video = 1,
        Both = 2
    };
    static GetCodeButtonType ActiveGetCode(); // "promo_code_button_type"

    void ShowReward(CurrencyDisplay& display) const;
    void OnGetCodeClicked();
    void OnVideoWatched();
    void OnClickedSubmit();
    void OnClickedClaim();
    void OnClickedClose();
    void OnDestryClicked();
    void OnSuccess(Ref<IMergerReward> reward);
    void OnFail(PromoCodeSubmitFailType failType);
    void LogResult(std::optional<bool> adWatched, std::optional<bool> isCancel) const;

    Ref<Button> _closeButton, _getTheCodeButton, _submitCodeButton, _claimButton, _destroyButton;
    Ref<game::VideoButton> _getTheCodeVideoButton;
    Ref<SceneObject> _codeInvalidText, _codeTakenText, _chest, _loadingOverlay, _reward;
    Ref<CurrencyDisplay> _rewardDisplay;
    std::vector<Ref<CurrencyDisplay>> _rewardedCurrencyDisplays;
    Ref<IMergerReward> _rewardInstance;
};

} // namespace game
