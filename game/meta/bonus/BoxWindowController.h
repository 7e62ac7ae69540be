#pragma once

#include "engine/base/OrderedMap.h"
#include "engine/ui/Button.h"
#include "game/board/boxes/UnitBoxView.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/save/BonusType.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Offers one bonus for a video or for diamonds, and reports the answer as an event T. The caller that opened
// the window grants the bonus.
template <class T>
class ABonusWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<ABonusWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;
    void OnShow() override;
    void HandleBackKeyPress() override { OnCloseClicked(); }

private:
    void OnVideoWatched() { Answer(true, true, 0); }
    void OnBoughtWithDiamonds() { Answer(true, false, PurchaseWithDiamondsButton->DiamondCost()); }
    void OnCloseClicked() { Answer(false, {}, {}); }
    void Answer(bool isClaimed, std::optional<bool> adWatched, std::optional<double> gemsSpent);
    OrderedMap<std::string, double> GetRewardInAnalyticsFormat() const;

    Ref<SceneObject> EarningsMultiplierDisplay, GoldenBoxDisplay; // one of the two is shown
    Ref<game::VideoButton> VideoButton;
    Ref<game::PurchaseWithDiamondsButton> PurchaseWithDiamondsButton;
    Ref<Button> CloseButton;
    std::string VideoContextPrefix;

    BonusType _cargoType = BonusType::Undefined;
};

// The window of the boost box.
class BoxWindowController : public ABonusWindowController<EventBoostBoxResult>
{
public:
    static void Describe(TypeBuilder<BoxWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;

private:
    std::vector<Ref<UnitBoxView>> _boxViews;
};

} // namespace game
