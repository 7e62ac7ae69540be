#include "game/track/scenery/ClickableBonus.h"

#include "engine/core/RunStatic.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/values/ReferencedFloat.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/SoundModel.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

RunStatic<Signal<CurrencyAmount>> Taken;

float Ratio(const AReferencedFloat* speed, const AReferencedFloat* base)
{
    return speed && base && base->Value() != 0 ? speed->Value() / base->Value() : 1;
}

} // namespace

void ClickableBonus::Describe(TypeBuilder<ClickableBonus>& type)
{
    type.Base<Component>()
        .Field("button", &ClickableBonus::_button)
        .Field("animator", &ClickableBonus::_animator)
        .Field("canvasGroup", &ClickableBonus::_canvasGroup)
        .Field("section", &ClickableBonus::_section)
        .Field("payout", &ClickableBonus::_finishLine)
        .Field("lastFarewell", &ClickableBonus::_maxExplType)
        .Field("minMinutes", &ClickableBonus::TimeSkipRewardMinMinutes)
        .Field("maxMinutes", &ClickableBonus::TimeSkipRewardMaxMinutes)
        .Field("walkSpeed", &ClickableBonus::_aliveSpeed)
        .Field("groundSpeed", &ClickableBonus::_deadSpeed)
        .Field("baseSpeed", &ClickableBonus::_baseTanksSpeed);
}

Signal<CurrencyAmount>& ClickableBonus::OnTaken()
{
    return *Taken;
}

void ClickableBonus::OnEnable()
{
    Component::OnEnable();
    Listen(_button->OnClick, &ClickableBonus::OnClick);
    Listen(_section->SignalOnResetState, &ClickableBonus::ResetState);
    // Not the current mode's: that may still be the area of the mode that was left.
    if (ABaseEarningArea* area = GetInParents<ABaseEarningArea>())
        Listen(area->OnEarningsPerSecondChanged, &ClickableBonus::UpdateRunSpeed);
    if (_isAvailable) // otherwise a visit to another mode would make it pay again
        ResetState();
}

void ClickableBonus::ResetState()
{
    _isAvailable = true;
    if (_animator)
    {
        _animator->SetBool("IsConsumed", false);
        _animator->Play("Walking", RandomHelper::GlobalRng().NextFloat()); // out of step with others
    }
    UpdateRunSpeed();
    _section->SpeedMultiplier = 1;
    _canvasGroup->SetBlocksRaycasts(true);
}

void ClickableBonus::UpdateRunSpeed()
{
    if (_animator)
        _animator->SetFloat("WalkSpeedMultiplier", RandomHelper::GlobalRng().NextFloat(0.9f, 1.1f) *
                                                       Ratio(_deadSpeed, _baseTanksSpeed));
}

void ClickableBonus::OnClick()
{
    Ref<GameMode> mode = GameMode::Current();
    if (!_isAvailable || !mode)
        return;
    _isAvailable = false;
    SoundModel::Play(&SoundModel::FigureLaugh);
    _canvasGroup->SetBlocksRaycasts(false);
    if (_animator)
    {
        _animator->SetInt("ExplType", RandomHelper::GlobalRng().NextInt(_maxExplType + 1));
        _animator->SetBool("IsConsumed", true);
    }
    _section->SpeedMultiplier = Ratio(_deadSpeed, _aliveSpeed);

    const float minutes =
        RandomHelper::GlobalRng().NextFloat(TimeSkipRewardMinMinutes, TimeSkipRewardMaxMinutes);
    const CurrencyAmount earned = mode->EarningArea()->ComputeEarningsAfterTimeSkip(minutes).Currency;
    _finishLine->FinishReached(nullptr, earned);
    const glm::vec3 position = MergerGame::WindowMgr()->TopUI->InverseTransformPoint(Owner().Position());
    Currency::Instance()->AddCurrency(earned, position, true);
    OnTaken().Dispatch(earned);
}

} // namespace game
