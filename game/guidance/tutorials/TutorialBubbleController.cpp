#include "game/guidance/tutorials/TutorialBubbleController.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Text.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float SecondsPerLetter = 0.025f;

RunStatic<Signal<>> TapToContinueRequested;

} // namespace

void TutorialBubbleController::Describe(TypeBuilder<TutorialBubbleController>& type)
{
    type.Base<Component>()
        .Field("animator", &TutorialBubbleController::_bubbleAnimator)
        .Field("text", &TutorialBubbleController::_bubbleLocalize)
        .Operation("UpdateBubbleText", &TutorialBubbleController::UpdateBubbleText);
}

void TutorialBubbleController::ShowBubble(std::string term)
{
    _nextTerm = std::move(term);
    if (!_bubbleAnimator)
        return;
    _bubbleAnimator->SetBool("Shown", true);
    _bubbleAnimator->SetTrigger("Update");
}

void TutorialBubbleController::HideBubble()
{
    if (_bubbleAnimator)
        _bubbleAnimator->SetBool("Shown", false);
}

void TutorialBubbleController::UpdateBubbleText()
{
    if (!_bubbleLocalize)
        return;
    _bubbleLocalize->SetTerm(_nextTerm);
    SoundModel::PlaySpeech(_bubbleCount++);
    if (auto* text = _bubbleLocalize->Get<AText>())
    {
        const int letters = text->CharacterCount();
        Tween::KillOf(text);
        text->SetMaxVisibleCharacters(0);
        TweenVisibleCharacters(*text, letters, float(letters) * SecondsPerLetter);
    }
}

void TutorAnimSignals::Describe(TypeBuilder<TutorAnimSignals>& type)
{
    type.Base<AStateBehaviour>().Field("requestTap", &TutorAnimSignals::RequestTapToContinue);
}

Signal<>& TutorAnimSignals::SignalRequestTapToContinue()
{
    return *TapToContinueRequested;
}

void TutorAnimSignals::OnStateEnter(Animator&)
{
    if (RequestTapToContinue)
        SignalRequestTapToContinue().Dispatch();
}

} // namespace game
