#pragma once

#include "game/shell/hints/MutuallyExclusiveSceneObject.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// Marks that a finished quest hasn't been looked at.
class QuestCompletedNotification : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<QuestCompletedNotification>& type);

    void OnShow() override;

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;

private:
    void UpdateState();
    int GetNumCompletedQuests() const;
    Ref<MutuallyExclusiveSceneObject> _notification;
};

} // namespace game
