#include "framework/view/screen/AScreenTransition.h"

#include "engine/base/Log.h"

namespace velk
{
namespace
{

constexpr int FramesAfterLoad = 2; // with a transition

} // namespace

void AScreenTransition::Describe(TypeBuilder<AScreenTransition>& type)
{
    type.Base<Asset>().Implements<IScreenTransition>().Field("unscaled",
                                                             &AScreenTransition::UseUnscaledDeltaTime);
}

Routine AScreenTransition::Advance(float seconds, Ease ease, Action<float> show) const
{
    for (float progress = 0; progress < 1; co_await NextFrame())
    {
        progress = seconds > 0 ? std::min(progress + DeltaTime() / seconds, 1.f) : 1;
        show(Eased(ease, progress));
    }
}

Routine DefaultTransitionScreenChangeController::Run(std::string nextScreenName, ScreenParameters parameters)
{
    LoadDelay = FramesAfterLoad;
    InitializeController(nextScreenName);
    NotifyActiveScreenOfClosing();
    co_await Play(ScreenTransition->OnOldScreenClosing(OldScreen));
    ScreenTransition->EnableTransitionOverlay();

    if (IsReload())
        co_await ReloadScreen();
    else
        co_await LoadNewScreen();
    if (!CheckNewScreenValid())
        co_return;
    InitializeNewScreen(parameters);
    co_await WaitForLoadDelay();
    DispatchScreenChangingSignal();

    co_await Play(ScreenTransition->OnNewScreenLoaded(NewScreen));
    const bool animatesLast = ScreenTransition->DisposeOldScreenBeforeAnimation();
    if (!animatesLast)
        co_await Play(ScreenTransition->Animate(true));
    UnloadOldScreen();
    ActivateNewScreen();
    if (animatesLast)
        co_await Play(ScreenTransition->Animate(true));
}

Routine DefaultTransitionScreenChangeController::Play(Routine effect)
{
    try
    {
        co_await std::move(effect);
    }
    catch (const std::exception& error)
    {
        log::Error("[ScreenTransition] {}", error.what());
    }
}

void DefaultTransitionScreenChangeController::Clear()
{
    AScreenChangeController::Clear();
    if (Ref<IScreenTransition> transition = std::exchange(ScreenTransition, nullptr))
        transition->Cleanup();
}

} // namespace velk
