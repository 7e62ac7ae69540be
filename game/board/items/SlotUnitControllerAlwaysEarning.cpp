#include "game/board/items/SlotUnitControllerAlwaysEarning.h"

#include <cmath>

#include "game/track/ABaseEarningArea.h"
#include "game/track/effects/FinishLine.h"

namespace game
{

void SlotUnitControllerAlwaysEarning::Describe(TypeBuilder<SlotUnitControllerAlwaysEarning>& type)
{
    using Self = SlotUnitControllerAlwaysEarning;
    type.Base<SlotUnitController>()
        .Field("speedAnimator", &Self::_speedAnimator)
        .Field("progress", &Self::_earningProgressFill)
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
    SlotUnitController::ChangeEarning(earning, isOnLoad); // the area makes its runner or takes it away
    LinkEarningUnit(earning ? Mode->EarningArea()->GetEarningUnit(*this) : nullptr);
    UpdateProgress();
}

void SlotUnitControllerAlwaysEarning::LinkEarningUnit(EarningUnit* unit)
{
    if (_linkedEarningUnit)
        _linkedEarningUnit->OnFinishReachedByThisUnit.Remove(
            {this, &SlotUnitControllerAlwaysEarning::OnFinishReached});
    _linkedEarningUnit = unit;
    if (unit)
        unit->OnFinishReachedByThisUnit.Add({this, &SlotUnitControllerAlwaysEarning::OnFinishReached});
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
    if (_speedSource)
        _speedSource->OnEarningsPerSecondChanged.Remove(
            {this, &SlotUnitControllerAlwaysEarning::UpdateSpeed});
    _speedSource = nullptr;
}

// ---- Look -----------------------------------------------------------------------------------------

void SlotUnitControllerAlwaysEarning::ApplySkin(AUnitSkinDefinition& skin)
{
    SlotUnitController::ApplySkin(skin);
    if (!_speedSource && Mode->EarningArea())
    {
        _speedSource = Mode->EarningArea();
        _speedSource->OnEarningsPerSecondChanged.Add({this, &SlotUnitControllerAlwaysEarning::UpdateSpeed});
    }
    UpdateSpeed();
}

void SlotUnitControllerAlwaysEarning::UpdateSpeed()
{
    if (_speedAnimator && _speedSource && _speedSource->DoubleSpeed())
        _speedAnimator->SetBool("DoubleSpeedActive", _speedSource->DoubleSpeed()->IsActive());
}

void SlotUnitControllerAlwaysEarning::OnFrame()
{
    UpdateProgress();
}

void SlotUnitControllerAlwaysEarning::UpdateProgress()
{
    if (_earningProgressFill.empty())
        return;
    const float fill = _linkedEarningUnit ? std::lerp(_earningFillMin, _earningFillMax,
                                                      _linkedEarningUnit->CurrentPosition())
                                          : 0;
    const bool isNearlyThere = fill >= _earningFillHighlightThreshold;
    if (_earningFillHighlightGlow)
        _earningFillHighlightGlow->SetActive(isNearlyThere);
    for (const Ref<Image>& image : _earningProgressFill)
    {
        image->SetFillAmount(fill);
        image->SetColor(isNearlyThere ? GetEarningFillHighlightColor() : GetEarningFillColor());
    }
}

} // namespace game
