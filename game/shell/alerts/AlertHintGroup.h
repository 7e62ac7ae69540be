#pragma once

#include "engine/base/TimeSpan.h"
#include "game/shell/alerts/AlertHint.h"
#include "game/shell/hints/MutuallyExclusiveSceneObject.h"

namespace game
{

// The features of a roll-out menu: decides which one is announced as new and which one is recommended, and
// sums them up on the button that opens the menu.
class AlertHintGroup : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AlertHintGroup>& type);

    static bool IsAnyMenuOpen(); // an open menu takes the next touch, wherever that lands
    static void CloseAnyMenu();

    void OnStart() override;
    void OnShow() override;
    using AViewBehaviour::OnHideView;
    void OnHideView(BaseParentViewBehaviour* parentView) override;

private:
    void ToggleRollout();
    void CloseRollout();
    void OnRolloutOpened();
    void OnGameModeChanged();
    void OnFeatureVisited();
    void UpdateState();
    AAlertHint* TryRecommendAlert() const;
    void DisplayHintNumber(bool isNew, int number);

    std::vector<Ref<AAlertHint>> _hints; // if empty: all in the menu
    TimeSpan _thresholdUnvisitedTimeToRecommend = TimeSpan::FromHours(12);
    Ref<Button> _rolloutOpenButton;
    Ref<SceneObject> _rolloutObject;
    Ref<Button> _closingArea; // takes taps outside the menu; may be null
    Ref<MutuallyExclusiveSceneObject> _newHint, _numberHint;
    Ref<AText> _numberText;
};

// A button with a hint of its own, outside any group.
class AlertHintStandalone : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AlertHintStandalone>& type);

private:
    Ref<AAlertHint> _hint;
};

// The badge of a running event counts up, to call the player there.
struct LiveOpsAlertHintConfig
{
    static void Describe(TypeBuilder<LiveOpsAlertHintConfig>& type);

    int Limit = 3;
    float Interval = 60; // seconds
};

class LiveOpsAlertHintController : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<LiveOpsAlertHintController>& type);

    void OnCreate() override;
    void OnDestroy() override;
    void OnShow() override;

private:
    void UpdateActiveState();
    void Activate();
    void Deactivate();
    void SetValue(int value);
    Routine CountUp();

    Ref<SceneObject> _hintObject;
    Ref<AText> _numberText;
    bool _isUpdating = false;
    RoutineHandle _runningRoutine;
    LiveOpsAlertHintConfig _config;
};

} // namespace game
