#include "game/board/items/FadingLevelText.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/UiTweens.h"
#include "game/board/drag/SlotDragEvents.h"

namespace game
{
namespace
{

RunStatic<Signal<FadingLevelText&>> LevelShowTriggered;

} // namespace

void FadingLevelText::Describe(TypeBuilder<FadingLevelText>& type)
{
    type.Base<AViewBehaviour>()
        .Field("canvasGroup", &FadingLevelText::_canvasGroup)
        .Field("unit", &FadingLevelText::_parentSlotContent)
        .Field("hold", &FadingLevelText::_holdDuration)
        .Field("fadeIn", &FadingLevelText::_fadeInDuration)
        .Field("fadeOut", &FadingLevelText::_fadeOutDuration);
}

Signal<FadingLevelText&>& FadingLevelText::SignalOnLevelShowTriggered()
{
    return *LevelShowTriggered;
}

void FadingLevelText::OnCreate()
{
    AViewBehaviour::OnCreate();
    SlotDragEvents::OnPreDragStart().Add({this, &FadingLevelText::OnSlotPressed});
    SlotDragEvents::OnPreDragEnd().Add({this, &FadingLevelText::OnSlotReleased});
    SignalOnLevelShowTriggered().Add({this, &FadingLevelText::OnAnyLabelShown});
    if (!_parentSlotContent)
        _parentSlotContent = GetInParents<SlotUnitController>(true);
    _parentSlotContent->SignalOnSkinLinked.Add({this, &FadingLevelText::PlayFadeSequence});
}

void FadingLevelText::PlayFadeSequence()
{
    SignalOnLevelShowTriggered().Dispatch(*this);
    Tween::KillOf(_canvasGroup.Get());
    Tween::Sequence()
        .Append(FadeAlpha(1, _fadeInDuration))
        .Interval(_holdDuration)
        .Append(FadeAlpha(0, _fadeOutDuration))
        .Target(_canvasGroup.Get());
}

void FadingLevelText::FadeOutImmediately()
{
    Tween::KillOf(_canvasGroup.Get());
    FadeAlpha(0, _fadeOutDuration);
}

void FadingLevelText::OnAnyLabelShown(FadingLevelText& label)
{
    if (&label != this)
        FadeOutImmediately();
}

void FadingLevelText::OnSlotPressed(ABaseSlotController& slot, PointerRecord&)
{
    _isHeld = slot.Content() == _parentSlotContent.Get();
}

// The unit may be in another slot by now, or removed.
void FadingLevelText::OnSlotReleased()
{
    if (std::exchange(_isHeld, false) && _parentSlotContent->IsSpawned())
        PlayFadeSequence();
}

Tween FadingLevelText::FadeAlpha(float alpha, float seconds)
{
    return TweenFade(*_canvasGroup, alpha, seconds).Ease(Ease::InOutCubic);
}

} // namespace game
