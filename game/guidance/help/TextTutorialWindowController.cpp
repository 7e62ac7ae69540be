#include "game/guidance/help/TextTutorialWindowController.h"

#include "engine/ui/Localize.h"

namespace game
{

void TextTutorialWindowContentData::Describe(TypeBuilder<TextTutorialWindowContentData>& type)
{
    type.Field("useTitle", &TextTutorialWindowContentData::UseTitle)
        .Field("title", &TextTutorialWindowContentData::Title)
        .Field("body", &TextTutorialWindowContentData::Body);
}

void TextTutorialWindowContent::Describe(TypeBuilder<TextTutorialWindowContent>& type)
{
    type.Base<Asset>()
        .Field("title", &TextTutorialWindowContent::WindowTitle)
        .Field("paragraphs", &TextTutorialWindowContent::ListOfContentDataObjects);
}

void TextTutorialWindowController::Describe(TypeBuilder<TextTutorialWindowController>& type)
{
    using Self = TextTutorialWindowController;
    type.Base<WindowControllerExtended>()
        .Field("titleRow", &Self::_contentTitleObjectTemplate)
        .Field("bodyRow", &Self::_contentBodyObjectTemplate)
        .Field("close", &Self::_closeButton)
        .Field("title", &Self::_windowTitleText)
        .Field("rows", &Self::_windowContentSpawnObject);
}

void TextTutorialWindowController::OnCreate()
{
    WindowControllerExtended::OnCreate();
    if (_closeButton)
        _closeButton->OnClick.Add({this, &TextTutorialWindowController::OnCloseButtonClicked});
}

void TextTutorialWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    const auto* pageContext = context.TryGet<TextTutorialWindowContext>();
    if (!pageContext || !pageContext->TutorialWindowContent)
        return;
    for (const Ref<SceneObject>& row : std::exchange(_rows, {})) // of an earlier page
        Destroy(row);
    _windowTitleText->SetText(pageContext->TutorialWindowContent->WindowTitle);
    for (const TextTutorialWindowContentData& paragraph :
         pageContext->TutorialWindowContent->ListOfContentDataObjects)
    {
        if (paragraph.UseTitle)
            AddRow(_contentTitleObjectTemplate, paragraph.Title);
        AddRow(_contentBodyObjectTemplate, paragraph.Body);
    }
}

void TextTutorialWindowController::AddRow(const Ref<SceneObject>& original, const std::string& text)
{
    SceneObject& row = Instantiate(*original, _windowContentSpawnObject);
    row.Get<AText>()->SetText(text);
    row.Get<AText>()->SetMirrored(Localization::IsRightToLeft());
    _rows.push_back(&row);
}

} // namespace game
