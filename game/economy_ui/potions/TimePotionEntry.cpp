#include "game/economy_ui/potions/TimePotionEntry.h"

#include "game/economy_ui/potions/TimePotionsWindowController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/OfferEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void TimePotionEntry::Describe(TypeBuilder<TimePotionEntry>& type)
{
    type.Base<ParentViewBehaviour>()
        .Field("buy", &TimePotionEntry::BuyButton)
        .Field("title", &TimePotionEntry::Title)
        .Field("icon", &TimePotionEntry::Icon)
        .Field("coins", &TimePotionEntry::CoinDisplay);
}

void TimePotionEntry::ShowPotion(GameMode& mode, int index)
{
    const TimeskipDefinition& potion = mode.Economy().GetTimeSkipDefinition(index);
    MinutesToSkip = potion.MinutesToSkip;
    BuyButton->SetDiamondCost(potion.CostInDiamonds);
    Title->SetTerm(potion.TitleTerm);
    Icon->SetSprite(mode.GameModeSkin()->GetTimeSkipSpriteByIndex(index));
    _earningAmount = mode.EarningArea()->ComputeEarningsAfterTimeSkip(float(MinutesToSkip));
    CoinDisplay->SetCurrency(_earningAmount.Currency);
}

void TimePotionEntry::OnShow()
{
    ParentViewBehaviour::OnShow();
    Listen(BuyButton->SignalOnPurchaseSuccess, &TimePotionEntry::OnBought);
}

void TimePotionEntry::OnBought()
{
    constexpr double SecondsPerMinute = 60;
    _earningAmount.Apply();
    MergerGame::EventAggregator()->Trigger(
        EventTimePotionBought(BuyButton->DiamondCost(), double(MinutesToSkip) * SecondsPerMinute));
    SendGameEvent(TimePotionsWindowController::CloseTimePotionWindow);
}

} // namespace game
