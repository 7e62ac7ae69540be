#pragma once

#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/core/Engine.h"

namespace velk
{

// A text on the screen, given by the component that translates it.
struct LocalizableTarget
{
    static void Describe(TypeBuilder<LocalizableTarget>& type);

    Ref<Localize> TargetLocalize;
    AText* TargetTextField() const { return TargetLocalize ? TargetLocalize->Get<AText>() : nullptr; }
    // Null empties the text.
    void ApplyLocalizableString(const struct LocalizableString* text) const;
};

// Either a term to translate or a plain text.
struct LocalizableString
{
    static void Describe(TypeBuilder<LocalizableString>& type);

    bool IsTerm = false;
    std::string Term;
    std::string StringValue;

    std::string GetTranslation() const { return IsTerm ? Localization::Translate(Term) : StringValue; }
    void ApplyTo(AText* text, Localize* localize) const;
    void ApplyTo(const LocalizableTarget& target) const;
};

} // namespace velk
