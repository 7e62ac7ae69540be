#pragma once

#include <map>
#include <vector>

#include "engine/services/ILocalNotifications.h"

namespace engine
{

// Keeps its schedule in `notifications.json` in the data folder. Notifications that fall due while the game
// runs are received; earlier ones were shown by the phone and are forgotten unless they repeat. "openedFrom"
// in the section "notifications" is the id of the one that the player tapped to start the game.
class LocalNotifications : public ILocalNotifications
{
public:
    bool Start() override;
    void Channel(const NotificationChannel& channel) override { Channels.push_back(channel); }
    void Send(int id, const LocalNotification& notification) override;
    void Cancel(int id) override;
    void CancelAll() override;

    std::vector<NotificationChannel> Channels;
    const std::map<int, LocalNotification>& Scheduled() const { return _scheduled; }

private:
    void DeliverDue();
    void Load();
    void Save() const;

    std::map<int, LocalNotification> _scheduled;
    bool _started = false;
};

} // namespace engine
