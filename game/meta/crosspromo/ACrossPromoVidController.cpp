#include "game/meta/crosspromo/ACrossPromoVidController.h"

#include "engine/core/Time.h"
#include "game/meta/crosspromo/CrossPromoVid.h"
#include "game/model/save/SaveData.h"

namespace game
{

void ACrossPromoVidController::Describe(TypeBuilder<ACrossPromoVidController>& type)
{
    type.Base<ACrossPromoRotation>().Field("view", &ACrossPromoVidController::_view);
}

Saved<int>& ACrossPromoVidController::PackageIndex() const
{
    return SaveData::AppData()->CrossPromoVidPackageIndex;
}

Saved<DateTime>& ACrossPromoVidController::ExposureStart() const
{
    return SaveData::AppData()->CrossPromoVidExposureStart;
}

DateTime ACrossPromoVidController::Now() const
{
    return Time::UtcNow();
}

float ACrossPromoVidController::ExposureSeconds() const
{
    return CrossPromoVid::Config().ExposureSeconds;
}

float ACrossPromoVidController::CooldownSeconds() const
{
    return CrossPromoVid::Config().CooldownSeconds;
}

// ---- In a window --------------------------------------------------------------------------------

void ShopCrossPromoVidController::OnShow()
{
    if (CrossPromoVid::Config().Enabled && !TryShowCurrentPackage())
        TryShowNextPackage();
}

void ShopCrossPromoVidController::OnHide()
{
    _view->Deactivate();
}

void ShopCrossPromoVidController::ShowPackage(const Ref<Package>& package, bool)
{
    if (package)
        _view->ShowPackage(package, "shop", false);
    else
        _view->Deactivate();
}

} // namespace game
