#include "framework/view/notifications/InGameNotificationView.h"

namespace velk
{

void NotificationLine::Describe(TypeBuilder<NotificationLine>& type)
{
    type.Field("text", &NotificationLine::Text, Field::Main);
}

void NotificationLine::SetText(const std::string& text) const
{
    if (auto* localize = Text->Get<Localize>())
        localize->SetEnabled(false); // it would write its last term again
    Text->SetText(text);
}

void NotificationLine::SetTerm(const std::string& term, const LocalizeParams& params) const
{
    auto* localize = Text->Get<Localize>();
    if (!localize)
        return;
    if (auto* provider = Text->Get<LocalizationUniversalParamProvider>())
        provider->Params = params;
    localize->SetEnabled(true);
    localize->SetTerm(term);
}

void InGameNotificationView::Describe(TypeBuilder<InGameNotificationView>& type)
{
    using Self = InGameNotificationView;
    type.Base<Component>()
        .Field("icon", &Self::Icon)
        .Field("iconBackground", &Self::IconBkg)
        .Field("iconTransform", &Self::IconTransform)
        .Field("title", &Self::Title)
        .Field("description", &Self::Description)
        .Field("info", &Self::Info);
}

void InGameNotificationView::OnCreate()
{
    Component::OnCreate();
    for (const Ref<Image>& image : {Icon, IconBkg})
        image->SetColor(image->GetColor().WithAlpha(0));
}

void InGameNotificationView::ShowTitled(const Color& titleColor, const Ref<Sprite>& icon) const
{
    Info.Disable();
    Title.Enable();
    Description.Enable();
    Title.Text->SetColor(titleColor);
    SetIcon(icon);
}

void InGameNotificationView::ShowInfo(const Ref<Sprite>& icon) const
{
    Title.Disable();
    Description.Disable();
    Info.Enable();
    SetIcon(icon);
}

void InGameNotificationView::SetIcon(const Ref<Sprite>& icon) const
{
    Icon->SetEnabled(bool(icon));
    Icon->SetSprite(icon);
}

} // namespace velk
