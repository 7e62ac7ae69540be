#include "devtools/cheats/CheatButtons.h"

namespace devtools
{

using namespace engine;

void CheatBaseButton::Describe(TypeBuilder<CheatBaseButton>& type)
{
    type.Base<Component>().Field("button", &CheatBaseButton::Button, Field::Main);
}

void CheatBaseButton::OnStart()
{
    Component::OnStart();
    Button->OnClick.Add({this, &CheatBaseButton::OnClick});
}

void CheatBaseButton::OnClick()
{
    OnButtonClickedEvent(*Button);
    HandleButtonOnClicked();
}

void OpenCheatsButton::Describe(TypeBuilder<OpenCheatsButton>& type)
{
    type.Base<Component>().Field("openAt", &OpenCheatsButton::OpenAt, Field::Main);
}

} // namespace devtools
