#include "game/shell/hints/ShowHintMessageOnClick.h"

#include "game/shell/hints/HintMessagesManager.h"

namespace game
{

void ShowHintMessageOnClick::Describe(TypeBuilder<ShowHintMessageOnClick>& type)
{
    type.Base<AViewBehaviour>()
        .Field("term", &ShowHintMessageOnClick::_termToShow)
        .Field("button", &ShowHintMessageOnClick::_button);
}

void ShowHintMessageOnClick::OnShow()
{
    AViewBehaviour::OnShow();
    _button->OnClick.Add({this, &ShowHintMessageOnClick::ShowMessage});
}

void ShowHintMessageOnClick::OnHide()
{
    _button->OnClick.Remove({this, &ShowHintMessageOnClick::ShowMessage});
    AViewBehaviour::OnHide();
}

void ShowHintMessageOnClick::ShowMessage()
{
    HintMessagesManager::Refuse(Owner(), _termToShow);
}

} // namespace game
