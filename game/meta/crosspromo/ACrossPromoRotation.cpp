#include "game/meta/crosspromo/ACrossPromoRotation.h"

#include "framework/core/helpers/DateTimeHelper.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{
namespace
{

const std::vector<Ref<InjectedAdCrossPromotionResourcePackage>>& Packages()
{
    return AGame::Service<CrossPromotionManager>()->CrossPromotionResourcePackages();
}

} // namespace

double ACrossPromoRotation::SecondsSinceStart() const
{
    return DateTimeHelper::SecondsSince(ExposureStart(), Now());
}

void ACrossPromoRotation::StartShowingCrossPromo()
{
    if (IsShowingCrossPromo())
        return;
    MergerGame::Instance()->SignalOnApplicationPause.Add({this, &ACrossPromoRotation::OnApplicationPause});
    MergerGame::WindowMgr()->OnWindowEventSignal().Add({this, &ACrossPromoRotation::OnWindowEvent});
    _rotation = Start(Rotate());
}

void ACrossPromoRotation::StopShowingCrossPromo()
{
    if (!IsShowingCrossPromo())
        return;
    _rotation.Stop();
    ShowPackage(nullptr, false);
}

Routine ACrossPromoRotation::Rotate()
{
    while (true)
    {
        if (!TryShowCurrentPackage() && !TryShowNextPackage())
        {
            OnNothingToShow();
            StopShowingCrossPromo();
            co_return;
        }
        while (SecondsSinceStart() < ExposureSeconds())
            co_await NextFrame();
        ShowPackage(nullptr, false);
        while (SecondsSinceStart() < double(ExposureSeconds()) + CooldownSeconds())
            co_await NextFrame();
        co_await NextFrame();
    }
}

// The player may be back from the store, or from the window that pays for the visit.
void ACrossPromoRotation::OnApplicationPause(bool paused)
{
    if (!paused)
        ClearUnlessViable();
}

void ACrossPromoRotation::OnWindowEvent(WindowEventType type, WindowDetail*)
{
    if (type == WindowEventType::Closed)
        ClearUnlessViable();
}

void ACrossPromoRotation::ClearUnlessViable()
{
    const int index = PackageIndex();
    if (IsShowingCrossPromo() && index >= 0 && index < int(Packages().size()) &&
        !AGame::Service<CrossPromotionManager>()->IsPackageViable(*Packages()[size_t(index)]))
        ShowPackage(nullptr, false);
}

// A game that may no longer be shown leaves the place empty for the rest of its time.
bool ACrossPromoRotation::TryShowCurrentPackage()
{
    if (ExposureStart().Get() > DateTime::Min() && SecondsSinceStart() > ExposureSeconds())
        return false;
    const int index = PackageIndex();
    if (index < 0 || index >= int(Packages().size()) || !CanShow(*Packages()[size_t(index)]))
        return false;
    const Ref<Package>& package = Packages()[size_t(index)];
    const bool isViable = AGame::Service<CrossPromotionManager>()->IsPackageViable(*package);
    ShowPackage(isViable ? package : nullptr, false);
    return true;
}

bool ACrossPromoRotation::TryShowNextPackage()
{
    if (!AGame::Service<CrossPromotionManager>()->HasPackageList())
        return false; // keep the position in the list
    int index;
    Ref<Package> package;
    const bool isFound = TryGetNextViablePackage(PackageIndex(), index, package);
    PackageIndex() = index;
    if (isFound)
    {
        ExposureStart() = Now();
        ShowPackage(package, true);
    }
    return isFound;
}

bool ACrossPromoRotation::TryGetNextViablePackage(int lastIndex, int& index, Ref<Package>& package) const
{
    const int count = int(Packages().size());
    for (int step = 1; step <= count; ++step)
    {
        index = (std::clamp(lastIndex, -1, count - 1) + step) % count;
        package = Packages()[size_t(index)];
        if (CanShow(*package) && AGame::Service<CrossPromotionManager>()->IsPackageViable(*package))
            return true;
    }
    index = -1;
    package = nullptr;
    return false;
}

} // namespace game
