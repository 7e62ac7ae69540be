#include "framework/view/window/utils/CloseWindowButton.h"

namespace velk
{

void CloseWindowButton::Describe(TypeBuilder<CloseWindowButton>& type)
{
    type.Base<AWindowBehaviour>()
        .Field("immediately", &CloseWindowButton::CloseImmediately)
        .Field("returns", &CloseWindowButton::ReturnValue)
        .Field("string", &CloseWindowButton::ReturnString)
        .Field("int", &CloseWindowButton::ReturnInt)
        .Field("bool", &CloseWindowButton::ReturnBool)
        .Field("button", &CloseWindowButton::_button);
}

void CloseWindowButton::OnShow()
{
    if (!_button)
        _button = Get<Button>();
    Listen(_button->OnClick, &CloseWindowButton::OnClicked);
}

void CloseWindowButton::OnClicked()
{
    CloseWindow(CloseImmediately, Result());
}

Any CloseWindowButton::Result() const
{
    switch (ReturnValue)
    {
    case ReturnType::Nothing:
        return {};
    case ReturnType::String:
        return ReturnString;
    case ReturnType::Integer:
        return ReturnInt;
    case ReturnType::Bool:
        return ReturnBool;
    }
    throw ArgumentOutOfRange("ReturnValue", std::to_string(int(ReturnValue)));
}

} // namespace velk
