#pragma once

#include <deque>

#include "game/meta/crosspromo/ACrossPromoVidController.h"

namespace game
{

// The clip in a corner of the main screen. It appears when the player is idle, or after a longer time, and
// disappears when the player taps elsewhere or something more important appears. After the player has closed
// it, it stays away for the longer time, even if they are idle.
class CrossPromoVidController : public ACrossPromoVidController
{
public:
    static void Describe(TypeBuilder<CrossPromoVidController>& type);

    void OnCreate() override;
    void OnEnable() override;
    void OnShow() override;
    void OnHide() override;
    void OnFrame() override;

protected:
    void ShowPackage(const Ref<Package>& package, bool isNew) override;
    void OnNothingToShow() override { _lastHideTime = Now(); }

private:
    bool IsReadyToShow() const;
    bool IsTimedTriggerReady() const;
    bool IsIdleTriggerReady() const;
    bool IsProtected() const;
    const char* GetTriggerType() const;

    void OnTap();
    void OnCloseClicked();
    void InterruptAndDelay();
    int GetNumTapsToInterrupt() const;

    Ref<Button> _closeButton; // may be null
    DateTime _lastHideTime = DateTime::Min();
    DateTime _lastInterruption = DateTime::Min();
    DateTime _protectedSince = DateTime::Min();
    std::deque<DateTime> _tapTimestamps; // oldest first
    bool _wasReady = false;              // in the last frame
};

} // namespace game
