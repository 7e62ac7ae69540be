#include "devtools/cheats/Spinner.h"

#include <cmath>

namespace devtools
{

using namespace engine;

void Spinner::Describe(TypeBuilder<Spinner>& type)
{
    type.Base<AControl>()
        .Implements<IBeginDragHandler, IDragHandler>()
        .Field("onSpinIncrement", &Spinner::OnSpinIncrement)
        .Field("onSpinDecrement", &Spinner::OnSpinDecrement)
        .Field("dragThreshold", &Spinner::DragThreshold);
}

void Spinner::OnDrag(PointerRecord& pointer)
{
    if (!CanBeUsed())
        return;
    _dragDelta += pointer.Delta.x;
    if (std::abs(_dragDelta) <= DragThreshold || DragThreshold <= 0)
        return;
    const float steps = std::floor(std::abs(_dragDelta) / DragThreshold);
    const bool isUp = _dragDelta > 0;
    _dragDelta -= std::copysign(DragThreshold * steps, _dragDelta);
    for (int step = 0; step < int(steps); ++step)
        (isUp ? OnSpinIncrement : OnSpinDecrement).Dispatch();
}

} // namespace devtools
