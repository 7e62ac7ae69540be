#pragma once

#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/behaviours/SingleButtonViewBehaviour.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

// Another game on the main screen, with the reward for trying it. There only while it has one to show.
class CrossPromoButton : public SingleButtonViewBehaviour
{
public:
    static void Describe(TypeBuilder<CrossPromoButton>& type);

    void SetPackage(const Ref<InjectedAdCrossPromotionResourcePackage>& package); // or none

    void OnCreate() override;
    void OnButtonClicked() override;

private:
    Ref<Image> _bgFrame, _icon;          // each may be none
    Ref<CurrencyDisplay> _rewardDisplay; // may be none
    Ref<InjectedAdCrossPromotionResourcePackage> _currentPackage;
};

} // namespace game
