#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/meta/offers/SpecialOfferContext.h"
#include "game/shell/mode/TemplateSwitcher.h"

namespace game
{

// Shows what an offer contains.
class SpecialOfferRewardsDisplay : public Component
{
public:
    static void Describe(TypeBuilder<SpecialOfferRewardsDisplay>& type);
    void DisplayReward(const SpecialOfferRewardPack& offer);

private:
    void DisplayUnit(const SpecialOfferRewardPack& offer);

    Ref<SceneObject> _diamondsReward, _goldenBoxesReward;
    Ref<AText> _diamondsAmount, _goldenBoxesAmount;
    Ref<TemplateSwitcher> _unitDisplaySwitcher;
    Ref<SceneObject> _unitDisplayTemplate; // for themes without their own
};

// Shows one offer in its window, with the remaining time and the button that takes it.
class SpecialOfferDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SpecialOfferDisplay>& type);

    Signal<bool> ResultSignal; // the player took it

    virtual void SetOffer(const Ref<SpecialOfferRewardPack>& offer, SpecialOfferSource source);
    void EndOffer(); // it can't be taken any more
    bool IsAcceptInProgress() const { return _isAcceptInProgress; }

    void OnShow() override;

private:
    void OnTimeChange(double seconds);
    void OnAcceptClicked();

    Ref<SpecialOfferRewardsDisplay> _rewardsDisplay;
    Ref<AText> _timerDisplay;
    Ref<AText> _discountPercentageDisplay; // may be null
    Ref<Button> _acceptButton;
    Ref<SpecialOfferRewardPack> _currentOffer;
    SpecialOfferSource _source = SpecialOfferSource::Undefined;
    bool _isAcceptInProgress = false;
};

} // namespace game
