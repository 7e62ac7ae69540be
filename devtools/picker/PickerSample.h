#pragma once

#include "engine/ui/Graphic.h"

namespace devtools
{

// A picture that takes what the widgets of the gallery choose.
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
