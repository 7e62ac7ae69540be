#pragma once

#include "engine/ui/Sprite.h"
#include "framework/view/localization/LocalizationUniversalTranslation.h"

namespace velk
{

class InGameNotificationView;

class IInGameNotification : public Tracked
{
};

// The content of a notification card. Create it with `Make<...>()`; the icon may be null.
class AInGameNotification : public IInGameNotification
{
public:
    virtual void Apply(InGameNotificationView& view) const = 0;
};

// A title with a description.
class InGameNotification : public AInGameNotification
{
public:
    InGameNotification(std::string titleText, std::string descriptionText, Color titleColor, Ref<Sprite> icon)
        : TitleText(std::move(titleText)), DescriptionText(std::move(descriptionText)),
          TitleColor(titleColor), Icon(std::move(icon))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    std::string TitleText, DescriptionText;
    Color TitleColor;
    Ref<Sprite> Icon;
};

// A single line.
class InGameInfoNotification : public AInGameNotification
{
public:
    explicit InGameInfoNotification(std::string infoText, Ref<Sprite> icon = {})
        : InfoText(std::move(infoText)), Icon(std::move(icon))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    std::string InfoText;
    Ref<Sprite> Icon;
};

// ---- In the player's language -------------------------------------------------------------------

class LocalizedInGameNotification : public AInGameNotification
{
public:
    LocalizedInGameNotification(std::string titleTerm, std::string descriptionTerm, Color titleColor,
                                Ref<Sprite> icon)
        : TitleTerm(std::move(titleTerm)), DescriptionTerm(std::move(descriptionTerm)),
          TitleColor(titleColor), Icon(std::move(icon))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    std::string TitleTerm, DescriptionTerm;
    Color TitleColor;
    Ref<Sprite> Icon;
};

class LocalizedInGameInfoNotification : public AInGameNotification
{
public:
    explicit LocalizedInGameInfoNotification(std::string infoTerm, Ref<Sprite> icon = {},
                                             LocalizeParams params = {})
        : InfoTerm(std::move(infoTerm)), Icon(std::move(icon)), Params(std::move(params))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    std::string InfoTerm;
    Ref<Sprite> Icon;
    LocalizeParams Params;
};

// ---- With parameters; the translation's colour and priority are ignored -------------------------

class UniversalInGameNotification : public AInGameNotification
{
public:
    UniversalInGameNotification(LocalizationUniversalTranslation translation, std::string descriptionTerm,
                                Color titleColor, Ref<Sprite> icon)
        : Translation(std::move(translation)), DescriptionTerm(std::move(descriptionTerm)),
          TitleColor(titleColor), Icon(std::move(icon))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    LocalizationUniversalTranslation Translation; // of the title
    std::string DescriptionTerm;
    Color TitleColor;
    Ref<Sprite> Icon;
};

class UniversalDescInGameNotification : public AInGameNotification
{
public:
    UniversalDescInGameNotification(std::string titleTerm,
                                    LocalizationUniversalTranslation descriptionTranslation, Color titleColor,
                                    Ref<Sprite> icon)
        : TitleTerm(std::move(titleTerm)), DescriptionTranslation(std::move(descriptionTranslation)),
          TitleColor(titleColor), Icon(std::move(icon))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    std::string TitleTerm;
    LocalizationUniversalTranslation DescriptionTranslation;
    Color TitleColor;
    Ref<Sprite> Icon;
};

class UniversalInGameInfoNotification : public AInGameNotification
{
public:
    explicit UniversalInGameInfoNotification(LocalizationUniversalTranslation translation,
                                             Ref<Sprite> icon = {})
        : Translation(std::move(translation)), Icon(std::move(icon))
    {
    }
    void Apply(InGameNotificationView& view) const override;

    LocalizationUniversalTranslation Translation;
    Ref<Sprite> Icon;
};

} // namespace velk
