// The fields of all views that have no behaviour of their own.
#include "devtools/cheats/CheatDisplays.h"
#include "devtools/cheats/CheatsPanelView.h"
#include "devtools/cheats/TextPreviewPopupController.h"

namespace devtools
{

using namespace engine;

// ---- Panel --------------------------------------------------------------------------------------------

void CheatCategoryPathDisplay::Describe(TypeBuilder<CheatCategoryPathDisplay>& type)
{
    type.Base<Component>()
        .Field("title", &CheatCategoryPathDisplay::Title)
        .Field("button", &CheatCategoryPathDisplay::Button);
}

void CheatPathView::Describe(TypeBuilder<CheatPathView>& type)
{
    type.Base<Component>()
        .Field("pathButton", &CheatPathView::PathButtonTemplate)
        .Field("rootPath", &CheatPathView::RootPathTransform);
}

void CheatsSearchBarController::Describe(TypeBuilder<CheatsSearchBarController>& type)
{
    type.Base<Component>()
        .Field("numberSpinner", &CheatsSearchBarController::NumberSpinner)
        .Field("clearButton", &CheatsSearchBarController::ClearButton);
}

void CheatsSelectionController::Describe(TypeBuilder<CheatsSelectionController>& type)
{
    type.Base<Component>()
        .Field("editModeToggle", &CheatsSelectionController::EditModeToggle)
        .Field("viewToggle", &CheatsSelectionController::ViewToggle)
        .Field("clearButton", &CheatsSelectionController::ClearButton);
}

void CheatsPanelView::Describe(TypeBuilder<CheatsPanelView>& type)
{
    type.Base<Component>()
        .Field("content", &CheatsPanelView::ContentTransform)
        .Field("canvasScaler", &CheatsPanelView::CanvasScaler)
        .Field("panelCanvasGroup", &CheatsPanelView::PanelCanvasGroup)
        .Field("pathView", &CheatsPanelView::CheatPathView)
        .Field("clickBlocker", &CheatsPanelView::ClickBlocker)
        .Field("options", &CheatsPanelView::OptionsContainer)
        .Field("selection", &CheatsPanelView::CheatsSelectionController)
        .Field("searchBar", &CheatsPanelView::SearchBarController)
        .Field("hideOnBkgClick", &CheatsPanelView::HideOnBkgClick);
}

// ---- Rows ---------------------------------------------------------------------------------------------

void CheatDisplayBase::Describe(TypeBuilder<CheatDisplayBase>& type)
{
    type.Base<CheatsBaseToggle>()
        .Field("title", &CheatDisplayBase::Title)
        .Field("background", &CheatDisplayBase::BackgroundImage);
}

void CheatsMethodDisplay::Describe(TypeBuilder<CheatsMethodDisplay>& type)
{
    type.Base<CheatDisplayBase>()
        .Field("button", &CheatsMethodDisplay::Button)
        .Field("expandingViewIndicator", &CheatsMethodDisplay::ExpandingViewIndicator);
}

void CheatsSelectItemDisplay::Describe(TypeBuilder<CheatsSelectItemDisplay>& type)
{
    type.Base<CheatDisplayBase>().Field("button", &CheatsSelectItemDisplay::Button);
}

void CheatsSubCategoryDisplay::Describe(TypeBuilder<CheatsSubCategoryDisplay>& type)
{
    type.Base<CheatDisplayBase>().Field("button", &CheatsSubCategoryDisplay::Button);
}

void CheatsValueDisplay::Describe(TypeBuilder<CheatsValueDisplay>& type)
{
    type.Base<CheatDisplayBase>()
        .Field("updateProgress", &CheatsValueDisplay::UpdateProgressImage)
        .Field("usagePriority", &CheatsValueDisplay::DisplayUsagePriority);
}

void CheatsBoolDisplay::Describe(TypeBuilder<CheatsBoolDisplay>& type)
{
    type.Base<CheatsValueDisplay>().Field("valueToggle", &CheatsBoolDisplay::Toggle);
}

void CheatsEnumDisplay::Describe(TypeBuilder<CheatsEnumDisplay>& type)
{
    type.Base<CheatsValueDisplay>()
        .Field("disableOnReadOnly", &CheatsEnumDisplay::DisableOnReadOnly)
        .Field("value", &CheatsEnumDisplay::Value)
        .Field("spinner", &CheatsEnumDisplay::Spinner)
        .Field("upButton", &CheatsEnumDisplay::UpButton)
        .Field("downButton", &CheatsEnumDisplay::DownButton)
        .Field("contentLayoutElement", &CheatsEnumDisplay::ContentLayoutElement);
}

void CheatsNumberDisplay::Describe(TypeBuilder<CheatsNumberDisplay>& type)
{
    type.Base<CheatsValueDisplay>()
        .Field("disableOnReadOnly", &CheatsNumberDisplay::DisableOnReadOnly)
        .Field("numberSpinner", &CheatsNumberDisplay::NumberSpinner)
        .Field("upNumberButton", &CheatsNumberDisplay::UpNumberButton)
        .Field("downNumberButton", &CheatsNumberDisplay::DownNumberButton);
}

void CheatsReadOnlyDisplay::Describe(TypeBuilder<CheatsReadOnlyDisplay>& type)
{
    type.Base<CheatsValueDisplay>().Field("valueText", &CheatsReadOnlyDisplay::ValueText);
}

void CheatsStringDisplay::Describe(TypeBuilder<CheatsStringDisplay>& type)
{
    type.Base<CheatsValueDisplay>().Field("inputField", &CheatsStringDisplay::InputField);
}

// ---- Numbers and long texts ---------------------------------------------------------------------------

void NumberSpinnerInputField::Describe(TypeBuilder<NumberSpinnerInputField>& type)
{
    type.Base<InputField>()
        .Field("dragSensitivity", &NumberSpinnerInputField::DragSensitivity)
        .Field("max", &NumberSpinnerInputField::MaxValue)
        .Field("min", &NumberSpinnerInputField::MinValue);
}

void IncrementNumberButton::Describe(TypeBuilder<IncrementNumberButton>& type)
{
    type.Base<Button>()
        .Field("incrementAmount", &IncrementNumberButton::IncrementAmount)
        .Field("targetField", &IncrementNumberButton::TargetField);
}

void TextPreviewPopupController::Describe(TypeBuilder<TextPreviewPopupController>& type)
{
    type.Base<Component>()
        .Field("closeButton", &TextPreviewPopupController::CloseButton)
        .Field("titleText", &TextPreviewPopupController::TitleText)
        .Field("mainText", &TextPreviewPopupController::MainText);
}

void TextPreviewPopupController::ShowText(const std::string& text, const std::string& titleText)
{
    if (!titleText.empty())
        TitleText->SetText(titleText);
    if (!text.empty())
        MainText->SetText(text);
}

} // namespace devtools
