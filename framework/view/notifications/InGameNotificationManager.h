#pragma once

#include <deque>

#include "engine/core/SpawnPool.h"
#include "framework/view/notifications/InGameNotificationView.h"

namespace velk
{

// Cards one below the other, only so many at a time; the others wait. When one leaves, those below it rise.
class InGameNotificationManager : public Component, public IInGameNotificationManager
{
public:
    static void Describe(TypeBuilder<InGameNotificationManager>& type);

    void ShowNotification(InGameNotification notification) override;

    // Also shows what others ask for there.
    void RegisterListeners(EventAggregator& events);
    void UnRegisterListeners(EventAggregator& events);

    void OnCreate() override;
    void OnDestroy() override;
    void OnFrame() override;

private:
    void OnNotificationAsked(CustomNotificationEvent& event) { ShowNotification(event.Notification); }
    void ShowNext();
    void OnCardComplete(InGameNotificationView& card);
    float PlaceBelow(const InGameNotificationView& card) const;

    Ref<InGameNotificationView> _notificationTemplate;
    Ref<SpawnPool> _pool;
    int _maxActiveNotifications = 3;
    float _spacing = 10;
    float _speed = 6; // a frame

    std::vector<Ref<InGameNotificationView>> _activeNotifications; // the top one first
    std::deque<InGameNotification> _waitingList;
};

} // namespace velk
