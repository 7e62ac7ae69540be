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
        Button->OnClick.Add({this, &SingleButtonViewBehaviour::DispatchClick});
}

void SingleButtonViewBehaviour::OnHide()
{
    if (Button)
        Button->OnClick.Remove({this, &SingleButtonViewBehaviour::DispatchClick});
}

void SingleButtonViewBehaviour::DispatchClick()
{
    OnButtonClicked();
    ClickEvent();
}

} // namespace velk
