#include "devtools/tools/ADebugButton.h"

namespace devtools
{

void ADebugButton::OnEnable()
{
    if (!_button)
        _button = Get<Button>();
    if (_button)
        _button->OnClick.Add({this, &ADebugButton::OnClick});
}

void ADebugButton::OnDisable()
{
    if (_button)
        _button->OnClick.Remove({this, &ADebugButton::OnClick});
}

} // namespace devtools
