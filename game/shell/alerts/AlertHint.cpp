#include "game/shell/alerts/AlertHint.h"

#include "framework/data/timers/TimerManager.h"
#include "game/model/save/SaveData.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/hints/MutuallyExclusiveSceneObject.h"
#include "game/shell/wheel/LuckyWheel.h"

namespace game
{

void AAlertHint::Describe(TypeBuilder<AAlertHint>& type)
{
    using Self = AAlertHint;
    type.Base<AViewBehaviour>()
        .Field("feature", &Self::UniqueID, Field::Main)
        .Field("new", &Self::_newHint)
        .Field("number", &Self::_numberHint)
        .Field("numberText", &Self::_numberText)
        .Field("recommended", &Self::_recommendedHighlight)
        .Field("unlock", &Self::_unlockLevelProvider);
}

FeatureAlertData& AAlertHint::Data() const
{
    return SaveData::AppData()->GetFeatureVisitData(UniqueID);
}

int AAlertHint::SortingPriority() const
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    return levels ? levels->GetUnlockLevel(UniqueID) : 0;
}

bool AAlertHint::IsUnlocked() const
{
    return _unlockLevelProvider && _unlockLevelProvider->IsReadyToUnlock();
}

void AAlertHint::UpdateState()
{
    const int alerts = GetNumAlerts();
    FeatureAlertData& data = Data();
    if (data.LastAlertNumber == alerts)
        return;
    if (data.LastAlertNumber < alerts)
        data.LastAlertTime = TimerManager::Now();
    data.LastAlertNumber = alerts;
    SaveData::AppData()->SetDirty(DirtyFlag::OnEndOfFrame);
}

FeatureAlertState AAlertHint::EvaluateState() const
{
    if (!IsUnlocked())
        return FeatureAlertState::Locked;
    if (!Data().LastVisitTime)
        return FeatureAlertState::New;
    return LastAlertSeenTime() >= LastAlertTime() ? FeatureAlertState::ActiveSeen
                                                  : FeatureAlertState::ActiveUnseen;
}

void AAlertHint::SetVisualState(bool isNew, bool isRecommended)
{
    const int alerts = GetNumAlerts();
    SetHintActive(_newHint, isNew);
    SetHintActive(_numberHint, !isNew && alerts > 0 && EvaluateState() > FeatureAlertState::Inactive);
    if (_numberText)
        _numberText->SetText(std::to_string(alerts));
    SetHintActive(_recommendedHighlight, isRecommended);
}

void AAlertHint::SetHintActive(SceneObject* badge, bool active)
{
    if (!badge)
        return;
    if (auto* exclusive = badge->Get<MutuallyExclusiveSceneObject>())
        exclusive->TrySetActive(active);
    else
        badge->SetActive(active);
}

void AAlertHint::OnRolloutOpened()
{
    Data().LastAlertSeenTime = TimerManager::Now();
    SaveData::AppData()->SetDirty(DirtyFlag::OnEndOfFrame);
}

// ---- The wheel --------------------------------------------------------------------------------------

int LuckyWheelAlertHint::GetNumAlerts() const
{
    const Ref<RegeneratingCurrency> spins = LuckyWheel::AdsPerDay();
    return spins ? int(spins->CurrentValue()) : 0;
}

void LuckyWheelAlertHint::OnShowView(BaseParentViewBehaviour* parentView)
{
    AAlertHint::OnShowView(parentView);
    if (const Ref<RegeneratingCurrency> spins = LuckyWheel::AdsPerDay())
        ListenUntilHideView(spins->SignalOnValueChanged, &LuckyWheelAlertHint::Refresh);
}

} // namespace game
