#pragma once

#include "engine/ui/Sprite.h"
#include "framework/core/EventAggregator.h"
#include "framework/view/localization/LocalizationUniversalTranslation.h"

namespace velk
{

// A plain text, or a term with its parameters.
struct NotificationText
{
    NotificationText() = default;
    NotificationText(std::string text) : Text(std::move(text)) {}
    NotificationText(LocalizationUniversalTranslation translation)
        : Text(std::move(translation.Term)), IsTerm(true), Params(std::move(translation.Params))
    {
    }

    std::string Text;
    bool IsTerm = false;
    LocalizeParams Params;
};

// What a card says: a title with a description, or without a title a single line.
struct InGameNotification
{
    NotificationText Title;
    NotificationText Description;
    Ref<Sprite> Icon; // may be none
    Color TitleColor;
};

// Asks for a card from anywhere.
struct CustomNotificationEvent : IEvent
{
    explicit CustomNotificationEvent(InGameNotification notification) : Notification(std::move(notification))
    {
    }
    InGameNotification Notification;
};

class IInGameNotificationManager
{
public:
    virtual ~IInGameNotificationManager() = default;
    virtual void ShowNotification(InGameNotification notification) = 0;
};

} // namespace velk
