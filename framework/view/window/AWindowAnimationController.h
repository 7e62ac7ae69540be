#pragma once

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

enum class WindowAnimationState
{
    Closed = 0,
    Opening = 1,
    Opened = 2,
    Closing = 3
};

// Plays a window's opening and closing.
class AWindowAnimationController : public Component
{
public:
    static void Describe(TypeBuilder<AWindowAnimationController>& type) { type.Base<Component>(); }

    virtual bool IsOpened() const = 0;
    virtual bool IsAnimating() const = 0;
    virtual void SetToOpenedState() = 0;
    virtual void SetToClosedState() = 0;
    virtual bool StartOpenAnimation(Action<> callback = {}) = 0;
    virtual bool StartCloseAnimation(Action<> callback = {}) = 0;
    // Jumps to the end. An animation in progress still reports its end, once.
    virtual void FinishAnimation() = 0;

    Signal<> OnOpenAnimationFinishedSignal;
    Signal<> OnCloseAnimationFinishedSignal;
};

} // namespace velk
