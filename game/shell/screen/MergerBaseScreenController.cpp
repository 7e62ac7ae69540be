#include "game/shell/screen/MergerBaseScreenController.h"

#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

void MergerBaseScreenController::Describe(TypeBuilder<MergerBaseScreenController>& type)
{
    type.Base<BaseScreenController>()
        .Field("currencies", &MergerBaseScreenController::CurrenciesInOverlay)
        .Field("showBanner", &MergerBaseScreenController::ShowBanner);
}

void MergerBaseScreenController::OnScreenFocusChange(bool hasFocus)
{
    BaseScreenController::OnScreenFocusChange(hasFocus);
    if (hasFocus)
        ShowCurrencies();
}

void MergerBaseScreenController::ShowCurrencies()
{
    if (Ref<WindowExtensions> extensions = MergerGame::WindowExt())
        extensions->SetWindowCurrencies(CurrenciesInOverlay);
}

void FeatureScreenController::Describe(TypeBuilder<FeatureScreenController>& type)
{
    type.Base<MergerBaseScreenController>().Field("feature", &FeatureScreenController::FeatureID);
}

void FeatureScreenController::PrepareScreen(const ScreenParameters& parameters)
{
    MergerBaseScreenController::PrepareScreen(parameters);
    if (!FeatureID.empty())
        SaveData::AppData()->RecordFeatureVisit(FeatureID);
}

void FakeParentViewBehaviour::OnEnable()
{
    BaseParentViewBehaviour::OnEnable();
    OnShowView(this);
}

void FakeParentViewBehaviour::OnDisable()
{
    OnHideView(this);
    BaseParentViewBehaviour::OnDisable();
}

} // namespace game
