#include "framework/view/screen/ChangeScreenButton.h"

#include "framework/view/screen/ScreenManager.h"

namespace velk
{

void ChangeScreenButton::Describe(TypeBuilder<ChangeScreenButton>& type)
{
    type.Base<Component>().Field("screen", &ChangeScreenButton::ScreenID, Field::Main);
}

void ChangeScreenButton::OnCreate()
{
    _button = Get<Button>();
    _button->OnClick.Add({this, &ChangeScreenButton::ChangeScreen});
}

void ChangeScreenButton::ChangeScreen()
{
    AGame::Service<ScreenManager>()->ChangeScreen(ScreenID);
}

} // namespace velk
