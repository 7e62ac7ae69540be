#include "game/economy_ui/hud/NextUnitLevelProgressBar.h"

#include "framework/core/helpers/MathHelper.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "game/board/slots/ABaseSlotController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"

namespace game
{
namespace
{

constexpr int MeaningfulLevels = 12;          // below the highest; lower levels hardly count
constexpr float LowLevelMultiplier = 1 / 3.f; // for the worth of those lower levels

constexpr float PunchMultiplier = 0.1f;
constexpr float PunchDuration = 0.3f; // seconds
constexpr int PunchVibrato = 3;

double WorthOf(int level, int highest)
{
    const double worth = std::exp2(level);
    const double threshold = std::exp2(std::max(highest - MeaningfulLevels, 0));
    return worth > threshold ? worth - threshold : worth * LowLevelMultiplier;
}

} // namespace

void NextUnitLevelProgressBar::Describe(TypeBuilder<NextUnitLevelProgressBar>& type)
{
    using Self = NextUnitLevelProgressBar;
    type.Base<AAutoGameModeBehaviour>()
        .Field("bar", &Self::_progressBar)
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("percentage", &Self::_percentageText)
        .Field("glow", &Self::_readyGlow)
        .Field("fillOffset", &Self::_fillOffset)
        .Field("minFill", &Self::_minFill);
}

void NextUnitLevelProgressBar::OnGameModeLinked()
{
    using Self = NextUnitLevelProgressBar;
    ListenInMode(MergerGame::Events<EventNewUnitLevelReached>(), &Self::OnNewLevelReached);
    ListenInMode(MergerGame::Events<EventNewUnitLevelDiscovered>(), &Self::OnNewLevelDiscovered);
    ListenInMode(ABaseSlotController::SignalOnContentChanged(), &Self::OnSlotContentChanged);
    _isNewLevelPending = false; // a mode change closes the window that would have shown it
    JumpToProgress(GetCurrentProgress());
}

void NextUnitLevelProgressBar::OnNewLevelDiscovered()
{
    _isNewLevelPending = false;
    JumpToProgress(0);
    SetProgressBarFromTo(0, GetCurrentProgress());
}

// Waits for the end of the frame, because a merge changes several slots.
void NextUnitLevelProgressBar::OnSlotContentChanged()
{
    if (!_isNewLevelPending)
        AGame::AddEOFCallback({this, &NextUnitLevelProgressBar::RefreshAtEndOfFrame}, this);
}

void NextUnitLevelProgressBar::RefreshAtEndOfFrame()
{
    if (_isNewLevelPending || !IsVisible() || !GameMode) // the mode may have ended in this frame
        return;
    const float from = FillToProgress(_progressBar->DisplayedProgress());
    const float to = GetCurrentProgress();
    SetProgressBarFromTo(from, to);
    if (from < to)
        BlendablePunchScale(_progressBar->Owner(), glm::vec3(PunchMultiplier), PunchDuration, PunchVibrato);
}

// ---- Progress -----------------------------------------------------------------------------------

float NextUnitLevelProgressBar::ProgressOf(const std::vector<int>& unitLevels, int highest)
{
    double sum = 0;
    for (int level : unitLevels)
        sum += WorthOf(level, highest);
    const double highestWorth = WorthOf(highest, highest);
    return MathHelper::Saturate(float((sum - highestWorth) / highestWorth));
}

float NextUnitLevelProgressBar::GetCurrentProgress() const
{
    if (IsAtLastLevel())
        return 0;
    std::vector<int> levels;
    for (const Ref<SlotDataSO>& slot : GameMode->SaveData().Slots().Slots())
        if (auto* unit = dynamic_cast<const UnitSO*>(slot->Content()))
            levels.push_back(unit->Level);
    return std::lerp(_minFill, 1.f, ProgressOf(levels, GameMode->Economy().CurrentLastUnitLevelDiscovered()));
}

bool NextUnitLevelProgressBar::IsAtLastLevel() const
{
    return GameMode->Economy().CurrentLastUnitLevelDiscovered() >= GameMode->Definition()->GetMaxUnitLevel();
}

// ---- Display ------------------------------------------------------------------------------------

void NextUnitLevelProgressBar::JumpToProgress(float progress)
{
    _currentProgress = progress;
    _progressBar->JumpToProgress(ProgressToFill(progress));
    RefreshReadyState();
}

void NextUnitLevelProgressBar::SetProgressBarFromTo(float from, float to)
{
    _currentProgress = to;
    _progressBar->SetProgressFromTo(ProgressToFill(from), ProgressToFill(to));
    RefreshReadyState();
}

void NextUnitLevelProgressBar::RefreshReadyState()
{
    const bool isReady = _currentProgress >= 1;
    _canvasGroup->SetAlpha(IsAtLastLevel() ? 0.f : 1.f);
    if (_readyGlow)
        _readyGlow->SetActive(isReady);
    if (_percentageText)
        _percentageText->SetActive(!isReady);
}

float NextUnitLevelProgressBar::ProgressToFill(float progress) const
{
    return std::lerp(_fillOffset, 1 - _fillOffset, progress);
}

float NextUnitLevelProgressBar::FillToProgress(float fill) const
{
    return MathHelper::Saturate((fill - _fillOffset) / (1 - 2 * _fillOffset));
}

// ---- Which bar ----------------------------------------------------------------------------------

void NextUnitProgressBarSwitcher::NextUnitProgressBarPreset::Describe(
    TypeBuilder<NextUnitProgressBarPreset>& type)
{
    type.Field("type", &NextUnitProgressBarPreset::Type)
        .Field("bar", &NextUnitProgressBarPreset::ProgressBar);
}

void NextUnitProgressBarSwitcher::Describe(TypeBuilder<NextUnitProgressBarSwitcher>& type)
{
    type.Base<AViewBehaviour>().Field("presets", &NextUnitProgressBarSwitcher::_presets, Field::Main);
}

void NextUnitProgressBarSwitcher::OnShow()
{
    AViewBehaviour::OnShow();
    for (const NextUnitProgressBarPreset& preset : _presets)
        preset.ProgressBar->SetActive(preset.Type == NextUnitProgressBarType::Horizontal);
}

} // namespace game
