#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

struct TextTutorialWindowContentData
{
    static void Describe(TypeBuilder<TextTutorialWindowContentData>& type);
    bool UseTitle = true;
    std::string Title = "Default title";
    std::string Body = "Default content";
};

// A help page, whose texts are shown as they are.
class TextTutorialWindowContent : public Asset
{
public:
    static void Describe(TypeBuilder<TextTutorialWindowContent>& type);
    std::string WindowTitle = "Default title";
    std::vector<TextTutorialWindowContentData> ListOfContentDataObjects;
};

struct TextTutorialWindowContext
{
    Ref<TextTutorialWindowContent> TutorialWindowContent;
};

class TextTutorialWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<TextTutorialWindowController>& type);

    void OnCreate() override;
    void PrepareToOpenWindow(const Any& context) override;

private:
    void OnCloseButtonClicked() { CloseWindow(); }
    void AddRow(const Ref<SceneObject>& original, const std::string& text);

    Ref<SceneObject> _contentTitleObjectTemplate, _contentBodyObjectTemplate;
    Ref<Button> _closeButton; // may be null
    Ref<AText> _windowTitleText;
    Ref<SceneObject> _windowContentSpawnObject;
    std::vector<Ref<SceneObject>> _rows;
};

} // namespace game
