#pragma once

#include "engine/ui/Sprite.h"
#include "framework/view/localization/LocalizationTermSelector.h"

namespace velk
{

// What a yes-or-no window asks, as a designer writes it. Given to the window as its context.
class ConfirmationWindowSetup : public Asset
{
public:
    static void Describe(TypeBuilder<ConfirmationWindowSetup>& type);

    enum class Position
    {
        Left = 0,
        Right = 1
    };

    LocalizationColoredTermSelector TitleTerm{false, {}, false, Color::Hex(0x000000)};
    Ref<Sprite> IconSprite; // may be null
    LocalizationColoredTermSelector MainTextTerm{false, Color::Hex(0x000000), false, Color::Hex(0xCACACA)};

    Position YesButtonPosition = Position::Right;
    bool YesEnabled = true;
    LocalizationColoredTermSelector YesTerm{true, Color::Hex(0x325800), true, Color::Hex(0xD7FF7C, 0.855f)};
    Color YesButtonColor = Color::Hex(0x98E800);
    bool NoEnabled = true;
    LocalizationColoredTermSelector NoTerm{true, Color::Hex(0x4F1500), true, Color::Hex(0xFFAA7C, 0.855f)};
    Color NoButtonColor = Color::Hex(0xFF6400);
    Position BackPressCall = Position::Left; // the button that the back key triggers
};

} // namespace velk
