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
    Listen(_button->OnClick, &ShowHintMessageOnClick::ShowMessage);
}

void ShowHintMessageOnClick::ShowMessage()
{
    HintMessagesManager::Refuse(Owner(), _termToShow);
}

} // namespace game
