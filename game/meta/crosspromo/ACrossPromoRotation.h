#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/model/save/AppDataSO.h"

namespace game
{

// Shows the promoted games one after another: each for a fixed time, then a pause. The position in the list
// and the start of the time are saved, so the rotation continues after a restart.
class ACrossPromoRotation : public AViewBehaviour
{
public:
    using Package = InjectedAdCrossPromotionResourcePackage;

    static void Describe(TypeBuilder<ACrossPromoRotation>& type) { type.Base<AViewBehaviour>(); }

    bool IsShowingCrossPromo() const { return _rotation.IsRunning(); }
    void StartShowingCrossPromo();
    void StopShowingCrossPromo();

protected:
    // The saved state of this rotation, and its clock.
    virtual Saved<int>& PackageIndex() const = 0;
    virtual Saved<DateTime>& ExposureStart() const = 0;
    virtual DateTime Now() const = 0;
    virtual float ExposureSeconds() const = 0;
    virtual float CooldownSeconds() const = 0;

    virtual bool CanShow(const Package&) const { return true; }
    virtual void ShowPackage(const Ref<Package>& package, bool isNew) = 0; // null: shows none
    virtual void OnNothingToShow() {}

    bool TryShowCurrentPackage();
    bool TryShowNextPackage();

private:
    Routine Rotate();
    void OnApplicationPause(bool paused);
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void ClearUnlessViable();
    double SecondsSinceStart() const;
    // Finds the first viable game after `lastIndex`, wrapping round at the end. If there is none, `index` is
    // -1 and `package` null.
    bool TryGetNextViablePackage(int lastIndex, int& index, Ref<Package>& package) const;

    RoutineHandle _rotation;
};

} // namespace game
