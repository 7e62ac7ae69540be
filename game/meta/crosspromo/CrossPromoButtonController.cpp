#include "game/meta/crosspromo/CrossPromoButtonController.h"

#include "engine/core/Time.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/meta/crosspromo/CrossPromoButton.h"
#include "game/meta/crosspromo/CrossPromoUtils.h"
#include "game/meta/crosspromo/CrossPromoVid.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/model/save/SaveData.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void CrossPromoButtonConfig::Describe(TypeBuilder<CrossPromoButtonConfig>& type)
{
    type.Field("exposure_sec_v2", &CrossPromoButtonConfig::ExposureSeconds)
        .Field("cooldown_sec", &CrossPromoButtonConfig::CooldownSeconds);
}

void CrossPromoButtonController::Describe(TypeBuilder<CrossPromoButtonController>& type)
{
    type.Base<ACrossPromoRotation>().Field("button", &CrossPromoButtonController::_button);
}

void CrossPromoButtonController::OnCreate()
{
    ACrossPromoRotation::OnCreate();
    RemoteConfigFetcher::GetValueInto("cross_promo_button", this, &CrossPromoButtonController::_config);
}

void CrossPromoButtonController::OnEnable()
{
    ACrossPromoRotation::OnEnable();
    if (CrossPromoVid::Config().Enabled)
        Owner().SetActive(false);
}

void CrossPromoButtonController::OnShow()
{
    StopShowingCrossPromo();
    Listen(GameMode::OnGameModeChanged(), &CrossPromoButtonController::StartOrStop);
    Listen(CrossPromotionManager::SignalOnPreloadReady(), &CrossPromoButtonController::StartOrStop);
    StartOrStop();
}

void CrossPromoButtonController::OnHide()
{
    StopShowingCrossPromo();
}

void CrossPromoButtonController::StartOrStop()
{
    if (const Ref<GameMode> mode = GameMode::Current(); mode && mode->IsMainGameMode())
        StartShowingCrossPromo();
    else
        StopShowingCrossPromo();
}

Saved<int>& CrossPromoButtonController::PackageIndex() const
{
    return SaveData::AppData()->CrossPromoButtonPackageIndex;
}

Saved<DateTime>& CrossPromoButtonController::ExposureStart() const
{
    return SaveData::AppData()->CrossPromoButtonExposureStart;
}

DateTime CrossPromoButtonController::Now() const
{
    return Time::LocalNow();
}

void CrossPromoButtonController::ShowPackage(const Ref<Package>& package, bool)
{
    _requestedPackage = package;
    if (!package || package->IsPreloaded())
    {
        _failCounter = 0;
        _button->SetPackage(package);
        return;
    }
    _button->SetPackage(nullptr);
    CrossPromoUtils::Preload(package, {this, [this, package] { OnPicturesFetched(package); }});
}

void CrossPromoButtonController::OnPicturesFetched(const Ref<Package>& package)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    if (package != _requestedPackage || !IsVisible() || (events && events->CurrentEvent()))
        return;
    if (package->IsPreloaded())
    {
        _failCounter = 0;
        _button->SetPackage(package);
    }
    else if (++_failCounter <
             int(AGame::Service<CrossPromotionManager>()->CrossPromotionResourcePackages().size()))
        TryShowNextPackage();
    else
        StopShowingCrossPromo();
}

} // namespace game
