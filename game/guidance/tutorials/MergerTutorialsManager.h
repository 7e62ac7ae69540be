#pragma once

#include "game/guidance/tutorials/ATutorialsManager.h"
#include "game/model/tutorials/IIntroTutorial.h"

namespace game
{

class MergerTutorialStepList;

// The game's tutorials. What the player has learnt is stored in the save data. The first tutorial starts by
// itself, in the main mode only; the others are started by triggers.
class MergerTutorialsManager : public ATutorialsManager, public IIntroTutorial
{
public:
    static void Describe(TypeBuilder<MergerTutorialsManager>& type);

    bool TryStartIntroTutorialIfReady() override;
    bool IsIntroTutorialReady() const override;

    bool IsTutorialFlagCompleted(const TutorialFlag& flag) const override;
    void SetTutorialFlagCompleted(const TutorialFlag& flag, bool completed) override;

    void RegisterAsService() override;
    void UnregisterService() override;

private:
    Ref<MergerTutorialStepList> _introTutorial;
};

} // namespace game
