#pragma once

#include "engine/ui/Button.h"
#include "framework/data/observables/Observer.h"
#include "framework/view/toggles/AToggleableBehaviour.h"

namespace velk
{

// A switch of an observable: a click turns it over, and the toggle shows what it is. What it observes is
// set by code.
class ToggleObserverButton : public ObserverBehaviour<bool>
{
public:
    static void Describe(TypeBuilder<ToggleObserverButton>& type);

    Ref<engine::Button> Button;
    Ref<AToggleableBehaviour> ToggleableBehaviour;

    void OnStart() override;
    void OnDestroy() override;

protected:
    void OnValueChanged(bool newValue, bool oldValue) override;

private:
    void OnClick();
};

} // namespace velk
