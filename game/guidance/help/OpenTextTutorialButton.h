#pragma once

#include "engine/ui/Button.h"
#include "game/guidance/help/TextTutorialWindowController.h"

namespace game
{

// Opens a page of help. Its content names terms here, so that each player reads it in his language.
class OpenTextTutorialButton : public Component
{
public:
    static void Describe(TypeBuilder<OpenTextTutorialButton>& type);
    void OnCreate() override;
    void Open();

private:
    Ref<TextTutorialWindowContent> _content;
};

} // namespace game
