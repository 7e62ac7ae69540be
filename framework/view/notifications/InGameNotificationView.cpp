#include "framework/view/notifications/InGameNotificationView.h"

#include "engine/motion/UiTweens.h"

namespace velk
{

void NotificationLine::Describe(TypeBuilder<NotificationLine>& type)
{
    type.Field("text", &NotificationLine::Text, Field::Main).Field("localize", &NotificationLine::Localize);
}

void NotificationLine::Show(const NotificationText& text) const
{
    Text->Owner().SetActive(true);
    if (Localize)
        Localize->SetEnabled(text.IsTerm); // else it would translate a plain text away
    if (!text.IsTerm)
    {
        Text->SetText(text.Text);
        return;
    }
    if (!Localize)
        return;
    if (auto* parameters = Localize->Get<LocalizationUniversalParamProvider>())
        parameters->Params = text.Params;
    Localize->SetTerm(text.Text);
}

void InGameNotificationView::Describe(TypeBuilder<InGameNotificationView>& type)
{
    using Self = InGameNotificationView;
    type.Base<Component>()
        .Field("icon", &Self::_icon)
        .Field("title", &Self::_title)
        .Field("description", &Self::_description)
        .Field("info", &Self::_info)
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("fadeDuration", &Self::_fadeDuration)
        .Field("stayDuration", &Self::_stayDuration);
}

void InGameNotificationView::Apply(const InGameNotification& notification)
{
    if (notification.Title.Text.empty())
    {
        _title.Hide();
        _description.Hide();
        _info.Show(notification.Description);
    }
    else
    {
        _info.Hide();
        _title.Show(notification.Title);
        _title.Text->SetColor(notification.TitleColor);
        _description.Show(notification.Description);
    }
    _icon->SetEnabled(bool(notification.Icon));
    _icon->SetSprite(notification.Icon);
}

void InGameNotificationView::StartAnimation(Action<> onComplete)
{
    _canvasGroup->SetAlpha(0);
    Tween::Sequence()
        .Append(TweenFade(*_canvasGroup, 1, _fadeDuration))
        .Interval(_stayDuration)
        .Append(TweenFade(*_canvasGroup, 0, _fadeDuration))
        .Target(this)
        .OnComplete(std::move(onComplete));
}

} // namespace velk
