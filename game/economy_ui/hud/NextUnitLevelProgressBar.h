#pragma once

#include "engine/ui/CanvasGroup.h"
#include "framework/view/progress/DeltaProgressBarController.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// How far the board is from a unit level that nobody has seen: empty with one unit of the highest level,
// full with what two of them are worth.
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
    Ref<SceneObject> _percentageText; // while there is something missing
    Ref<SceneObject> _readyGlow;      // after that
    float _fillOffset = 0;            // of the bar, at both ends
    float _minFill = 0.15f;           // never quite empty
    float _currentProgress = 0;
    bool _isNewLevelPending = false; // reached, but the player hasn't seen it yet
};

enum class NextUnitProgressBarType
{
    None = 0,
    Circular = 1,
    Horizontal = 2
};

// Several bars stand in the scene; one of them is the game's.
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
