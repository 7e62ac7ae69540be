#pragma once

#include <deque>

#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/notifications/AInGameNotificationController.h"
#include "framework/view/notifications/CustomNotificationEvents.h"

namespace velk
{

class IInGameNotificationManager
{
public:
    virtual ~IInGameNotificationManager() = default;
    virtual void ShowNotification(Ref<IInGameNotification> notification) = 0;
};

// Stacks notification cards, up to a limit; the rest wait. When a card leaves, those below it move up.
class InGameNotificationManager : public BaseParentViewBehaviour, public IInGameNotificationManager
{
public:
    static void Describe(TypeBuilder<InGameNotificationManager>& type);

    // Called at start with the game's own sequencer, unless it was called before.
    void Initialize(Ref<ISequencer> sequencer);

    // Ignores a notification that can't fill a card.
    void ShowNotification(Ref<IInGameNotification> notification) override;

    // Also shows the notifications that other code requests through these events.
    virtual void RegisterListeners(IEventAggregator& events);
    virtual void UnRegisterListeners(IEventAggregator& events);

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    friend class IngameNotificationStacker;

    void OnNotificationEvent(CustomNotificationEvent& event);
    void OnLocalizedNotificationEvent(CustomLocalizedNotificationEvent& event);
    void OnUniversalNotificationEvent(CustomUniversalNotificationEvent& event);

    void ProcessWaitingList();
    AInGameNotificationController& GetNotificationController();
    void OnNotificationComplete(AInGameNotificationController& card);
    void RunStacker();
    void RaiseCards() const;
    float PositionBelow(const AInGameNotificationController& card) const;

    bool _regInGlobalManager = false;
    Ref<AInGameNotificationController> _notificationTemplate;
    Ref<SceneObject> _parentTransform; // parent of new cards; if null, the manager's own object
    int _maxActiveNotifications = 3;
    float _spacing = 10;
    float _speed = 6; // per frame

    std::vector<Ref<AInGameNotificationController>> _activeNotifications; // topmost first
    std::vector<Ref<AInGameNotificationController>> _inactiveNotifications;
    std::deque<Ref<AInGameNotification>> _waitingList;
    Ref<ISequenceAction> _ingameNotificationStacker;
    Ref<ISequencer> _sequencer;
};

} // namespace velk
