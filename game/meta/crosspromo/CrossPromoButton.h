#pragma once

#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/SingleButtonViewBehaviour.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

// Shows another game on the main screen, with the reward for trying it. Hidden while it has none to show.
class CrossPromoButton : public SingleButtonViewBehaviour
{
public:
    static void Describe(TypeBuilder<CrossPromoButton>& type);

    void SetPackage(const Ref<InjectedAdCrossPromotionResourcePackage>& package); // null: hides the button

    void OnCreate() override;
    void OnButtonClicked() override;

private:
    Ref<Image> _bgFrame, _icon;          // each may be null
    Ref<CurrencyDisplay> _rewardDisplay; // may be null
    Ref<InjectedAdCrossPromotionResourcePackage> _currentPackage;
};

} // namespace game
