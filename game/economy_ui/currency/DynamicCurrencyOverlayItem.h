#pragma once

#include "game/economy_ui/currency/CurrencyOverlayItem.h"
#include "game/shell/layout/AnimatedLayout.h"

namespace game
{

class DynamicCurrencyOverlayItem : public CurrencyOverlayItem
{
public:
    static void Describe(TypeBuilder<DynamicCurrencyOverlayItem>& type);

    enum class State
    {
        Hidden,
        Showing,
        Visible,
        HideTimeOut,
        Hiding
    };
    State CurrentState() const { return _state; }
    Signal<DynamicCurrencyOverlayItem&> OnStateUpdatedEvent, OnCurrencyUpdatedEvent;

    void SetRequested(bool requested);
    void HideImmediately(); // unless gains are still flying in
    // Called before and after each batch of flying coins. The item stays a while after the last one.
    void OnChunksAnimationStart();
    void OnChunksAnimationComplete();

    void OnDisable() override;

protected:
    void OnDisplayValueChanged(CurrencyID currency, double newValue, double difference) override;

private:
    void UpdateState();
    void SetState(State state);
    void OnShown();
    void OnHidden();
    Routine HideAfter(double seconds);

    Ref<AnimatedLayout> _animatedLayout;
    float _delayAfterRequired = 0.1f; // seconds
    float _delayAfterChunks = 2;

    State _state = State::Hidden;
    bool _isRequested = false;
    int _currentAnimations = 0;
    double _chunksAnimationFinished = -1e9; // unscaled time
    RoutineHandle _hideDelay;
};

} // namespace game
