#pragma once

#include "framework/core/EventAggregator.h"
#include "framework/view/notifications/InGameNotification.h"

// These events request a notification card from anywhere. Without a title the card shows a single line.
namespace velk
{

struct CustomNotificationEvent : IValueEvent
{
    CustomNotificationEvent(std::string titleText, std::string descriptionText, Ref<Sprite> icon,
                            Color titleColor)
        : TitleText(std::move(titleText)), InfoText(std::move(descriptionText)), Icon(std::move(icon)),
          TitleColor(titleColor)
    {
    }
    CustomNotificationEvent(std::string infoText, Ref<Sprite> icon)
        : InfoText(std::move(infoText)), Icon(std::move(icon))
    {
    }
    std::string TitleText, InfoText;
    Ref<Sprite> Icon;
    Color TitleColor;
};

struct CustomLocalizedNotificationEvent : IValueEvent
{
    CustomLocalizedNotificationEvent(std::string titleTerm, std::string descriptionTerm, Ref<Sprite> icon,
                                     Color titleColor)
        : TitleTerm(std::move(titleTerm)), InfoTerm(std::move(descriptionTerm)), Icon(std::move(icon)),
          TitleColor(titleColor)
    {
    }
    CustomLocalizedNotificationEvent(std::string infoTerm, Ref<Sprite> icon)
        : InfoTerm(std::move(infoTerm)), Icon(std::move(icon))
    {
    }
    std::string TitleTerm, InfoTerm;
    Ref<Sprite> Icon;
    Color TitleColor;
};

struct CustomUniversalNotificationEvent : IValueEvent
{
    CustomUniversalNotificationEvent(LocalizationUniversalTranslation translation, Ref<Sprite> icon)
        : Translation(std::move(translation)), Icon(std::move(icon))
    {
    }
    LocalizationUniversalTranslation Translation;
    Ref<Sprite> Icon;
};

} // namespace velk
