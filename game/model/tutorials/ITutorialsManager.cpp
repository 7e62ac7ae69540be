#include "game/model/tutorials/ITutorialsManager.h"

#include "framework/core/AGame.h"

namespace game
{

bool IsAnyTutorialActive()
{
    const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>();
    return tutorials && tutorials->IsTutorialActive();
}

bool IsTutorialBlockingTouches()
{
    const Ref<ITutorialsManager> tutorials = AGame::Service<ITutorialsManager>();
    return tutorials && tutorials->BlocksTouches();
}

} // namespace game
