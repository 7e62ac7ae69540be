#include "game/economy_ui/currency/DynamicCurrencyOverlayItem.h"

#include "engine/core/Time.h"

namespace game
{

void DynamicCurrencyOverlayItem::Describe(TypeBuilder<DynamicCurrencyOverlayItem>& type)
{
    type.Base<CurrencyOverlayItem>()
        .Field("layout", &DynamicCurrencyOverlayItem::_animatedLayout)
        .Field("delayAfterRequired", &DynamicCurrencyOverlayItem::_delayAfterRequired)
        .Field("delayAfterChunks", &DynamicCurrencyOverlayItem::_delayAfterChunks);
}

void DynamicCurrencyOverlayItem::OnDisable()
{
    CurrencyOverlayItem::OnDisable();
    _hideDelay.Stop();
}

void DynamicCurrencyOverlayItem::OnDisplayValueChanged(CurrencyID currency, double newValue,
                                                       double difference)
{
    CurrencyOverlayItem::OnDisplayValueChanged(currency, newValue, difference);
    if (currency == WalletID())
        OnCurrencyUpdatedEvent.Dispatch(*this);
}

void DynamicCurrencyOverlayItem::SetRequested(bool requested)
{
    _isRequested = requested;
    UpdateState();
}

void DynamicCurrencyOverlayItem::HideImmediately()
{
    SetRequested(false);
    if (_state != State::HideTimeOut)
        return;
    _hideDelay.Stop();
    _hideDelay = Start(HideAfter(0));
}

void DynamicCurrencyOverlayItem::OnChunksAnimationStart()
{
    ++_currentAnimations;
    UpdateState();
}

void DynamicCurrencyOverlayItem::OnChunksAnimationComplete()
{
    if (--_currentAnimations == 0)
        _chunksAnimationFinished = Time::UnscaledNow();
    UpdateState();
}

void DynamicCurrencyOverlayItem::UpdateState()
{
    if (_isRequested || _currentAnimations > 0)
    {
        _hideDelay.Stop();
        if (_state == State::HideTimeOut)
            SetState(State::Visible);
        if (_state == State::Hidden || _state == State::Hiding)
        {
            SetState(State::Showing);
            _animatedLayout->AnimateIn({this, &DynamicCurrencyOverlayItem::OnShown});
        }
    }
    else if (_state == State::Visible)
    {
        const double elapsed = Time::UnscaledNow() - _chunksAnimationFinished;
        SetState(State::HideTimeOut);
        _hideDelay =
            Start(HideAfter(elapsed < _delayAfterChunks ? _delayAfterChunks - elapsed : _delayAfterRequired));
    }
}

void DynamicCurrencyOverlayItem::SetState(State state)
{
    _state = state;
    OnStateUpdatedEvent.Dispatch(*this);
}

// A new animation first completes the running one, whose callback then finds a newer state.
void DynamicCurrencyOverlayItem::OnShown()
{
    if (_state != State::Showing)
        return;
    SetState(State::Visible);
    UpdateState();
}

void DynamicCurrencyOverlayItem::OnHidden()
{
    if (_state == State::Hiding)
        SetState(State::Hidden);
}

Routine DynamicCurrencyOverlayItem::HideAfter(double seconds)
{
    co_await RealSeconds(seconds);
    SetState(State::Hiding);
    _animatedLayout->AnimateOut({this, &DynamicCurrencyOverlayItem::OnHidden});
}

} // namespace game
