#pragma once

#include "engine/ui/Control.h"

namespace engine
{

// Reports a click: press and release on the same object. Overrides call the base first.
class Button : public AControl,
               public IPointerDownHandler,
               public IPointerUpHandler,
               public IPointerEnterHandler,
               public IPointerExitHandler,
               public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<Button>& type);

    Signal<> OnClick;
    // Dispatched just before OnClick, while the button is sure to exist: for click sounds and vibration.
    Signal<> OnWillClick;

    void OnPointerDown(PointerRecord&) override {}
    void OnPointerUp(PointerRecord&) override {}
    void OnPointerEnter(PointerRecord&) override {}
    void OnPointerExit(PointerRecord&) override {}
    void OnPointerClick(PointerRecord& pointer) override;
};

// Shrinks its object while a button on it is pressed: to 94 % in 80 ms, and back in 180 ms with a bounce.
class PressEffect : public Component, public IPointerDownHandler, public IPointerUpHandler
{
public:
    static void Describe(TypeBuilder<PressEffect>& type);

    float PressedScale = 0.94f;

    void OnPointerDown(PointerRecord& pointer) override;
    void OnPointerUp(PointerRecord& pointer) override;
    void OnDisable() override;

private:
    Routine Squeeze(float to, float duration, bool bounce);

    glm::vec3 _restScale{1.f};
    bool _isScaled = false; // not at its rest scale
    RoutineHandle _routine;
};

} // namespace engine
