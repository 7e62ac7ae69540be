#pragma once

#include "engine/base/EnumNames.h"
#include "engine/ui/Button.h"
#include "game/board/bonus/ABonusManager.h"
#include "game/board/boxes/UnitBoxView.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/meta/bonus/BonusPity.h"
#include "game/model/events/BoxEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Offers one bonus for a video or for diamonds, and reports the answer as an event T. Who opened it grants
// the bonus.
template <class T>
class ABonusWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<ABonusWindowController>& type)
    {
        using Self = ABonusWindowController;
        type.template Base<WindowControllerExtended>()
            .Field("earningsMultiplier", &Self::EarningsMultiplierDisplay)
            .Field("goldenBox", &Self::GoldenBoxDisplay)
            .Field("videoButton", &Self::VideoButton)
            .Field("diamondButton", &Self::PurchaseWithDiamondsButton)
            .Field("closeButton", &Self::CloseButton)
            .Field("videoContextPrefix", &Self::VideoContextPrefix);
    }

    void PrepareToOpenWindow(const Any& context) override
    {
        WindowControllerExtended::PrepareToOpenWindow(context);
        if (const auto* offer = context.TryGet<BonusWindowContext>())
            _cargoType = offer->CargoType;
        else if (const auto* boxes = context.TryGet<BoxWindowContext>())
            _cargoType = boxes->CargoType;
        EarningsMultiplierDisplay->SetActive(_cargoType == BonusType::EarningsMultiplier);
        GoldenBoxDisplay->SetActive(_cargoType == BonusType::GoldenBox);
    }

    void HandleBackKeyPress() override { OnCloseClicked(); }

    void OnShow() override
    {
        WindowControllerExtended::OnShow();
        VideoButton->LocationID = VideoContextPrefix + std::string(EnumName(_cargoType));
        Listen(VideoButton->SignalVideoWatched, &ABonusWindowController::OnVideoWatched);
        Listen(PurchaseWithDiamondsButton->SignalOnPurchaseSuccess,
               &ABonusWindowController::OnBoughtWithDiamonds);
        Listen(CloseButton->OnClick, &ABonusWindowController::OnCloseClicked);
    }

    void OnVideoWatched()
    {
        MergerGame::EventAggregator()->Trigger(T(true, 0.0, false, GetRewardInAnalyticsFormat()));
        BonusPity::UpdateOpenedBoxCount(_cargoType);
        BonusPity::UpdateBoostBoxPity(_cargoType);
        CloseWindow(BonusWindowResult{_cargoType, true});
    }

    void OnBoughtWithDiamonds()
    {
        CloseWindow(BonusWindowResult{_cargoType, true});
        MergerGame::EventAggregator()->Trigger(EventBoostBoxResult(
            false, PurchaseWithDiamondsButton->DiamondCost(), false, GetRewardInAnalyticsFormat()));
        BonusPity::UpdateOpenedBoxCount(_cargoType);
        BonusPity::UpdateBoostBoxPity(_cargoType);
    }

    void OnCloseClicked()
    {
        CloseWindow(BonusWindowResult{_cargoType, false});
        MergerGame::EventAggregator()->Trigger(
            EventBoostBoxResult({}, {}, true, GetRewardInAnalyticsFormat()));
        BonusPity::UpdateBoostBoxPity(_cargoType);
    }

    OrderedMap<std::string, double> GetRewardInAnalyticsFormat() const
    {
        OrderedMap<std::string, double> reward;
        reward["goldBox"] = _cargoType == BonusType::GoldenBox ? ABonusManager::NumGoldenBoxes : 0;
        reward["coinsX5"] =
            _cargoType == BonusType::EarningsMultiplier ? ABonusManager::EarningsMultiplierSeconds : 0;
        return reward;
    }

protected:
    Ref<SceneObject> EarningsMultiplierDisplay, GoldenBoxDisplay;
    Ref<game::VideoButton> VideoButton;
    Ref<game::PurchaseWithDiamondsButton> PurchaseWithDiamondsButton;
    Ref<Button> CloseButton;

private:
    BonusType _cargoType = BonusType::Undefined;
    std::string VideoContextPrefix;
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
