#pragma once

#include "engine/ui/Control.h"

namespace devtools
{

// Steps up while it is dragged to the right, and down while it is dragged to the left.
class Spinner : public engine::AControl, public engine::IBeginDragHandler, public engine::IDragHandler
{
public:
    static void Describe(engine::TypeBuilder<Spinner>& type);

    engine::Signal<> OnSpinIncrement, OnSpinDecrement;
    float DragThreshold = 20; // screen pixels per step

    void OnBeginDrag(engine::PointerRecord&) override { _dragDelta = 0; }
    void OnDrag(engine::PointerRecord& pointer) override;

private:
    float _dragDelta = 0; // not yet used up
};

} // namespace devtools
