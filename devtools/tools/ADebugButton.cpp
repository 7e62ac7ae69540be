#include "devtools/tools/ADebugButton.h"

namespace devtools
{

void ADebugButton::OnEnable()
{
    if (!_button)
        _button = Get<Button>();
    if (_button)
        Listen(_button->OnClick, &ADebugButton::OnClick);
}

} // namespace devtools
