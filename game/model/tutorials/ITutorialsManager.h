#pragma once

#include "engine/core/Signal.h"
#include "game/Framework.h"

namespace game
{

class ATutorialStepList;
class TutorialFlag;

// Plays the tutorials, one at a time, and remembers which ones the player has completed. A service; null
// where there are no tutorials.
class ITutorialsManager
{
public:
    virtual ~ITutorialsManager() = default;
    // Returns false if another one is running or the conditions of this one aren't met.
    virtual bool TryStartTutorialIfReady(ATutorialStepList& stepList, Action<> onFinished) = 0;
    virtual bool IsTutorialFlagCompleted(const TutorialFlag& flag) const = 0;
    virtual void SetTutorialFlagCompleted(const TutorialFlag& flag, bool completed) = 0;
    virtual bool IsTutorialActive() const = 0; // any of them
    virtual bool BlocksTouches() const = 0;    // all but the one that the tutorial asks for

    virtual Signal<>& TutorialInitialized() = 0;
    virtual Signal<>& TutorialDeactivated() = 0;
};

// True while a tutorial is on the screen.
bool IsAnyTutorialActive();
// True while the only possible click is the one that a tutorial asks for.
bool IsTutorialBlockingTouches();

} // namespace game
