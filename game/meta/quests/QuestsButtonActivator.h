#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"
#include "game/shell/unlocks/IUnlockProvider.h"

namespace game
{

// Shows its button while there are quests: in the main game, once they are unlocked.
class QuestsButtonActivator : public Component, public IUnlockProvider
{
public:
    static void Describe(TypeBuilder<QuestsButtonActivator>& type)
    {
        type.Base<Component>().Implements<IUnlockProvider>();
    }

    bool IsReadyToUnlock() const override;

    void OnCreate() override;

private:
    void Refresh();
};

} // namespace game
