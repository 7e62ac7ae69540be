#include "game/economy_ui/construction/NextSlotPlaceholder.h"

#include "game/model/economy/Economy.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/MultiTemplateSwitcher.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr float DelayAfterNewSlot = 2; // seconds, in which the new slot is seen

SceneObject* TemplateFor(GameMode& mode)
{
    SceneObject* original = mode.GameModeSkin()->NextSlotPlaceholderTemplate;
    auto* switcher = original ? original->Get<MultiTemplateSwitcher>() : nullptr;
    return switcher ? switcher->GetTemplateByUnitLevel(mode.Economy().LifetimeLastUnitLevelDiscovered())
                    : original;
}

} // namespace

void NextSlotPlaceholder::Describe(TypeBuilder<NextSlotPlaceholder>& type)
{
    type.Base<ParentViewBehaviour>().Field("visuals", &NextSlotPlaceholder::_visualSwitcher, Field::Main);
}

void NextSlotPlaceholder::OnShow()
{
    ParentViewBehaviour::OnShow();
    if (!Config().Enabled)
        return;
    Listen(GameMode::OnGameModeStartChanging(), &NextSlotPlaceholder::Deactivate);
    Listen(GameMode::OnGameModeChanged(), &NextSlotPlaceholder::OnModeChanged);
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &NextSlotPlaceholder::UpdateImmediately);
    OnModeChanged();
}

void NextSlotPlaceholder::OnHide()
{
    _updateRoutine.Stop();
    _listeningToSlots.Clear();
    ParentViewBehaviour::OnHide();
}

void NextSlotPlaceholder::OnModeChanged()
{
    FollowSlots();
    UpdateImmediately();
}

// Each theme may have a board of its own.
void NextSlotPlaceholder::FollowSlots()
{
    _listeningToSlots.Clear();
    if (Ref<GameMode> mode = GameMode::Current(); mode && mode->SlotManager())
        _listeningToSlots.Add(mode->SlotManager()->SignalOnWillAddNewSlot, this,
                              &NextSlotPlaceholder::OnWillAddNewSlot);
}

void NextSlotPlaceholder::UpdateState(bool animatePosition)
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->IsInitializationComplete() || !mode->SlotManager())
        return;
    SceneObject* chosen = TemplateFor(*mode);
    if (chosen != _visualSwitcher->CurrentTemplate())
        Deactivate();
    _currentInstance = _visualSwitcher->SetCurrentInstance<NextSlotPlaceholderVisual>(chosen);
    if (!_currentInstance)
        return;

    const int slots = int(mode->SlotManager()->Slots().size());
    const int unlockLevel = mode->Economy().GetNextSlotUnlockLvl(slots);
    const bool isRegistered = unlockLevel > 0 && slots < mode->Economy().MaxMergeSlots();
    _currentInstance->SetRegistered(isRegistered, animatePosition);
    if (isRegistered)
        _currentInstance->ShowUnlockLevel(unlockLevel);
}

void NextSlotPlaceholder::Deactivate()
{
    if (_currentInstance)
        _currentInstance->SetRegistered(false, false);
}

void NextSlotPlaceholder::OnWillAddNewSlot(bool save)
{
    if (_currentInstance)
        _currentInstance->SetVisible(false);
    Deactivate();
    _updateRoutine.Stop();
    if (save)
        _updateRoutine = Start(UpdateAfterDelay());
    else
        UpdateState(false);
}

Routine NextSlotPlaceholder::UpdateAfterDelay()
{
    co_await Seconds(DelayAfterNewSlot);
    UpdateState(true);
}

} // namespace game
