#pragma once

#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/core/Engine.h"

namespace velk
{

// A term that a designer chooses.
struct LocalizationTermSelector
{
    static void Describe(TypeBuilder<LocalizationTermSelector>& type);

    std::string Term;

    std::string GetTranslation() const { return Localization::Translate(Term); }
};

// A term with the colours for its text.
struct LocalizationColoredTermSelector : LocalizationTermSelector
{
    static void Describe(TypeBuilder<LocalizationColoredTermSelector>& type);

    LocalizationColoredTermSelector() = default;
    LocalizationColoredTermSelector(bool useColor, engine::Color color, bool useSecondaryColor,
                                    engine::Color secondaryColor)
        : UseColor(useColor), Color(color), UseSecondaryColor(useSecondaryColor),
          SecondaryColor(secondaryColor)
    {
    }

    bool UseColor = false;
    engine::Color Color;
    bool UseSecondaryColor = false;
    engine::Color SecondaryColor; // of the outline

    void UpdateColor(AText* text) const;
};

} // namespace velk
