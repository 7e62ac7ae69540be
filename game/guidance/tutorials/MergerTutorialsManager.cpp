#include "game/guidance/tutorials/MergerTutorialsManager.h"

#include "game/guidance/tutorials/MergerTutorialStepList.h"
#include "game/model/save/SaveData.h"
#include "game/model/tutorials/TutorialFlag.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void MergerTutorialsManager::Describe(TypeBuilder<MergerTutorialsManager>& type)
{
    type.Base<ATutorialsManager>().Implements<IIntroTutorial>().Field(
        "intro", &MergerTutorialsManager::_introTutorial);
}

void MergerTutorialsManager::RegisterAsService()
{
    ATutorialsManager::RegisterAsService();
    AGame::RegisterService<IIntroTutorial>(this);
}

void MergerTutorialsManager::UnregisterService()
{
    AGame::UnregisterService<IIntroTutorial>(this);
    ATutorialsManager::UnregisterService();
}

bool MergerTutorialsManager::TryStartIntroTutorialIfReady()
{
    const Ref<GameMode> mode = GameMode::Current();
    return _introTutorial && mode && mode->IsMainGameMode() && TryStartTutorialIfReady(*_introTutorial, {});
}

bool MergerTutorialsManager::IsIntroTutorialReady() const
{
    return _introTutorial && _introTutorial->IsReadyToStart();
}

bool MergerTutorialsManager::IsTutorialFlagCompleted(const TutorialFlag& flag) const
{
    return SaveData::AppData()->IsTutorialFlagCompleted(flag.Identifier());
}

void MergerTutorialsManager::SetTutorialFlagCompleted(const TutorialFlag& flag, bool completed)
{
    SaveData::AppData()->SetTutorialFlagCompleted(flag.Identifier(), completed);
}

} // namespace game
