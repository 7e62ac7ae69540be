#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

// The panel itself and the controls at its edges.
namespace devtools
{

using engine::Ref;

// One step of the path to the category that is shown.
class CheatCategoryPathDisplay : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatCategoryPathDisplay>& type);
    Ref<engine::AText> Title;
    Ref<engine::Button> Button;
};

class CheatPathView : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatPathView>& type);
    Ref<engine::SceneObject> PathButtonTemplate, RootPathTransform;
};

class CheatsSearchBarController : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatsSearchBarController>& type);
    Ref<engine::InputField> NumberSpinner; // what is searched for
    Ref<engine::Button> ClearButton;
};

class CheatsSelectionController : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatsSelectionController>& type);
    Ref<engine::Toggle> EditModeToggle, ViewToggle;
    Ref<engine::Button> ClearButton;
};

class CheatsPanelView : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatsPanelView>& type);
    Ref<engine::SceneObject> ContentTransform;
    Ref<engine::CanvasScaler> CanvasScaler;
    Ref<engine::CanvasGroup> PanelCanvasGroup;
    Ref<devtools::CheatPathView> CheatPathView;
    Ref<engine::SceneObject> ClickBlocker, OptionsContainer;
    Ref<devtools::CheatsSelectionController> CheatsSelectionController;
    Ref<CheatsSearchBarController> SearchBarController;
    bool HideOnBkgClick = true;
};

} // namespace devtools
