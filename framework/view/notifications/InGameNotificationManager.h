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

// Cards one below the other, only so many at a time; the others wait. When one leaves, those below it rise.
class InGameNotificationManager : public BaseParentViewBehaviour, public IInGameNotificationManager
{
public:
    static void Describe(TypeBuilder<InGameNotificationManager>& type);

    // At start it takes the game's own.
    void Initialize(Ref<ISequencer> sequencer);

    // One that can't fill a card is ignored.
    void ShowNotification(Ref<IInGameNotification> notification) override;

    // Also shows what others ask for there.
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
    float PlaceBelow(const AInGameNotificationController& card) const;

    bool _regInGlobalManager = false;
    Ref<AInGameNotificationController> _notificationTemplate;
    Ref<SceneObject> _parentTransform; // of new cards; none: its own object
    int _maxActiveNotifications = 3;
    float _spacing = 10;
    float _speed = 6; // a frame

    std::vector<Ref<AInGameNotificationController>> _activeNotifications; // the top one first
    std::vector<Ref<AInGameNotificationController>> _inactiveNotifications;
    std::deque<Ref<AInGameNotification>> _waitingList;
    Ref<ISequenceAction> _ingameNotificationStacker;
    Ref<ISequencer> _sequencer;
};

} // namespace velk
