#pragma once

#include "engine/ui/Button.h"
#include "framework/data/observables/Observer.h"
#include "framework/view/toggles/AToggleableBehaviour.h"

namespace velk
{

// A switch for an observable, which is set by code: a click inverts the value, and the toggle shows it.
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
