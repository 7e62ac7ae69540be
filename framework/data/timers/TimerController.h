#pragma once

#include "framework/data/timers/ATimerController.h"
#include "framework/view/window/BaseWindowController.h"

namespace velk
{

// Follows its timer while its object is active.
class TimerController : public ATimerController<Component>
{
public:
    static void Describe(TypeBuilder<TimerController>& type);

    void OnStart() override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    Component* TickHost() override { return IsActiveAndEnabled() ? this : nullptr; }

private:
    bool _isInitialized = false;
};

// The same inside a window: follows its timer while the window shows it, and reports the state each time.
class TimerControllerInWindow : public ATimerController<AWindowBehaviour>
{
public:
    static void Describe(TypeBuilder<TimerControllerInWindow>& type);

    using AWindowBehaviour::OnHideView;
    using AWindowBehaviour::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;

protected:
    Component* TickHost() override { return IsActiveAndEnabled() ? this : nullptr; }
};

// The same for code without a scene object; ticks on the game object. Follows from `Enable` to `Disable`.
class TimerControllerObject : public ATimerController<Tracked>
{
public:
    TimerControllerObject() = default;
    explicit TimerControllerObject(std::string id) { _timerID = std::move(id); }

    void Enable() { Restart(); }
    void Disable() { Clear(); }

protected:
    Component* TickHost() override;
};

} // namespace velk
