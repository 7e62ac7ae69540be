#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/economy_ui/buying/FreeUpgradeContext.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

class PurchaseWithDiamondsButton;
class VideoButton;

// Offers a better unit in place of the one just bought, for a video or diamonds. The code that opened it
// makes the swap.
class FreeUpgradeWindowController : public WindowControllerExtendedOf<FreeUpgradeContext>
{
public:
    static void Describe(TypeBuilder<FreeUpgradeWindowController>& type);

    using WindowControllerExtendedOf<FreeUpgradeContext>::PrepareToOpenWindow;
    void PrepareToOpenWindow(const FreeUpgradeContext& context) override;
    void HandleBackKeyPress() override { OnDeclined(); }
    void OnShow() override;

private:
    // One of the two units to compare.
    struct Card
    {
        static void Describe(TypeBuilder<Card>& type);
        void Show(const AGameModeSkin& skin, int level) const;

        Ref<Image> Picture, LevelTag;
        Ref<AText> Name, Level;
    };

    void OnVideoWatched();
    void OnBoughtWithDiamonds();
    void OnDeclined();
    void Close(bool accepted, std::optional<bool> adWatched, std::optional<int> gemsSpent);

    Card _current, _next;
    Ref<VideoButton> _videoRewardButton;
    Ref<PurchaseWithDiamondsButton> _diamondRewardButton;
    Ref<Button> _closeButton;
    int _nextLevel = 0;
};

} // namespace game
