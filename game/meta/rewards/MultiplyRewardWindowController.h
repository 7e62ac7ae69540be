#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/model/windows/MultiplyRewardContext.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Offers to multiply a reward for a video. It closes with a MultiplyRewardResult, or without one if the
// player just leaves: then nothing is claimed.
class MultiplyRewardWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<MultiplyRewardWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override; // throws without a MultiplyRewardContext
    void OnShow() override;

private:
    void OnVideoWatched() { CloseWith(true); }
    void OnDeclined() { CloseWith(false); }
    void CloseWith(bool multiplied);

    Ref<CurrencyDisplay> _baseReward, _multipliedReward;
    Ref<Localize> _hintLocalize;
    Ref<Button> _declineButton;
    Ref<game::VideoButton> _videoButton;
    Ref<AText> _multiplierDisplay;
    std::optional<MultiplyRewardContext> _context;
};

} // namespace game
