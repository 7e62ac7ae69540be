#pragma once

#include "engine/ui/Control.h"

namespace engine
{

// Two states, changed by a click. Shows one object while on, another while off.
class Toggle : public AControl, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<Toggle>& type);

    // Dispatched only if the state really changes, before the call returns.
    Signal<bool> OnValueChanged;

    bool IsOn() const { return _on; }
    void SetOn(bool on);
    void SetOnSilently(bool on);

    void OnCreate() override;
    void OnPointerClick(PointerRecord& pointer) override;

private:
    void Show();

    bool _on = false;
    Ref<SceneObject> _onObject, _offObject;
};

} // namespace engine
