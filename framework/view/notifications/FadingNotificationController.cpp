#include "framework/view/notifications/FadingNotificationController.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/motion/UiTweens.h"

namespace velk
{

void FadingNotificationController::Describe(TypeBuilder<FadingNotificationController>& type)
{
    using Self = FadingNotificationController;
    type.Base<AInGameNotificationController>()
        .Field("view", &Self::_view)
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("fadeDuration", &Self::_fadeDuration)
        .Field("stayDuration", &Self::_stayDuration);
}

void FadingNotificationController::StartAnimation(ISequencer& sequencer)
{
    const InGameNotificationView& view = *_view;
    _canvasGroup->SetAlpha(0);
    view.Icon->SetAlpha(0);
    view.IconBkg->SetAlpha(0);
    view.IconTransform->SetLocalScale(0);

    const Tween icon = Tween::Sequence()
                           .Append(TweenScale(*view.IconTransform, 1, _fadeDuration).Ease(Ease::OutBack))
                           .Join(TweenFade(*view.Icon, 1, _fadeDuration))
                           .Join(TweenFade(*view.IconBkg, 1, _fadeDuration));
    const Tween show = Tween::Sequence()
                           .Append(TweenFade(*_canvasGroup, 1, _fadeDuration))
                           .Append(icon)
                           .Interval(_stayDuration)
                           .Append(TweenFade(*_canvasGroup, 0, _fadeDuration))
                           .Target(this);
    SequenceAction = Make<TweenSequenceAction>(show);
    SequenceAction->OnComplete.Add({this, &FadingNotificationController::OnSequenceComplete});
    sequencer.AddSingleImmediate(SequenceAction);
}

} // namespace velk
