#pragma once

#include "engine/base/Color.h"
#include "engine/core/SceneObject.h"

namespace devtools
{

class CheatsSettings : public engine::Asset
{
public:
    static void Describe(engine::TypeBuilder<CheatsSettings>& type) { type.Base<engine::Asset>(); }
};

// How a button looks in each state.
struct ButtonColors
{
    static void Describe(engine::TypeBuilder<ButtonColors>& type);
    engine::Color Normal, Pressed, Disabled;
};

// Colours of a cheat's row: normal, after an accepted value, after a rejected one.
struct CheatsGUIColorPreset
{
    static void Describe(engine::TypeBuilder<CheatsGUIColorPreset>& type);

    engine::Color DefaultElementBkgColor, CorrectElementBkgColor, IncorrectElementBkgColor;
    float BkgColorTintMultiplier = 1;
    engine::Color DirectColorTint;
    ButtonColors DefaultButtonColors, CorrectButtonColors, IncorrectButtonColors;
    engine::Color DefaultCategoryBkgColor, CorrectCategoryBkgColor, IncorrectCategoryBkgColor;

    // For rows directly on the panel.
    engine::Color DefaultDirectElementBkgColor() const { return DefaultElementBkgColor * Tint(); }
    engine::Color CorrectDirectElementBkgColor() const { return CorrectElementBkgColor * Tint(); }
    engine::Color IncorrectDirectElementBkgColor() const { return IncorrectElementBkgColor * Tint(); }

private:
    engine::Color Tint() const { return DirectColorTint * BkgColorTintMultiplier; }
};

class ACheatsGUIPreset : public engine::Asset
{
public:
    static void Describe(engine::TypeBuilder<ACheatsGUIPreset>& type) { type.Base<engine::Asset>(); }
};

// The templates that a panel is built from.
class CheatsUIPreset : public ACheatsGUIPreset
{
public:
    static void Describe(engine::TypeBuilder<CheatsUIPreset>& type);

    engine::Ref<engine::SceneObject> PanelTemplate;
    std::vector<engine::Ref<engine::SceneObject>> ElementDisplayTemplates; // each has a CheatsValueDisplay
    engine::Ref<engine::SceneObject> SubCategoryDisplayTemplate, CategoryGroupDisplayTemplate,
        MethodButtonTemplate, SelectItemDisplayTemplate;
    CheatsGUIColorPreset GUIColorPreset;
};

class TextPreviewPopupPreset : public engine::Asset
{
public:
    static void Describe(engine::TypeBuilder<TextPreviewPopupPreset>& type);
    engine::Ref<engine::SceneObject> PopoverTemplate;
};

} // namespace devtools
