#pragma once

#include <optional>

#include "engine/ui/Layout.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/data/timers/TimerController.h"
#include "framework/data/timers/TimerDisplay.h"
#include "framework/view/state/StateBehaviours.h"
#include "game/board/slots/SlotManager.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

class NextSlotPlaceholderVisual;
struct SlotConstructionLevel;

// The progress towards the next slot.
enum class SlotConstructionState
{
    HasAllCurrentlyAvailableSlots, // until a higher player level
    NewSlotAvailable,
    SlotConstructionInProgress,
    SlotConstructionCompleted, // ready to finish
    HasAllSlotsUnlocked
};

SlotConstructionState DetermineCurrentState(GameMode& mode);

// How the placeholder appears and disappears.
class ANextSlotPlaceholderActivationStrategy : public Tracked
{
public:
    static void Describe(TypeBuilder<ANextSlotPlaceholderActivationStrategy>&) {}
    virtual void SetActive(NextSlotPlaceholderVisual& visual, bool registered, bool animatePosition) = 0;
};

// As one cell of the grid.
class NextSlotPlaceholderActivationAsSpecialSlot : public ANextSlotPlaceholderActivationStrategy
{
public:
    void SetActive(NextSlotPlaceholderVisual& visual, bool registered, bool animatePosition) override;
};

// For boards without a grid.
class NextSlotPlaceholderActivationSimpleFade : public ANextSlotPlaceholderActivationStrategy
{
public:
    void SetActive(NextSlotPlaceholderVisual& visual, bool registered, bool animatePosition) override;
};

// The next slot before it exists: locked, for sale, under construction or ready.
class NextSlotPlaceholderVisual : public AAutoGameModeBehaviour, public ISpecialSlot
{
public:
    static void Describe(TypeBuilder<NextSlotPlaceholderVisual>& type);

    SlotConstructionState CurrentState() const { return _currentState; }
    bool IsAffordable() const { return _isAffordable; }
    bool IsSkippableForFree() const { return _buttonSpeedUp->IsBypassed(); } // when little time is left
    static float TimeSkipPerAd();
    static int CurrentSlotLevel(); // -1 without a mode
    // Finds the button to press next, for a hand that points at it.
    bool TryGetButtonTransform(Ref<SceneObject>& button) const;

    void SetRegistered(bool registered, bool animatePosition);
    void ShowUnlockLevel(int level);

    // ---- Among the slots ------------------------------------------------------------------------------
    SceneObject& SlotObject() override { return Owner(); }
    int Priority() const override { return -100; }
    bool IsAfterPadding() const override { return false; }
    void SetVisible(bool visible) override;
    Tween FadeVisible(bool visible) override;

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void RefreshState();
    void ShowSkip(double remainingSeconds);
    void ShowPrice(const SlotConstructionLevel& level);
    void OnTimeChanged(double remainingSeconds);
    void RefreshAffordability();

    void StartConstruction();
    void OnSpeedUp();
    void FinishConstruction();

    Ref<ANextSlotPlaceholderActivationStrategy> _activationStrategy;
    Ref<CanvasGroup> _canvasGroup;
    Ref<SceneObject> _locked, _available, _inProgress, _completed;
    Ref<LocalizationParameters> _unlockLevel; // PARAM1
    Ref<AText> _durationLabel, _removeTimeLabel;
    Ref<Localize> _removeTimeLabelLocalize; // what the button says when one video is enough
    Ref<Button> _buttonStartConstruction, _buttonFinishConstruction;
    Ref<game::VideoButton> _buttonSpeedUp;
    Ref<SceneObject> _videoIcon;
    Ref<CurrencyDisplay> _priceDisplay;
    Ref<TimerDisplay> _countdown; // may be null
    Ref<StatePresetBehaviour> _affordableState, _unaffordableState;

    SlotConstructionState _currentState = SlotConstructionState::HasAllSlotsUnlocked;
    CurrencyAmount _price;
    double _duration = 0; // seconds
    bool _isAffordable = false;
    int _lastSecond = -1;
    Ref<TimerController> _timer; // of the board that it was linked to
};

// Keeps room for the placeholder in a layout group.
class NextSlotPlaceholderPadder : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<NextSlotPlaceholderPadder>& type);

protected:
    void OnGameModeLinked() override;

private:
    void Refresh(bool animate);
    void OnSlotCountChanged() { Refresh(true); }

    Ref<LayoutElement> _element;
    float _width = 101.1202f;
    std::optional<SlotConstructionState> _currentState;
};

} // namespace game
