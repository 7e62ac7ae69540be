#pragma once

#include "engine/motion/Ease.h"
#include "framework/view/screen/AScreenChangeController.h"

namespace velk
{

class IScreenChangeControllerProvider
{
public:
    virtual ~IScreenChangeControllerProvider() = default;
    // Returns null if the default controller will do.
    virtual Ref<AScreenChangeController> GetCustomController(ScreenManager& manager) = 0;
};

// What the player sees during a screen change. Its routines may only wait for frames.
class IScreenTransition : public IScreenChangeControllerProvider
{
public:
    virtual Routine OnOldScreenClosing(Ref<ScreenDetail> oldScreen) = 0; // null on the first change
    virtual Routine OnNewScreenLoaded(Ref<ScreenDetail> newScreen) = 0;
    virtual void EnableTransitionOverlay() = 0;
    virtual bool DisposeOldScreenBeforeAnimation() const = 0;
    virtual Routine Animate(bool forward) = 0;
    // Called at the end of every change, even a failed one.
    virtual void Cleanup() = 0;
};

// A transition described in content. Each change works on its own copy.
class AScreenTransition : public Asset, public IScreenTransition
{
public:
    static void Describe(TypeBuilder<AScreenTransition>& type);

    bool UseUnscaledDeltaTime = true; // a paused game must not hold up the change

    virtual Ref<AScreenTransition> Copy() const = 0;
    Ref<AScreenChangeController> GetCustomController(ScreenManager&) override { return nullptr; }
    void EnableTransitionOverlay() override {}
    void Cleanup() override {}

protected:
    float DeltaTime() const { return UseUnscaledDeltaTime ? Time::UnscaledDeltaTime() : Time::DeltaTime(); }
    // Calls `show` once a frame with values from 0 to 1.
    Routine Advance(float seconds, Ease ease, Action<float> show) const;
};

// A screen change with a transition: covers the old screen, loads the new one and reveals it.
class DefaultTransitionScreenChangeController : public AScreenChangeController
{
public:
    using AScreenChangeController::AScreenChangeController;
    Routine Run(std::string nextScreenName, ScreenParameters parameters) override;
    void Clear() override;

    Ref<IScreenTransition> ScreenTransition;

private:
    // Skips an effect that fails, so that the player reaches the new screen all the same.
    Routine Play(Routine effect);
};

} // namespace velk
