#include "framework/view/notifications/InGameNotification.h"

#include "framework/view/notifications/InGameNotificationView.h"

namespace velk
{

void InGameNotification::Apply(InGameNotificationView& view) const
{
    view.ShowTitled(TitleColor, Icon);
    view.Title.SetText(TitleText);
    view.Description.SetText(DescriptionText);
}

void InGameInfoNotification::Apply(InGameNotificationView& view) const
{
    view.ShowInfo(Icon);
    view.Info.SetText(InfoText);
}

void LocalizedInGameNotification::Apply(InGameNotificationView& view) const
{
    view.ShowTitled(TitleColor, Icon);
    view.Title.SetTerm(TitleTerm);
    view.Description.SetTerm(DescriptionTerm);
}

void LocalizedInGameInfoNotification::Apply(InGameNotificationView& view) const
{
    view.ShowInfo(Icon);
    view.Info.SetTerm(InfoTerm, Params);
}

void UniversalInGameNotification::Apply(InGameNotificationView& view) const
{
    view.ShowTitled(TitleColor, Icon);
    view.Title.SetTerm(Translation.Term, Translation.Params);
    view.Description.SetTerm(DescriptionTerm);
}

void UniversalDescInGameNotification::Apply(InGameNotificationView& view) const
{
    view.ShowTitled(TitleColor, Icon);
    view.Title.SetTerm(TitleTerm);
    view.Description.SetTerm(DescriptionTranslation.Term, DescriptionTranslation.Params);
}

void UniversalInGameInfoNotification::Apply(InGameNotificationView& view) const
{
    view.ShowInfo(Icon);
    view.Info.SetTerm(Translation.Term, Translation.Params);
}

} // namespace velk
