#pragma once

#include <optional>
#include <string>

#include "engine/base/Color.h"
#include "engine/base/DateTime.h"
#include "engine/core/Signal.h"

namespace engine
{

enum class ChannelImportance
{
    None = 0,
    Low = 2,
    Default = 3,
    High = 4
};

struct NotificationChannel
{
    std::string Id;
    std::string Name;
    std::string Description;
    ChannelImportance Importance = ChannelImportance::Default;
};

struct LocalNotification
{
    std::string Channel;
    std::string Title;
    std::string Text;
    DateTime FireTime; // local time
    std::optional<TimeSpan> RepeatInterval;
    std::string SmallIcon;
    std::string LargeIcon;
    std::optional<engine::Color> Color;
};

struct ReceivedNotification
{
    int Id = 0;
    std::string Channel;
    std::string Title;
    std::string Text;
};

// Messages that the phone shows at a given time, even while the game is closed.
class ILocalNotifications
{
public:
    virtual ~ILocalNotifications() = default;

    virtual bool Start() = 0;
    virtual void Channel(const NotificationChannel& channel) = 0;
    // Replaces the notification with the same id.
    virtual void Send(int id, const LocalNotification& notification) = 0;
    virtual void Cancel(int id) = 0;
    virtual void CancelAll() = 0;

    // Delivered while the game runs.
    Signal<ReceivedNotification> OnReceived;
    // The player opened the game by tapping it.
    Signal<ReceivedNotification> OnOpened;
};

} // namespace engine
