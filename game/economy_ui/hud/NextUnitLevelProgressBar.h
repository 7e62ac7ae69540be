#pragma once

#include "engine/ui/CanvasGroup.h"
#include "framework/view/progress/DeltaProgressBarController.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// How close the board is to the next undiscovered unit level: empty with one unit of the highest level, full
// with units worth two of them.
class NextUnitLevelProgressBar : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<NextUnitLevelProgressBar>& type);

    // What the units are worth towards the level after `highest`, 0 to 1.
    static float ProgressOf(const std::vector<int>& unitLevels, int highest);

protected:
    void OnGameModeLinked() override;

private:
    void OnNewLevelReached() { _isNewLevelPending = true; }
    void OnNewLevelDiscovered();
    void OnSlotContentChanged();
    void RefreshAtEndOfFrame();

    float GetCurrentProgress() const;
    bool IsAtLastLevel() const;
    void JumpToProgress(float progress);
    void SetProgressBarFromTo(float from, float to);
    void RefreshReadyState();
    float ProgressToFill(float progress) const;
    float FillToProgress(float fill) const;

    Ref<DeltaProgressBarController> _progressBar;
    Ref<CanvasGroup> _canvasGroup;
    Ref<SceneObject> _percentageText; // shown until the bar is full
    Ref<SceneObject> _readyGlow;      // shown once it is full
    float _fillOffset = 0;            // unused part at both ends of the bar
    float _minFill = 0.15f;           // so that it is never quite empty
    float _currentProgress = 0;
    bool _isNewLevelPending = false; // reached, but the player hasn't seen it yet
};

enum class NextUnitProgressBarType
{
    None = 0,
    Circular = 1,
    Horizontal = 2
};

// The scene contains several bars; only one of them is shown.
class NextUnitProgressBarSwitcher : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<NextUnitProgressBarSwitcher>& type);
    void OnShow() override;

private:
    struct NextUnitProgressBarPreset
    {
        static void Describe(TypeBuilder<NextUnitProgressBarPreset>& type);
        NextUnitProgressBarType Type = NextUnitProgressBarType::Horizontal;
        Ref<SceneObject> ProgressBar;
    };
    std::vector<NextUnitProgressBarPreset> _presets;
};

} // namespace game
