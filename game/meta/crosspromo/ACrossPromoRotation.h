#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/model/save/AppDataSO.h"

namespace game
{

// Shows one promoted game after the other: each for its time, then a pause. The place in the list and the
// start of the time are saved, so it goes on after a restart.
class ACrossPromoRotation : public AViewBehaviour
{
public:
    using Package = InjectedAdCrossPromotionResourcePackage;

    static void Describe(TypeBuilder<ACrossPromoRotation>& type) { type.Base<AViewBehaviour>(); }

    bool IsShowingCrossPromo() const { return _rotation.IsRunning(); }
    void StartShowingCrossPromo();
    void StopShowingCrossPromo();

protected:
    // The record of this place, and its clock.
    virtual Saved<int>& PackageIndex() const = 0;
    virtual Saved<DateTime>& ExposureStart() const = 0;
    virtual DateTime Now() const = 0;
    virtual float ExposureSeconds() const = 0;
    virtual float CooldownSeconds() const = 0;

    virtual bool CanShow(const Package&) const { return true; }
    virtual void ShowPackage(const Ref<Package>& package, bool isNew) = 0; // or none
    virtual void OnNothingToShow() {}

    bool TryShowCurrentPackage();
    bool TryShowNextPackage();

private:
    Routine Rotate();
    void OnApplicationPause(bool paused);
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void ClearUnlessViable();
    double SecondsSinceStart() const;
    // The first one after that place, round the list. Without any: -1 and none.
    bool TryGetNextViablePackage(int lastIndex, int& index, Ref<Package>& package) const;

    RoutineHandle _rotation;
};

} // namespace game
