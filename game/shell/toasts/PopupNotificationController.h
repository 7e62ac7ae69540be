#pragma once

#include <deque>

#include "engine/core/Routine.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Localize.h"
#include "game/Framework.h"

namespace game
{

// One line that slides over the screen for a moment.
class APopUpNotification : public Tracked
{
public:
    virtual void ApplyTo(Localize& messageDisplay, LocalizationParameters& parameters) = 0;
    // Checked when its turn comes.
    virtual bool IsStillValid() const { return true; }
};

class LocalizedPopUpNotification : public APopUpNotification
{
public:
    explicit LocalizedPopUpNotification(std::string messageTerm, Func<bool> isStillValidCheck = {})
        : MessageTerm(std::move(messageTerm)), _isStillValidCheck(std::move(isStillValidCheck))
    {
    }

    void ApplyTo(Localize& messageDisplay, LocalizationParameters& parameters) override;
    bool IsStillValid() const override { return _isStillValidCheck.IsEmpty() || _isStillValidCheck(); }

    std::string MessageTerm;

private:
    Func<bool> _isStillValidCheck;
};

// Tells how long the running event will last. PARAM1: minutes, PARAM2: its name.
class EventTimeRemainingNotification : public LocalizedPopUpNotification
{
public:
    explicit EventTimeRemainingNotification(std::string messageTerm)
        : LocalizedPopUpNotification(std::move(messageTerm))
    {
    }

    void ApplyTo(Localize& messageDisplay, LocalizationParameters& parameters) override;
    bool IsStillValid() const override;

private:
    static int MinutesLeft();
};

// Shows one notification after another. The last one stays long enough to be read; one that an ad has covered
// is shown again.
//
//     MergerGame::WindowExt()->PopUpNotifications->EnqueueNotification(
//         Make<LocalizedPopUpNotification>("event_begins"));
class PopupNotificationController : public Tracked
{
public:
    static void Describe(TypeBuilder<PopupNotificationController>& type);
    void EnqueueNotification(Ref<APopUpNotification> notification);

private:
    Routine ShowQueued();
    void Show(APopUpNotification& notification);
    bool IsRead(double secondsShown) const;

    Ref<Localize> _messageTextDisplay;
    Ref<LocalizationParameters> _messageParamsManager;
    Ref<Animator> _notificationAnimator;
    std::deque<Ref<APopUpNotification>> _queuedNotifications; // the first one is shown, or about to be
    RoutineHandle _showRoutine;
};

} // namespace game
