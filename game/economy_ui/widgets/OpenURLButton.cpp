#include "game/economy_ui/widgets/OpenURLButton.h"

#include "engine/services/Device.h"
#include "engine/services/ILinks.h"

namespace game
{

void OpenURLButton::Describe(TypeBuilder<OpenURLButton>& type)
{
    type.Base<Component>()
        .Field("button", &OpenURLButton::_button)
        .Field("android", &OpenURLButton::_androidURL, Field::Main)
        .Field("ios", &OpenURLButton::_iosURL);
}

void OpenURLButton::OnEnable()
{
    Component::OnEnable();
    if (!_button)
        _button = Get<Button>();
    if (_button)
        Listen(_button->OnClick, &OpenURLButton::Open);
}

void OpenURLButton::Open()
{
    if (!_androidURL.empty())
        Device<ILinks>().Open(_androidURL);
}

} // namespace game
