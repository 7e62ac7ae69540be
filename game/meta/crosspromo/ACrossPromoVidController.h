#pragma once

#include "game/meta/crosspromo/ACrossPromoRotation.h"
#include "game/meta/crosspromo/CrossPromoVidView.h"

namespace game
{

// A place for clips of our other games. All places share one rotation.
class ACrossPromoVidController : public ACrossPromoRotation
{
public:
    static void Describe(TypeBuilder<ACrossPromoVidController>& type);

protected:
    Saved<int>& PackageIndex() const override;
    Saved<DateTime>& ExposureStart() const override;
    DateTime Now() const override;
    float ExposureSeconds() const override;
    float CooldownSeconds() const override;
    bool CanShow(const Package& package) const override { return !package.VideoUrl.empty(); }

    Ref<CrossPromoVidView> _view;
};

// Shows a clip in a window for as long as the window is open.
class ShopCrossPromoVidController : public ACrossPromoVidController
{
public:
    void OnShow() override;
    void OnHide() override;

protected:
    void ShowPackage(const Ref<Package>& package, bool isNew) override;
};

} // namespace game
