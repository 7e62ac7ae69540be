#include "framework/view/utils/FrameRateAnimatedToggleDisplay.h"

#include "framework/view/utils/FrameRateSetter.h"

namespace velk
{

void FrameRateAnimatedToggleDisplay::Describe(TypeBuilder<FrameRateAnimatedToggleDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("animator", &FrameRateAnimatedToggleDisplay::Animator)
        .Field("button", &FrameRateAnimatedToggleDisplay::Button)
        .Field("to60", &FrameRateAnimatedToggleDisplay::ToggleAnimation1ID)
        .Field("from60", &FrameRateAnimatedToggleDisplay::ToggleAnimation2ID)
        .Field("at60", &FrameRateAnimatedToggleDisplay::ToggleAnimation1EndID)
        .Field("at30", &FrameRateAnimatedToggleDisplay::ToggleAnimation2EndID);
}

void FrameRateAnimatedToggleDisplay::OnShow()
{
    Listen(Button->OnClick, &FrameRateAnimatedToggleDisplay::OnClick);
    Draw(false);
}

void FrameRateAnimatedToggleDisplay::OnClick()
{
    FrameRateSetter::SetTargetFps(FrameRateSetter::GetTargetFps() == 60 ? 30 : 60);
    Draw(true);
}

void FrameRateAnimatedToggleDisplay::Draw(bool animated)
{
    if (FrameRateSetter::GetTargetFps() == 60)
        Animator->Play(animated ? ToggleAnimation1ID : ToggleAnimation1EndID);
    else
        Animator->Play(animated ? ToggleAnimation2ID : ToggleAnimation2EndID);
}

} // namespace velk
