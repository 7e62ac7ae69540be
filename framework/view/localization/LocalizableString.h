#pragma once

#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/core/Engine.h"

namespace velk
{

// A text together with what translates it.
struct LocalizableTarget
{
    static void Describe(TypeBuilder<LocalizableTarget>& type);

    Ref<Localize> TargetLocalize;
    AText* TargetTextField() const { return TargetLocalize ? TargetLocalize->Get<AText>() : nullptr; }
    // None empties it.
    void ApplyLocalizableString(const struct LocalizableString* text) const;
};

// A term, or a plain text.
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
