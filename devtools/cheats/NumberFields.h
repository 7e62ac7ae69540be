#pragma once

#include <limits>

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"

namespace devtools
{

// Settings of a field for numbers. The panel that would spin them isn't part of this game.
class NumberSpinnerInputField : public engine::InputField
{
public:
    static void Describe(engine::TypeBuilder<NumberSpinnerInputField>& type);

    float DragSensitivity = 0.01f;
    double MaxValue = std::numeric_limits<double>::max();
    double MinValue = std::numeric_limits<double>::lowest();
};

class IncrementNumberButton : public engine::Button
{
public:
    static void Describe(engine::TypeBuilder<IncrementNumberButton>& type);

    double IncrementAmount = 1;
    engine::Ref<NumberSpinnerInputField> TargetField;
};

} // namespace devtools
