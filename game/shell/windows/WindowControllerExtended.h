#pragma once

#include "framework/view/window/BaseWindowController.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// Base class of the game's windows. Defines what the currency bar shows, and what ads and flying coins do
// meanwhile.
class WindowControllerExtended : public BaseWindowController
{
public:
    static void Describe(TypeBuilder<WindowControllerExtended>& type);

    std::vector<GameModeCurrencyID> CurrenciesInOverlay;
    bool ShowBanner = false;
    bool SuspendCurrencyFlyIns = false;
    bool SuppressInterstitialsWhileOpen = true; // the countdown to the next one is on the main screen
    bool SuppressInterstitialsOnClose = false;
    bool ShowPiggy = false;
    bool SendScreenViewEvent = false; // analytics report it as the screen

    Signal<> SignalOnPrepareToOpenWindow; // its context is set
    Signal<> SignalOnWindowClosing;

    // Runs the action at once if the window is visible, otherwise as soon as it is; never if it is destroyed
    // before.
    void DoWhenShown(Action<> action);

    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowOpening() override;
    void OnWindowClosing() override;
    void OnWindowStateChange() override;
};

// A window that needs its context: opened without one it closes itself at once.
template <class T>
class WindowControllerExtendedOf : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<WindowControllerExtendedOf>& type)
    {
        type.template Base<WindowControllerExtended>();
    }

    T Context{};

    void PrepareToOpenWindow(const Any& context) override
    {
        const T* typed = context.TryGet<T>();
        if (!typed)
        {
            CloseWindowImmediately();
            return;
        }
        Context = *typed;
        PrepareToOpenWindow(Context);
    }

    virtual void PrepareToOpenWindow(const T& context) = 0;
};

} // namespace game
