#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/view/notifications/InGameNotification.h"

namespace velk
{

// One line of a card. Only with a localize component can it show a term, and only with a parameter provider
// beside that one its parameters.
struct NotificationLine
{
    static void Describe(TypeBuilder<NotificationLine>& type);

    Ref<AText> Text;
    Ref<engine::Localize> Localize;

    void Show(const NotificationText& text) const;
    void Hide() const { Text->Owner().SetActive(false); }
};

// A card: fades in, stays a while and fades out again.
class InGameNotificationView : public Component
{
public:
    static void Describe(TypeBuilder<InGameNotificationView>& type);

    void Apply(const InGameNotification& notification);
    void StartAnimation(Action<> onComplete);

private:
    Ref<Image> _icon;
    NotificationLine _title, _description, _info;
    Ref<CanvasGroup> _canvasGroup;
    float _fadeDuration = 0.25f, _stayDuration = 3; // seconds
};

} // namespace velk
