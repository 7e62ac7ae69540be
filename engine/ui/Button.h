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
    // The moment before, while the button is surely there: for what is heard and felt of every click.
    Signal<> OnWillClick;

    void OnPointerDown(PointerRecord&) override {}
    void OnPointerUp(PointerRecord&) override {}
    void OnPointerEnter(PointerRecord&) override {}
    void OnPointerExit(PointerRecord&) override {}
    void OnPointerClick(PointerRecord& pointer) override;
};

// Squeezes its object while a button on it is pressed: to 94 % in 80 ms, back in 180 with a bounce.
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
    bool _away = false; // from the rest scale
    RoutineHandle _routine;
};

} // namespace engine
