#include "devtools/cheats/CheatsSettings.h"

namespace devtools
{

using namespace engine;

void ButtonColors::Describe(TypeBuilder<ButtonColors>& type)
{
    type.Field("normal", &ButtonColors::Normal)
        .Field("pressed", &ButtonColors::Pressed)
        .Field("disabled", &ButtonColors::Disabled);
}

void CheatsGUIColorPreset::Describe(TypeBuilder<CheatsGUIColorPreset>& type)
{
    using Self = CheatsGUIColorPreset;
    type.Field("element", &Self::DefaultElementBkgColor)
        .Field("correctElement", &Self::CorrectElementBkgColor)
        .Field("incorrectElement", &Self::IncorrectElementBkgColor)
        .Field("tintMultiplier", &Self::BkgColorTintMultiplier)
        .Field("tint", &Self::DirectColorTint)
        .Field("button", &Self::DefaultButtonColors)
        .Field("correctButton", &Self::CorrectButtonColors)
        .Field("incorrectButton", &Self::IncorrectButtonColors)
        .Field("category", &Self::DefaultCategoryBkgColor)
        .Field("correctCategory", &Self::CorrectCategoryBkgColor)
        .Field("incorrectCategory", &Self::IncorrectCategoryBkgColor);
}

void CheatsUIPreset::Describe(TypeBuilder<CheatsUIPreset>& type)
{
    type.Base<ACheatsGUIPreset>()
        .Field("panel", &CheatsUIPreset::PanelTemplate)
        .Field("elements", &CheatsUIPreset::ElementDisplayTemplates)
        .Field("subCategory", &CheatsUIPreset::SubCategoryDisplayTemplate)
        .Field("categoryGroup", &CheatsUIPreset::CategoryGroupDisplayTemplate)
        .Field("methodButton", &CheatsUIPreset::MethodButtonTemplate)
        .Field("selectItem", &CheatsUIPreset::SelectItemDisplayTemplate)
        .Field("colors", &CheatsUIPreset::GUIColorPreset);
}

void TextPreviewPopupPreset::Describe(TypeBuilder<TextPreviewPopupPreset>& type)
{
    type.Base<Asset>().Field("popover", &TextPreviewPopupPreset::PopoverTemplate, Field::Main);
}

} // namespace devtools
