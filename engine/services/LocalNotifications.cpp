#include "engine/services/LocalNotifications.h"

#include <fstream>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/core/Runtime.h"
#include "engine/services/LocalAnswers.h"

namespace engine
{
namespace
{

std::string SchedulePath()
{
    return files::DataFolder() + "/notifications.json";
}

} // namespace

bool LocalNotifications::Start()
{
    if (LocalSettings::Of("notifications")["refused"].Or(false))
        return false;
    if (std::exchange(_started, true))
        return true;
    Load();
    Runtime::OnStep(FrameStep::Inbox, [this] { DeliverDue(); });
    return true;
}

void LocalNotifications::Send(int id, const LocalNotification& notification)
{
    _scheduled[id] = notification;
    Save();
}

void LocalNotifications::Cancel(int id)
{
    if (_scheduled.erase(id) > 0)
        Save();
}

void LocalNotifications::CancelAll()
{
    _scheduled.clear();
    Save();
}

void LocalNotifications::DeliverDue()
{
    if (_scheduled.empty() || Runtime::IsPaused())
        return;
    const int64_t now = Time::LocalNow().Ticks();
    std::vector<ReceivedNotification> due;
    for (auto entry = _scheduled.begin(); entry != _scheduled.end();)
    {
        auto& [id, notification] = *entry;
        if (notification.FireTime.Ticks() > now)
        {
            ++entry;
            continue;
        }
        due.push_back({id, notification.Channel, notification.Title, notification.Text});
        const int64_t interval = notification.RepeatInterval ? notification.RepeatInterval->Ticks() : 0;
        if (interval > 0)
        {
            const int64_t missed = (now - notification.FireTime.Ticks()) / interval;
            notification.FireTime =
                DateTime(notification.FireTime.Ticks() + (missed + 1) * interval, DateTimeKind::Local);
            ++entry;
        }
        else
            entry = _scheduled.erase(entry);
    }
    if (due.empty())
        return;
    Save();
    for (const ReceivedNotification& notification : due)
        OnReceived.Dispatch(notification);
}

void LocalNotifications::Load()
{
    const auto text = files::Read(SchedulePath());
    if (!text)
        return;
    const Json all = ParseJson(*text).Root;
    for (const Json& item : all.Items())
    {
        LocalNotification notification;
        notification.Channel = item["channel"].Or(std::string());
        notification.Title = item["title"].Or(std::string());
        notification.Text = item["text"].Or(std::string());
        const int64_t time = std::clamp<int64_t>(item["time"].Or(int64_t(0)), 0, DateTime::MaxTicks);
        notification.FireTime = DateTime(time, DateTimeKind::Local);
        if (const int64_t repeat = item["repeat"].Or(int64_t(0)); repeat > 0)
            notification.RepeatInterval = TimeSpan(repeat);
        const int id = item["id"].Or(0);
        if (LocalSettings::Of("notifications")["openedFrom"].Or(0) == id && id != 0)
            CallLater(
                0, [this, opened = ReceivedNotification{id, notification.Channel, notification.Title,
                                                        notification.Text}] { OnOpened.Dispatch(opened); });
        if (notification.RepeatInterval || notification.FireTime > Time::LocalNow())
            _scheduled[id] = notification;
    }
}

// Doesn't wait for the disk: a stand-in must not hold up a frame.
void LocalNotifications::Save() const
{
    Json all = Json::Array();
    for (const auto& [id, notification] : _scheduled)
        all.Add(Json::Object(
            {{"id", id},
             {"channel", notification.Channel},
             {"title", notification.Title},
             {"text", notification.Text},
             {"time", notification.FireTime.Ticks()},
             {"repeat", notification.RepeatInterval ? notification.RepeatInterval->Ticks() : 0}}));
    std::ofstream(SchedulePath()) << all.Write(JsonStyle::Indented);
}

} // namespace engine
