#include "framework/view/notifications/InGameNotificationManager.h"

#include "framework/core/AGame.h"

namespace velk
{

void InGameNotificationManager::Describe(TypeBuilder<InGameNotificationManager>& type)
{
    using Self = InGameNotificationManager;
    type.Base<Component>()
        .Field("template", &Self::_notificationTemplate)
        .Field("pool", &Self::_pool)
        .Field("maxActive", &Self::_maxActiveNotifications)
        .Field("spacing", &Self::_spacing)
        .Field("speed", &Self::_speed);
}

void InGameNotificationManager::OnCreate()
{
    Component::OnCreate();
    AGame::RegisterService<IInGameNotificationManager>(this);
}

void InGameNotificationManager::OnDestroy()
{
    AGame::UnregisterService<IInGameNotificationManager>(this);
    Component::OnDestroy();
}

void InGameNotificationManager::RegisterListeners(EventAggregator& events)
{
    events.Register<CustomNotificationEvent>({this, &InGameNotificationManager::OnNotificationAsked});
}

void InGameNotificationManager::UnRegisterListeners(EventAggregator& events)
{
    events.Unregister<CustomNotificationEvent>({this, &InGameNotificationManager::OnNotificationAsked});
}

void InGameNotificationManager::ShowNotification(InGameNotification notification)
{
    _waitingList.push_back(std::move(notification));
    ShowNext();
}

void InGameNotificationManager::ShowNext()
{
    if (_waitingList.empty() || int(_activeNotifications.size()) >= _maxActiveNotifications)
        return;
    InGameNotificationView& card = _pool->Spawn(_notificationTemplate, &Owner());
    const float place = _activeNotifications.empty() ? 0 : PlaceBelow(*_activeNotifications.back());
    card.Owner().SetAnchoredPosition(glm::vec2(0, place));
    _activeNotifications.push_back(&card);
    card.Apply(_waitingList.front());
    _waitingList.pop_front();
    card.StartAnimation({this, [this, &card]
                         {
                             OnCardComplete(card);
                         }});
}

void InGameNotificationManager::OnCardComplete(InGameNotificationView& card)
{
    std::erase(_activeNotifications, &card);
    _pool->Despawn(card.Owner());
    ShowNext();
}

float InGameNotificationManager::PlaceBelow(const InGameNotificationView& card) const
{
    return card.Owner().AnchoredPosition().y - card.Owner().SizeDelta().y - _spacing;
}

void InGameNotificationManager::OnFrame()
{
    float place = 0;
    for (const Ref<InGameNotificationView>& card : _activeNotifications)
    {
        const float risen = card->Owner().AnchoredPosition().y + _speed;
        card->Owner().SetAnchoredPosition(glm::vec2(0, std::min(risen, place)));
        place = PlaceBelow(*card);
    }
}

} // namespace velk
