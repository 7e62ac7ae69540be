#include "framework/view/localization/LocalizationTermSelector.h"

#include "engine/ui/Term.h"
namespace velk
{

void LocalizationTermSelector::Describe(TypeBuilder<LocalizationTermSelector>& type)
{
    TermField(type, "term", &LocalizationTermSelector::Term, Field::Main);
}

void LocalizationColoredTermSelector::Describe(TypeBuilder<LocalizationColoredTermSelector>& type)
{
    TermField(type, "term", &LocalizationColoredTermSelector::Term, Field::Main)
        .Field("useColor", &LocalizationColoredTermSelector::UseColor)
        .Field("color", &LocalizationColoredTermSelector::Color)
        .Field("useOutline", &LocalizationColoredTermSelector::UseSecondaryColor)
        .Field("outline", &LocalizationColoredTermSelector::SecondaryColor);
}

void LocalizationColoredTermSelector::UpdateColor(AText* text) const
{
    if (!text)
        return;
    if (auto* styled = dynamic_cast<Text*>(text); styled && (UseColor || UseSecondaryColor))
    {
        FontStyle& style = styled->OwnStyle();
        style.Face = UseColor ? Color : style.Face;
        style.Outline = UseSecondaryColor ? SecondaryColor : style.Outline;
        styled->MarkVerticesDirty();
    }
    else if (!styled)
    {
        if (UseColor)
            text->SetColor(Color);
        if (auto* outline = text->Get<TextOutline>(); outline && UseSecondaryColor)
            outline->SetColor(SecondaryColor);
    }
}

} // namespace velk
