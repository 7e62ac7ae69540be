#pragma once

#include "engine/ui/Button.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Opens the offer wall, or tells the player why there is none.
class OpenOfferWallButton : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<OpenOfferWallButton>& type);

    std::string PlacementID; // may be empty

    Signal<> SignalOfferWallAvailable; // dispatched if it couldn't be opened
    Signal<bool> SignalOfferWallVisible;

    void UpdateState() { SetState(IsVideoAndRewardReady()); }
    void OnShow() override;

protected:
    virtual void OnFailedToShowOfferWall();
    virtual bool IsVideoAndRewardReady() const;
    virtual void SetState(bool ready);
    virtual void OnClick();

private:
    void OnVisibleChange(bool visible);

    Ref<Button> _button; // null: the one on the same object
    Ref<AToggleableBehaviour> _toggleableBehaviour;
};

// None of the ad networks has an offer wall, so its entry stays hidden.
class OfferWallActivator : public Component
{
public:
    static constexpr bool IS_OFFERWALL_ACTIVE = false;

    static void Describe(TypeBuilder<OfferWallActivator>& type);
    void OnCreate() override;

private:
    Ref<AToggleableBehaviour> _OfferWallActiveToggle;
};

} // namespace game
