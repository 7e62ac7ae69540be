#include "framework/view/lists/RectButton.h"

namespace velk
{

void RectButton::Describe(TypeBuilder<RectButton>& type)
{
    type.Base<Graphic>().Implements<IPointerClickHandler>().Field("onClick", &RectButton::OnClick,
                                                                  Field::Main);
}

void RectButton::OnPointerClick(PointerRecord&)
{
    Press();
}

void RectButton::Press()
{
    if (IsActiveAndEnabled())
        OnClick.Dispatch();
}

} // namespace velk
