#pragma once

#include "engine/core/Routine.h"
#include "game/shell/hints/MutuallyExclusiveSceneObject.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// Shows a mark while a finished quest hasn't been looked at. As long as there are prizes to claim, the button
// waves now and then.
class QuestCompletedNotification : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<QuestCompletedNotification>& type);

    void OnEnable() override;
    void OnShow() override;

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void UpdateState();
    int GetNumCompletedQuests() const;
    bool IsAnyClaimable() const;
    Routine WavePeriodically();

    Ref<MutuallyExclusiveSceneObject> _notification;
    Ref<SceneObject> _waving;
};

} // namespace game
