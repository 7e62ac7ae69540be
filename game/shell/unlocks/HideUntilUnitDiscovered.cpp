#include "game/shell/unlocks/HideUntilUnitDiscovered.h"

#include "engine/core/Time.h"
#include "framework/core/scene/CanvasGroupExtensions.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"

namespace game
{
namespace
{

void Show(SceneObject& object, CanvasGroup* group, bool active)
{
    if (group)
        SetVisible(*group, active);
    else
        object.SetActive(active);
}

} // namespace

void BaseHideUntilUnitDiscovered::Describe(TypeBuilder<BaseHideUntilUnitDiscovered>& type)
{
    using Self = BaseHideUntilUnitDiscovered;
    type.Base<AViewBehaviour>()
        .Implements<IUnlockProvider, IFeatureProvider>()
        .Field("feature", &Self::FeatureID, Field::Main)
        .Field("unlockMode", &Self::UnlockMode)
        .Field("priority", &Self::Priority)
        .Field("banner", &Self::FeatureUnlockPreset)
        .Field("condition", &Self::RequiredCondition)
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("placeholder", &Self::_placeholderToDisable)
        .Field("animateAutomatically", &Self::_animateAutomatically)
        .Field("animator", &Self::_targetAnimator)
        .Field("trigger", &Self::_animatorTrigger);
}

// ---- Visibility -------------------------------------------------------------------------------------

void BaseHideUntilUnitDiscovered::OnShowView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnShowView(parentView);
    _gameMode = GameMode::Current();
    UpdateState();
    if (!_unlocked)
        SetActive(false);
    ListenUntilHideView(MergerGame::Events<EventNewUnitLevelDiscovered>(Priority),
                        &BaseHideUntilUnitDiscovered::OnUnitDiscovered);
    ListenUntilHideView(GameMode::OnGameModeChanged(), &BaseHideUntilUnitDiscovered::OnGameModeChanged);
}

void BaseHideUntilUnitDiscovered::OnUnitDiscovered(EventNewUnitLevelDiscovered& event)
{
    if (!_gameMode || event.GameMode != _gameMode->Definition())
        return;
    IsTriggeredFromEvent = true;
    UpdateState();
    IsTriggeredFromEvent = false;
}

void BaseHideUntilUnitDiscovered::OnGameModeChanged()
{
    _gameMode = GameMode::Current();
    UpdateState();
}

void BaseHideUntilUnitDiscovered::SetActive(bool active)
{
    Show(Owner(), _canvasGroup, active);
    if (active && _placeholderToDisable)
        _placeholderToDisable->SetActive(false);
}

// ---- Opening ----------------------------------------------------------------------------------------

bool BaseHideUntilUnitDiscovered::IsReadyToUnlock() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (!mode || (RequiredCondition && !RequiredCondition->Evaluate()) ||
        (UnlockMode == UnlockType::ExclusiveToMainGameMode && !mode->IsMainGameMode()))
        return false;
    const GameModeSaveData& saves =
        UnlockMode == UnlockType::UnlockByMainGameMode ? GameModeSaveData::Main() : mode->SaveData();
    return saves.IsFeatureUnlocked(FeatureID);
}

void BaseHideUntilUnitDiscovered::UpdateState()
{
    if (FeatureID.empty())
        return;
    const bool ready = IsReadyToUnlock();
    if (ready == _unlocked)
        return;
    _unlocked = ready;
    SetActive(ready);
    if (ready && IsTriggeredFromEvent)
        Celebrate();
}

void BaseHideUntilUnitDiscovered::Celebrate()
{
    if (_targetAnimator)
        _targetAnimator->SetTrigger(_animatorTrigger);
    SignalFirstUnlock.Dispatch();
    if (_animateAutomatically)
        TriggerMessage();
    for (INotifyOnFeatureUnlock* listener : Owner().GetAll<INotifyOnFeatureUnlock>())
        listener->OnFeatureUnlocked();
}

void BaseHideUntilUnitDiscovered::TriggerMessage()
{
    if (std::exchange(_messageFrame, Time::FrameCount()) == Time::FrameCount())
        return;
    if (!FeatureUnlockPreset || !FeatureUnlockPreset->IsValid())
        return;
    FeatureUnlockPreset->FeatureID = FeatureID;
    FeatureUnlockPreset->Animate();
}

void BaseHideUntilUnitDiscovered::ApplyMessageSkin(Sprite* icon, const std::string& subtitleTerm,
                                                   const std::string& titleTerm)
{
    if (!FeatureUnlockPreset)
        return;
    FeatureUnlockPreset->OverrideFeatureIcon(icon);
    FeatureUnlockPreset->FeatureName.SetTerm(titleTerm);
    FeatureUnlockPreset->SubtitleUnlockedTermOverride.SetTerm(subtitleTerm);
}

// ---- Any of several features ------------------------------------------------------------------------

void HideUntilAnyUnlocked::Describe(TypeBuilder<HideUntilAnyUnlocked>& type)
{
    using Self = HideUntilAnyUnlocked;
    type.Base<AViewBehaviour>()
        .Field("unlockers", &Self::Unlockers)
        .Field("unlockersIn", &Self::_unlockersIn)
        .Field("condition", &Self::RequiredCondition)
        .Field("canvasGroup", &Self::_canvasGroup);
}

void HideUntilAnyUnlocked::OnShowView(BaseParentViewBehaviour* parentView)
{
    AViewBehaviour::OnShowView(parentView);
    if (Unlockers.empty() && _unlockersIn)
        for (auto* unlocker : _unlockersIn->GetAllInChildren<BaseHideUntilUnitDiscovered>(true))
        {
            Unlockers.push_back(unlocker);
            if (unlocker->FeatureUnlockPreset && !unlocker->FeatureUnlockPreset->FlyInTarget)
                unlocker->FeatureUnlockPreset->FlyInTarget = &Owner(); // the menu is closed by then
        }
    UpdateState();
    if (!_unlocked)
        SetActive(false);
    ListenUntilHideView(GameMode::OnGameModeChanged(), &HideUntilAnyUnlocked::UpdateState);
    ListenUntilHideView(MergerGame::Events<EventNewUnitLevelDiscovered>(HandlerPriority::High),
                        &HideUntilAnyUnlocked::UpdateState);
}

bool HideUntilAnyUnlocked::IsAnyReady() const
{
    return (!RequiredCondition || RequiredCondition->Evaluate()) &&
           std::ranges::any_of(Unlockers, [](const Ref<BaseHideUntilUnitDiscovered>& unlocker) {
               return unlocker && unlocker->IsReadyToUnlock();
           });
}

void HideUntilAnyUnlocked::UpdateState()
{
    const bool ready = IsAnyReady();
    if (ready == _unlocked)
        return;
    _unlocked = ready;
    SetActive(ready);
}

void HideUntilAnyUnlocked::SetActive(bool active)
{
    Show(Owner(), _canvasGroup, active);
}

} // namespace game
