#pragma once

#include "framework/view/notifications/InGameNotificationManager.h"

namespace devtools
{

// Shows every kind of in-game notification, one after the other.
class NotificationSamples : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<NotificationSamples>& type);
    void Next(); // for a button

private:
    engine::Ref<velk::InGameNotificationManager> _manager;
    engine::Ref<engine::Sprite> _icon;
    engine::Color _titleColor;
    size_t _next = 0;
};

} // namespace devtools
