#pragma once

#include "engine/base/Color.h"
#include "engine/ui/Button.h"
#include "framework/data/timers/TimerDisplay.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class ABaseEarningArea;

// A button with a set of objects for each of its states. An object may belong to several.
class MultiStateButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<MultiStateButton>& type) { type.Base<AViewBehaviour>(); }

protected:
    using Objects = std::vector<Ref<SceneObject>>;
    static void ShowOnly(const Objects* shown, std::initializer_list<const Objects*> all);
};

// Shows on the main screen whether turbo or nitro is running, and opens their window.
class SpeedUpButton : public MultiStateButton
{
public:
    static void Describe(TypeBuilder<SpeedUpButton>& type);

    void OnShow() override;
    void OnHide() override;

private:
    void OnClick();
    void OnGameModeChanged();
    void UpdateState();

    Objects _runningStateObjects, _runningNitroStateObjects, _notRunningStateObjects;
    Ref<Button> _button;
    Ref<ABaseEarningArea> _earningArea; // whose turbo it follows
    Listening _listeningToSpeed;
};

// The turbo time on the main screen; while nitro runs, the time until it ends, in another colour.
class SpeedUpTimerDisplay : public TimerDisplay
{
public:
    static void Describe(TypeBuilder<SpeedUpTimerDisplay>& type);

    void OnCreate() override;

protected:
    void UpdateTime(double seconds) override;

private:
    void Bind();
    void Unbind() { SetTimerController(nullptr); }

    Color _colorTurbo{1, 1, 1};
    Color _colorNitro{1, 0.92f, 0.016f};
    bool _nitroActive = false;
};

} // namespace game
