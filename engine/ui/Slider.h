#pragma once

#include "engine/ui/Control.h"

namespace engine
{

// A value in a range, set by dragging. The fill's or handle's anchors follow it, inside their parents.
class Slider : public AControl, public IPointerDownHandler, public IDragHandler
{
public:
    static void Describe(TypeBuilder<Slider>& type);

    // Dispatched only if the value really changes, before the call returns.
    Signal<float> OnValueChanged;

    float Value() const { return _value; }
    void SetValue(float value); // clamped, rounded for whole numbers
    void SetValueSilently(float value);
    float NormalizedValue() const;
    float Min() const { return _min; }
    float Max() const { return _max; }
    void SetRange(float min, float max);
    void SetWholeNumbers(bool whole);

    void OnCreate() override;
    void OnPointerDown(PointerRecord& pointer) override;
    void OnDrag(PointerRecord& pointer) override;

private:
    float Accepted(float value) const;
    void Show();
    void MoveTo(const PointerRecord& pointer);

    float _value = 0.f, _min = 0.f, _max = 1.f;
    bool _wholeNumbers = false;
    bool _vertical = false;
    Ref<SceneObject> _fill, _handle;
};

} // namespace engine
