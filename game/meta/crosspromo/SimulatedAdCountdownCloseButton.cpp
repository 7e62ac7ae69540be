#include "game/meta/crosspromo/SimulatedAdCountdownCloseButton.h"

#include "engine/motion/UiTweens.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"

namespace game
{

void SimulatedAdCountdownCloseButton::Describe(TypeBuilder<SimulatedAdCountdownCloseButton>& type)
{
    using Self = SimulatedAdCountdownCloseButton;
    type.Base<Component>()
        .Field("seconds", &Self::_countDownTime)
        .Field("button", &Self::_associatedButton)
        .Field("countdown", &Self::_countdownImage)
        .Field("text", &Self::_countdownText);
}

void SimulatedAdCountdownCloseButton::Initialize(bool allowCountdown)
{
    _countdown.Stop(); // of an earlier opening
    const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>();
    if (allowCountdown && manager && manager->ShouldInjectedAdUseCountdown())
        _countdown = Start(CountdownAnimation());
    else
        EnableCloseButton();
}

void SimulatedAdCountdownCloseButton::EnableCloseButton()
{
    _countdownImage->Owner().SetActive(false);
    _associatedButton->Owner().SetActive(true);
}

Routine SimulatedAdCountdownCloseButton::CountdownAnimation()
{
    _countdownImage->Owner().SetActive(true);
    _associatedButton->Owner().SetActive(false);
    int timer = _countDownTime;
    const auto show = [&] { _countdownText->SetText("0" + std::to_string(timer)); };
    show();
    Tween::KillOf(_countdownImage.Get());
    _countdownImage->SetFillAmount(1);
    TweenFillAmount(*_countdownImage, 0, float(_countDownTime)).Ease(Ease::Linear);
    while (timer > 0)
    {
        co_await Seconds(1);
        --timer;
        show();
    }
    EnableCloseButton();
}

} // namespace game
