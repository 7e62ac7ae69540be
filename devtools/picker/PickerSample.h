#pragma once

#include "engine/ui/Graphic.h"

namespace devtools
{

// A picture that takes on the colour and size chosen with the gallery's widgets.
class PickerSample : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<PickerSample>& type)
    {
        type.Base<engine::Component>()
            .Operation("Paint", &PickerSample::Paint)
            .Operation("Resize", &PickerSample::Resize);
    }

    void Paint(engine::Color color) { Get<engine::Graphic>()->SetColor(color); }
    void Resize(float scale) { Owner().SetLocalScale(scale); }
};

} // namespace devtools
