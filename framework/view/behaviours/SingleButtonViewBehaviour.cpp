#include "framework/view/behaviours/SingleButtonViewBehaviour.h"

namespace velk
{

void SingleButtonViewBehaviour::Describe(TypeBuilder<SingleButtonViewBehaviour>& type)
{
    type.Base<AViewBehaviour>().Field("button", &SingleButtonViewBehaviour::Button);
}

void SingleButtonViewBehaviour::OnCreate()
{
    if (!Button)
        Button = Get<engine::Button>();
    AViewBehaviour::OnCreate();
}

void SingleButtonViewBehaviour::OnShow()
{
    if (Button)
        Listen(Button->OnClick, &SingleButtonViewBehaviour::DispatchClick);
}

void SingleButtonViewBehaviour::DispatchClick()
{
    OnButtonClicked();
    ClickEvent();
}

} // namespace velk
