#include "framework/view/window/confirmation/ConfirmationDialog.h"

#include "framework/core/scene/ImageExtensionMethods.h"

namespace velk
{
namespace
{

void ShowTerm(Localize* label, const LocalizationColoredTermSelector& term)
{
    if (!label)
        return;
    label->SetEnabled(true);
    label->SetTerm(term.Term);
    term.UpdateColor(label->Get<AText>());
}

void ShowButton(Button* button, bool enabled, const Color& color)
{
    if (!button)
        return;
    button->Owner().SetActive(enabled);
    if (auto* background = button->Get<Image>())
        background->SetColor(color);
}

} // namespace

void ConfirmationDialog::ShowQuestion(const Any& context)
{
    if (auto* setup = context.TryGet<ConfirmationWindowSetup>())
    {
        _currentSetup = setup;
        ShowSetup();
    }
    else if (const auto* text = context.TryGet<std::string>(); text && MainTextLocalize)
    {
        MainTextLocalize->SetEnabled(false);
        MainTextLocalize->Get<AText>()->SetText(*text);
    }
}

void ConfirmationDialog::ShowSetup()
{
    const ConfirmationWindowSetup& setup = *_currentSetup;
    if (IconImage)
        SetSprite(*IconImage, setup.IconSprite);
    ShowTerm(TitleLocalize, setup.TitleTerm);
    ShowTerm(MainTextLocalize, setup.MainTextTerm);

    const bool isYesLeft = setup.YesButtonPosition == Position::Left;
    ShowTerm(isYesLeft ? LeftLocalize : RightLocalize, setup.YesTerm);
    ShowTerm(isYesLeft ? RightLocalize : LeftLocalize, setup.NoTerm);
    ShowButton(isYesLeft ? LeftButton : RightButton, setup.YesEnabled, setup.YesButtonColor);
    ShowButton(isYesLeft ? RightButton : LeftButton, setup.NoEnabled, setup.NoButtonColor);
}

bool ConfirmationDialog::IsYes(Position side) const
{
    return _currentSetup && _currentSetup->YesButtonPosition == side;
}

} // namespace velk
