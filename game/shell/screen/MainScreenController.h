#pragma once

#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "framework/core/ConsumableSignal.h"
#include "framework/view/window/IWindowManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MergerBaseScreenController.h"

namespace game
{

// The screen where the game is played. It sets up the current game mode, and changes to another one behind a
// splash picture.
class MainScreenController : public MergerBaseScreenController
{
public:
    static void Describe(TypeBuilder<MainScreenController>& type);

    static Ref<MainScreenController> Instance(); // null before the main screen exists

    // Changes to another mode as soon as the screen is ready. Windows that are still open then close without
    // paying.
    static void ChangeMode(GameModeDefinition& mode);
    // The same as a routine to wait for: it ends when the player sees the new mode.
    Routine ChangeModeRoutine(Ref<GameModeDefinition> mode);

    Ref<game::GameMode> GameMode; // the only one
    bool Ready() const { return _ready; }
    bool Initialized() const { return _initialized; } // it has been open once

    // The player is back on the main screen; the first listener that has something to show consumes the
    // signal.
    static ConsumableSignal& OnFocusReceived();

    Routine InitializeScreen() override;
    void OnScreenOpened() override;
    void OnScreenFocusChange(bool hasFocus) override;
    void HandleBackKeyPress() override;
    void OnCreate() override;

private:
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    Routine InitializeGameMode();
    void InitializeRemainingGameModeBehaviours();
    void ResetState();

    bool CanChangeTo(const GameModeDefinition& mode) const;
    void StartChangingMode(GameModeDefinition* mode);
    static void SetWindowsAllowed(bool allowed);
    Routine FadeSplashIn(Ref<GameModeDefinition> mode);
    void FadeSplashOut();
    void FinishChangingMode();
    Routine AnnounceFocus();
    void UpdateOnlyInFront();

    Ref<ABaseViewBehaviour> _onlyInFront; // hidden behind windows, unlike the rest of the screen; may be null
    Ref<Image> _splashScreen;             // used if there is no SplashScreenService; may be null
    Tween _splashZoom;
    bool _ready = false;
    bool _initialized = false;
};

} // namespace game
