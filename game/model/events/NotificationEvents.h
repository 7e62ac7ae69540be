#pragma once

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace velk
{
class ALocalNotificationPreset;
}

namespace game
{

// The player opened the game from a notification.
struct EventNotificationClicked : IEvent
{
    explicit EventNotificationClicked(Ref<velk::ALocalNotificationPreset> preset)
        : ClickedNotificationPreset(std::move(preset))
    {
    }
    Ref<velk::ALocalNotificationPreset> ClickedNotificationPreset;
};

} // namespace game
