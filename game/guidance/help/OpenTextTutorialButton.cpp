#include "game/guidance/help/OpenTextTutorialButton.h"

#include "engine/ui/Localize.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

void OpenTextTutorialButton::Describe(TypeBuilder<OpenTextTutorialButton>& type)
{
    type.Base<Component>().Field("content", &OpenTextTutorialButton::_content, Field::Main);
}

void OpenTextTutorialButton::OnCreate()
{
    Owner().Get<Button>()->OnClick.Add({this, &OpenTextTutorialButton::Open});
}

void OpenTextTutorialButton::Open()
{
    auto page = Make<TextTutorialWindowContent>();
    page->WindowTitle = Localization::Translate(_content->WindowTitle);
    for (const TextTutorialWindowContentData& paragraph : _content->ListOfContentDataObjects)
        page->ListOfContentDataObjects.push_back({paragraph.UseTitle,
                                                  Localization::Translate(paragraph.Title),
                                                  Localization::Translate(paragraph.Body)});
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::TextTutorial, TextTutorialWindowContext{page});
}

} // namespace game
