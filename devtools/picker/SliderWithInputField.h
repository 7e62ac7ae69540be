#pragma once

#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"

namespace devtools
{

// One number, dragged or typed.
class SliderWithInputField : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<SliderWithInputField>& type);

    engine::Signal<float> OnValueChanged; // once for each change by the player
    float Value() const { return _slider->Value(); }
    void SetValue(float value); // silently, within the slider's range

    void OnStart() override;

private:
    void OnSliderChanged(float value);
    void OnTextChanged(std::string text);
    void OnTyped(std::string text);
    void Write(const std::string& text);

    engine::Ref<engine::Slider> _slider;
    engine::Ref<engine::InputField> _inputField;
    bool _ignoreChanges = false; // while it makes them itself
};

} // namespace devtools
