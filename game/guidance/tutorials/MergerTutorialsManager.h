#pragma once

#include "game/guidance/tutorials/ATutorialsManager.h"
#include "game/model/tutorials/IIntroTutorial.h"

namespace game
{

class MergerTutorialStepList;

// The game's tutorials: what the player has learnt stands in his record. The first one begins by itself, in
// the main mode only; the others are held by start triggers.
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
