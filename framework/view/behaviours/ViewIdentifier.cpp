#include "framework/view/behaviours/ViewIdentifier.h"

namespace velk
{

void ViewIdentifier::OnShow()
{
    _isVisible = true;
    ShowSignal.Dispatch();
}

void ViewIdentifier::OnHide()
{
    _isVisible = false;
    _isFirstTime = false;
    HideSignal.Dispatch();
}

void ViewStateNotifier::Describe(TypeBuilder<ViewStateNotifier>& type)
{
    type.Base<AViewBehaviour>().Field("identifier", &ViewStateNotifier::_identifier);
}

void ViewStateNotifier::OnShow()
{
    _identifier->OnShow();
}

void ViewStateNotifier::OnHide()
{
    _identifier->OnHide();
}

} // namespace velk
