#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

namespace devtools
{

// Shows a text that is too long for its row.
class TextPreviewPopupController : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<TextPreviewPopupController>& type);

    engine::Ref<engine::Button> CloseButton;
    engine::Ref<engine::AText> TitleText, MainText;

    // An empty text leaves the old one unchanged.
    void ShowText(const std::string& text, const std::string& titleText);
};

} // namespace devtools
