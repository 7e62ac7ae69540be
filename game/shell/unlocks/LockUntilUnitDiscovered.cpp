#include "game/shell/unlocks/LockUntilUnitDiscovered.h"

#include "game/model/economy/Economy.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/unlocks/FeatureManager.h"

namespace game
{

// ---- The padlock ------------------------------------------------------------------------------------

void LockerObject::Describe(TypeBuilder<LockerObject>& type)
{
    using Self = LockerObject;
    type.Base<AViewBehaviour>()
        .Field("toggle", &Self::_lockedToggleState)
        .Field("levelNumber", &Self::_levelNumberText)
        .Field("levelParameters", &Self::_levelLocalizeParams)
        .Field("hintButton", &Self::_hintButton)
        .Field("hintBubble", &Self::_hintBubble);
}

void LockerObject::SetLockedState(bool isLocked)
{
    if (_lockedToggleState->State() != isLocked)
        _lockedToggleState->SetState(isLocked);
}

void LockerObject::SetHintBubble(const std::string& featureId)
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    const std::string level = std::to_string(levels ? levels->GetUnlockLevel(featureId) : 0);
    if (_levelNumberText)
        _levelNumberText->SetText(level);
    for (const Ref<LocalizationParameters>& parameters : _levelLocalizeParams)
        parameters->SetParameterValue("PARAM1", level);
}

void LockerObject::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(_hintButton->OnClick, &LockerObject::ShowHintBubble);
    _hintBubble->SetActive(false);
}

void LockerObject::ShowHintBubble()
{
    _hintBubble->SetActive(!_hintBubble->IsActive());
}

// ---- The button below it ----------------------------------------------------------------------------

void LockUntilUnitDiscovered::Describe(TypeBuilder<LockUntilUnitDiscovered>& type)
{
    type.Base<BaseHideUntilUnitDiscovered>().Field("locker", &LockUntilUnitDiscovered::_lockerObject);
}

void LockUntilUnitDiscovered::OnCreate()
{
    GameMode::OnGameModeChanged().Add({this, &LockUntilUnitDiscovered::FollowFeatureManager});
    FollowFeatureManager();
    BaseHideUntilUnitDiscovered::OnCreate();
}

void LockUntilUnitDiscovered::OnDestroy()
{
    if (_features)
        _features->UnRegisterFeature(FeatureID);
    BaseHideUntilUnitDiscovered::OnDestroy();
}

// Which feature is next is only known once all have registered.
void LockUntilUnitDiscovered::FollowFeatureManager()
{
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<FeatureManager> features = mode ? mode->TryGetService<FeatureManager>() : nullptr;
    if (!features)
        return;
    _features = features;
    _features->RegisterFeature(FeatureID);
    _features->DataChanged.Add({this, &LockUntilUnitDiscovered::OnLocksChanged});
    MergerGame::Instance()->DoOnEndOfFrame({this, &LockUntilUnitDiscovered::OnLocksChanged});
}

void LockUntilUnitDiscovered::OnLocksChanged()
{
    _isDisplayed = false;
    UpdateState();
}

int LockUntilUnitDiscovered::UnlockLevel() const
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    const Ref<AEventManager> events = AEventManager::Instance();
    return FeatureID == "Events" && events ? events->UnitLvlToUnlock()
           : levels                        ? levels->GetUnlockLevel(FeatureID)
                                           : FeatureUnlockLevelData::Never;
}

bool LockUntilUnitDiscovered::IsUnlocked() const
{
    return GameMode::Current()->Economy().CurrentLastUnitLevelDiscovered() >= UnlockLevel();
}

bool LockUntilUnitDiscovered::ShouldShowLocked() const
{
    if (!_features || !_features->GameMode || UnlockLevel() == FeatureUnlockLevelData::Never)
        return false;
    const std::vector<std::string> permanent = _features->GetPermanentlyDisplayedFeatures();
    return std::ranges::find(permanent, FeatureID) != permanent.end() ||
           _features->GetNextFeatureToUnlock() == FeatureID;
}

void LockUntilUnitDiscovered::UpdateState()
{
    const Ref<GameMode> mode = GameMode::Current();
    if (mode && mode->IsMainGameMode() && !IsUnlocked())
    {
        if (!_isDisplayed)
            _lockerObject->SetHintBubble(FeatureID);
        SetLockedState(ShouldShowLocked());
    }
    else
        SetLockedState(false);
    BaseHideUntilUnitDiscovered::UpdateState();
}

void LockUntilUnitDiscovered::SetActive(bool)
{
    BaseHideUntilUnitDiscovered::SetActive(_unlocked || _isDisplayed);
}

void LockUntilUnitDiscovered::SetLockedState(bool isDisplayed)
{
    _isDisplayed = isDisplayed;
    SetActive(isDisplayed);
    _lockerObject->SetLockedState(isDisplayed);
}

} // namespace game
