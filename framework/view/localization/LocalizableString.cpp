#include "framework/view/localization/LocalizableString.h"

#include "engine/ui/Term.h"
namespace velk
{

void LocalizableTarget::Describe(TypeBuilder<LocalizableTarget>& type)
{
    type.Field("localize", &LocalizableTarget::TargetLocalize, Field::Main);
}

void LocalizableTarget::ApplyLocalizableString(const LocalizableString* text) const
{
    (text ? *text : LocalizableString()).ApplyTo(*this);
}

void LocalizableString::Describe(TypeBuilder<LocalizableString>& type)
{
    TermField(type.Field("isTerm", &LocalizableString::IsTerm), "term", &LocalizableString::Term)
        .Field("text", &LocalizableString::StringValue);
}

void LocalizableString::ApplyTo(AText* text, Localize* localize) const
{
    if (localize)
        localize->SetEnabled(IsTerm);
    if (IsTerm && localize)
        localize->SetTerm(Term);
    else if (text)
        text->SetText(GetTranslation());
}

void LocalizableString::ApplyTo(const LocalizableTarget& target) const
{
    ApplyTo(target.TargetTextField(), target.TargetLocalize);
}

} // namespace velk
