#include "game/meta/bonus/BoxWindowController.h"

#include "engine/base/EnumNames.h"
#include "game/board/bonus/ABonusManager.h"
#include "game/meta/bonus/BonusPity.h"
#include "game/model/save/SlotItemSO.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

template <class T>
void ABonusWindowController<T>::Describe(TypeBuilder<ABonusWindowController>& type)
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

template <class T>
void ABonusWindowController<T>::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    if (const auto* offer = context.TryGet<BonusWindowContext>())
        _cargoType = offer->CargoType;
    else if (const auto* boxes = context.TryGet<BoxWindowContext>())
        _cargoType = boxes->CargoType;
    EarningsMultiplierDisplay->SetActive(_cargoType == BonusType::EarningsMultiplier);
    GoldenBoxDisplay->SetActive(_cargoType == BonusType::GoldenBox);
}

template <class T>
void ABonusWindowController<T>::OnShow()
{
    WindowControllerExtended::OnShow();
    VideoButton->LocationID = VideoContextPrefix + std::string(EnumName(_cargoType));
    Listen(VideoButton->SignalVideoWatched, &ABonusWindowController::OnVideoWatched);
    Listen(PurchaseWithDiamondsButton->SignalOnPurchaseSuccess,
           &ABonusWindowController::OnBoughtWithDiamonds);
    Listen(CloseButton->OnClick, &ABonusWindowController::OnCloseClicked);
}

template <class T>
void ABonusWindowController<T>::Answer(bool isClaimed, std::optional<bool> adWatched,
                                       std::optional<double> gemsSpent)
{
    // Done first, so that the player gets what they paid for even if the report fails.
    CloseWindow(BonusWindowResult{_cargoType, isClaimed});
    MergerGame::EventAggregator()->Trigger(T(adWatched, gemsSpent, !isClaimed, GetRewardInAnalyticsFormat()));
    if (isClaimed)
        BonusPity::UpdateOpenedBoxCount(_cargoType);
    BonusPity::UpdateBoostBoxPity(_cargoType);
}

template <class T>
OrderedMap<std::string, double> ABonusWindowController<T>::GetRewardInAnalyticsFormat() const
{
    OrderedMap<std::string, double> reward;
    reward["goldBox"] = _cargoType == BonusType::GoldenBox ? ABonusManager::NumGoldenBoxes : 0;
    reward["coinsX5"] =
        _cargoType == BonusType::EarningsMultiplier ? ABonusManager::EarningsMultiplierSeconds : 0;
    return reward;
}

template class ABonusWindowController<EventBoostBoxResult>;

void BoxWindowController::Describe(TypeBuilder<BoxWindowController>& type)
{
    type.Base<ABonusWindowController<EventBoostBoxResult>>().Field("boxes", &BoxWindowController::_boxViews);
}

void BoxWindowController::PrepareToOpenWindow(const Any& context)
{
    ABonusWindowController::PrepareToOpenWindow(context);
    const auto* boxes = context.TryGet<BoxWindowContext>();
    for (const Ref<UnitBoxView>& view : _boxViews)
        view->SetQuality(boxes ? boxes->BoxQuality : int(BoxQuality::BoostBox));
}

} // namespace game
