#include "game/board/items/SlotUnitControllerAlwaysEarning.h"

#include <cmath>

#include "engine/motion/UiTweens.h"
#include "game/track/ABaseEarningArea.h"
#include "game/track/effects/FinishLine.h"

namespace game
{
namespace
{

constexpr float ProgressFadeDuration = 0.12f; // seconds

} // namespace

void SlotUnitControllerAlwaysEarning::Describe(TypeBuilder<SlotUnitControllerAlwaysEarning>& type)
{
    using Self = SlotUnitControllerAlwaysEarning;
    type.Base<SlotUnitController>()
        .Field("speedAnimator", &Self::_speedAnimator)
        .Field("progress", &Self::_earningProgressFill)
        .Field("progressBar", &Self::_earningProgressBar)
        .Field("progressMin", &Self::_earningFillMin)
        .Field("progressMax", &Self::_earningFillMax)
        .Field("highlightFrom", &Self::_earningFillHighlightThreshold)
        .Field("progressColor", &Self::_earningFillColor)
        .Field("highlightColor", &Self::_earningFillHighlightColor)
        .Field("highlightGlow", &Self::_earningFillHighlightGlow)
        .Field("payout", &Self::_earningDisplay);
}

void SlotUnitControllerAlwaysEarning::OnInitialize(bool isOnLoad)
{
    SlotUnitController::OnInitialize(isOnLoad);
    SetIsEarning(true);
}

void SlotUnitControllerAlwaysEarning::ChangeEarning(bool earning, bool isOnLoad)
{
    SlotUnitController::ChangeEarning(earning, isOnLoad); // the area creates or removes its earning unit
    LinkEarningUnit(earning ? Mode->EarningArea()->GetEarningUnit(*this) : nullptr);
    UpdateProgress();
}

void SlotUnitControllerAlwaysEarning::LinkEarningUnit(EarningUnit* unit)
{
    _linkedEarningUnit = unit;
    _listeningToEarningUnit.Clear();
    if (unit)
        _listeningToEarningUnit.Add(unit->OnFinishReachedByThisUnit, this,
                                    &SlotUnitControllerAlwaysEarning::OnFinishReached);
}

void SlotUnitControllerAlwaysEarning::OnFinishReached(CurrencyAmount earnings)
{
    if (_earningDisplay)
        _earningDisplay->FinishReached(_linkedEarningUnit, earnings);
}

void SlotUnitControllerAlwaysEarning::OnAnySlotDragEnd()
{
    if (IsSpawned())
        SetOpacity(1);
}

void SlotUnitControllerAlwaysEarning::OnDespawned()
{
    SlotUnitController::OnDespawned();
    LinkEarningUnit(nullptr);
}

// ---- Look -----------------------------------------------------------------------------------------

// The progress bar is in the slot, which the unit hasn't reached yet.
void SlotUnitControllerAlwaysEarning::TweenFrom(glm::vec3 worldPosition, float seconds)
{
    SlotUnitController::TweenFrom(worldPosition, seconds);
    if (!IsSpawned() || !IsPictureShown() || !_earningProgressBar)
        return;
    _earningProgressBar->SetAlpha(0);
    TweenFade(*_earningProgressBar, 1, ProgressFadeDuration).Delay(seconds);
}

int SlotUnitControllerAlwaysEarning::CompleteAllTweens()
{
    return SlotUnitController::CompleteAllTweens() +
           (_earningProgressBar ? Tween::CompleteOf(_earningProgressBar.Get()) : 0);
}

void SlotUnitControllerAlwaysEarning::ApplySkin(AUnitSkinDefinition& skin)
{
    SlotUnitController::ApplySkin(skin);
    ListenWhileSpawned(Mode->EarningArea()->OnEarningsPerSecondChanged,
                       &SlotUnitControllerAlwaysEarning::UpdateSpeed);
    UpdateSpeed();
}

void SlotUnitControllerAlwaysEarning::UpdateSpeed()
{
    if (_speedAnimator)
        _speedAnimator->SetBool("DoubleSpeedActive", Mode->EarningArea()->IsDoubleSpeedRunning());
}

void SlotUnitControllerAlwaysEarning::OnFrame()
{
    UpdateProgress();
}

void SlotUnitControllerAlwaysEarning::UpdateProgress()
{
    if (_earningProgressFill.empty())
        return;
    float fill = 0;
    if (_linkedEarningUnit)
        fill = std::lerp(_earningFillMin, _earningFillMax, _linkedEarningUnit->CurrentPosition());
    const bool isHighlighted = fill >= _earningFillHighlightThreshold;
    if (_earningFillHighlightGlow)
        _earningFillHighlightGlow->SetActive(isHighlighted);
    for (const Ref<Image>& image : _earningProgressFill)
    {
        image->SetFillAmount(fill);
        image->SetColor(isHighlighted ? GetEarningFillHighlightColor() : GetEarningFillColor());
    }
}

} // namespace game
