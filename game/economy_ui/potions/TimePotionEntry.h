#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

class GameMode;

// A potion for sale: the time it skips, the coins earned in that time, and its price. It pays the amount that
// it shows, even if the cars earn more by then.
class TimePotionEntry : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<TimePotionEntry>& type);

    void ShowPotion(GameMode& mode, int index);
    void OnShow() override;

private:
    void OnBought();

    Ref<PurchaseWithDiamondsButton> BuyButton;
    Ref<Localize> Title;
    Ref<Image> Icon;
    Ref<CurrencyDisplay> CoinDisplay;
    int MinutesToSkip = 0;
    ABaseEarningArea::TimeSkipComputationResult _earningAmount;
};

} // namespace game
