#pragma once

#include "engine/motion/Ease.h"
#include "framework/view/screen/AScreenChangeController.h"

namespace velk
{

class IScreenChangeControllerProvider
{
public:
    virtual ~IScreenChangeControllerProvider() = default;
    // None: the default one will do.
    virtual Ref<AScreenChangeController> GetCustomController(ScreenManager& manager) = 0;
};

// What the player sees during a screen change. Its routines may wait for frames alone.
class IScreenTransition : public IScreenChangeControllerProvider
{
public:
    virtual Routine OnOldScreenClosing(Ref<ScreenDetail> oldScreen) = 0; // none on the first change
    virtual Routine OnNewScreenLoaded(Ref<ScreenDetail> newScreen) = 0;
    virtual void EnableTransitionOverlay() = 0;
    virtual bool DisposeOldScreenBeforeAnimation() const = 0;
    virtual Routine Animate(bool forward) = 0;
    // At the end of every change, failed ones included.
    virtual void Cleanup() = 0;
};

// A transition as content describes it. Each change works on a copy of its own.
class AScreenTransition : public Asset, public IScreenTransition
{
public:
    static void Describe(TypeBuilder<AScreenTransition>& type);

    bool UseUnscaledDeltaTime = true; // a game that stands still must not hold up the change

    virtual Ref<AScreenTransition> Copy() const = 0;
    Ref<AScreenChangeController> GetCustomController(ScreenManager&) override { return nullptr; }
    void EnableTransitionOverlay() override {}
    void Cleanup() override {}

protected:
    float DeltaTime() const { return UseUnscaledDeltaTime ? Time::UnscaledDeltaTime() : Time::DeltaTime(); }
    // Shows the way from 0 to 1, a step a frame.
    Routine Advance(float seconds, Ease ease, Action<float> show) const;
};

// A screen change with a transition around it: it covers the old screen, loads, and reveals the new one.
class DefaultTransitionScreenChangeController : public AScreenChangeController
{
public:
    using AScreenChangeController::AScreenChangeController;
    Routine Run(std::string nextScreenName, ScreenParameters parameters) override;
    void Clear() override;

    Ref<IScreenTransition> ScreenTransition;

private:
    // An effect that fails is left out: the player arrives all the same.
    Routine Play(Routine effect);
};

} // namespace velk
