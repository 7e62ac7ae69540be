#pragma once

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

class IToggleable
{
public:
    virtual ~IToggleable() = default;
    virtual bool State() const = 0;
    virtual void SetState(bool state) = 0;
};

class AToggleableBehaviour : public Component, public IToggleable
{
public:
    static void Describe(TypeBuilder<AToggleableBehaviour>& type);

    bool State() const override { return _state; }
    // Updates the display even if the state is the same as before.
    void SetState(bool state) override
    {
        _state = state;
        UpdateState();
    }

protected:
    virtual void UpdateState() = 0;

private:
    bool _state = false;
};

} // namespace velk
