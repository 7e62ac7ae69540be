#pragma once

#include "engine/core/Listening.h"
#include "engine/motion/Tween.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "framework/view/window/IWindowManager.h"
#include "game/guidance/tutorials/TutorialStep.h"
#include "game/model/events/PlayerLevelEvents.h"
#include "game/model/events/UnitEvents.h"

// What steps wait for.
namespace velk
{
class ViewIdentifier;
}

namespace game
{

class GameModeDefinition;

// Listens to signals until what it waits for has happened.
class AListeningWait : public ATutorialWaitUntil
{
public:
    static void Describe(TypeBuilder<AListeningWait>& type) { type.Base<ATutorialWaitUntil>(); }
    void RegisterCallback(Action<> callback) override;
    void Cancel() override;

protected:
    virtual bool IsAlreadyOver() const { return false; }
    virtual void StartListening(Listening& listening) = 0;
    void Finish();

private:
    Listening _listening;
    Action<> _callback;
};

class TutorialWaitUntilShow : public AListeningWait
{
public:
    static void Describe(TypeBuilder<TutorialWaitUntilShow>& type);

protected:
    void StartListening(Listening& listening) override;

private:
    Ref<ViewIdentifier> _viewIdentifier;
};

class WaitUntilWindow : public AListeningWait
{
public:
    static void Describe(TypeBuilder<WaitUntilWindow>& type);

protected:
    void StartListening(Listening& listening) override;

private:
    void OnWindowEvent(WindowEventType type, WindowDetail* window);

    Ref<WindowDefinition> _windowDefinition;
    WindowEventType _awaitingEvent = WindowEventType::Opening;
};

class WaitForAllWindowsToClose : public AListeningWait
{
public:
    static void Describe(TypeBuilder<WaitForAllWindowsToClose>& type);

protected:
    bool IsAlreadyOver() const override;
    void StartListening(Listening& listening) override;

private:
    void OnWindowEvent();
    void CheckAgain();

    bool _skipIfNoWindowsOpened = false;
};

// Grants the reward and waits until the player has seen it.
class GiveTutorialCurrencyReward : public ATutorialWaitUntil
{
public:
    static void Describe(TypeBuilder<GiveTutorialCurrencyReward>& type);
    void RegisterCallback(Action<> callback) override;
    void Cancel() override { _callback = {}; }

private:
    CurrencyAmount _currencyReward;
    Action<> _callback;
};

// Scrolls a list until the entry can be seen.
class ScrollToEntry : public ATutorialWaitUntil
{
public:
    static void Describe(TypeBuilder<ScrollToEntry>& type);
    void RegisterCallback(Action<> callback) override;
    void Cancel() override { _scroll.Kill(); }

private:
    Ref<ATutorialSceneObjectReference> _scroller, _entry;
    float _scrollDuration = 0.15f; // seconds
    float _extraPadding = 20;      // screen pixels
    Tween _scroll;
};

// Polls until a condition is met.
class APollingWait : public ATutorialWaitUntil
{
public:
    static void Describe(TypeBuilder<APollingWait>& type) { type.Base<ATutorialWaitUntil>(); }
    void RegisterCallback(Action<> callback) override;
    void Cancel() override { _pollRoutine.Stop(); }

protected:
    virtual Routine Poll(Action<> callback) = 0;

private:
    RoutineHandle _pollRoutine;
};

class WaitForSlotAnimationsToFinish : public APollingWait
{
protected:
    Routine Poll(Action<> callback) override;
};

// Gives the game some time to start a sequence, then waits until it is over.
class WaitUntilSequencerIsClear : public APollingWait
{
public:
    static void Describe(TypeBuilder<WaitUntilSequencerIsClear>& type);

protected:
    Routine Poll(Action<> callback) override;

private:
    float _timeout = 1; // seconds
};

// Waits until the next slot of the current mode's board is built.
class WaitUntilSlotIsBuilt : public APollingWait
{
protected:
    Routine Poll(Action<> callback) override;
};

class WaitUntilTimerExpires : public APollingWait
{
public:
    static void Describe(TypeBuilder<WaitUntilTimerExpires>& type);

protected:
    Routine Poll(Action<> callback) override;

private:
    std::string _timerID;
    float _updateFrequency = 0.25f; // real seconds
};

// Waits for a level in the mode that is current when the wait begins.
template <class Event>
class AWaitUntilLevel : public AListeningWait
{
public:
    static void Describe(TypeBuilder<AWaitUntilLevel>& type);

protected:
    bool IsAlreadyOver() const override;
    void StartListening(Listening& listening) override;

private:
    void OnLevel(Event& event);

    int _requiredLevel = 1;
    Ref<GameModeDefinition> _parentGameMode;
};

// Waits until the celebration of the player's level has closed.
class WaitUntilProfileLevel : public AWaitUntilLevel<EventPlayerProfileLevelUpClosing>
{
};

class WaitUntilUnitLevel : public AWaitUntilLevel<EventNewUnitLevelDiscovered>
{
};

} // namespace game
