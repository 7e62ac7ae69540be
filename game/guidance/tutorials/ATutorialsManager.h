#pragma once

#include "framework/core/AServiceManager.h"
#include "game/guidance/tutorials/ATutorialController.h"
#include "game/model/tutorials/ITutorialsManager.h"

namespace game
{

// Plays one tutorial at a time, above all windows. Subclasses decide where flags are stored.
class ATutorialsManager : public AServiceManager<ITutorialsManager>, public ITutorialsManager
{
public:
    static void Describe(TypeBuilder<ATutorialsManager>& type);

    bool TryStartTutorialIfReady(ATutorialStepList& stepList, Action<> onFinished) override;
    bool IsTutorialActive() const override { return _tutorialInstance; }
    bool BlocksTouches() const override { return _tutorialInstance && _tutorialInstance->BlocksRaycasts(); }
    Signal<>& TutorialInitialized() override { return _tutorialInitialized; }
    Signal<>& TutorialDeactivated() override { return _tutorialDeactivated; }

    ATutorialController* TutorialInstance() const { return _tutorialInstance; } // the running one
    void Forget(const ATutorialController& tutorial);                           // called when it has ended

private:
    Ref<SceneObject> _tutorialTemplate; // has an ATutorialController
    Ref<ATutorialController> _tutorialInstance;
    Signal<> _tutorialInitialized, _tutorialDeactivated;
};

} // namespace game
