#pragma once

#include "engine/ui/Button.h"
#include "game/guidance/help/TextTutorialWindowController.h"

namespace game
{

// Opens a help page. Its content holds terms instead of texts, so that players read it in their language.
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
