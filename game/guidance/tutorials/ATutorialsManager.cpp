#include "game/guidance/tutorials/ATutorialsManager.h"

#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

void ATutorialsManager::Describe(TypeBuilder<ATutorialsManager>& type)
{
    type.Base<AServiceManager<ITutorialsManager>>().Implements<ITutorialsManager>().Field(
        "template", &ATutorialsManager::_tutorialTemplate);
}

bool ATutorialsManager::TryStartTutorialIfReady(ATutorialStepList& stepList, Action<> onFinished)
{
    if (!_tutorialTemplate || IsTutorialActive() || !stepList.IsReadyToStart())
        return false;
    _tutorialInstance =
        Instantiate(*_tutorialTemplate, MergerGame::WindowMgr()->TopUI).Get<ATutorialController>();
    _tutorialInstance->SetStepList(stepList);
    _tutorialInstance->Initialize(std::move(onFinished));
    return true;
}

void ATutorialsManager::Forget(const ATutorialController& tutorial)
{
    if (_tutorialInstance.Get() == &tutorial)
        _tutorialInstance = nullptr;
}

} // namespace game
