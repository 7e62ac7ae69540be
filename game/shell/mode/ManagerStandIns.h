#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/shell/mode/AGameModeBehaviour.h"
#include "game/shell/quests/QuestsManager.h"
#include "game/skins/AGameModeSkin.h"

// Empty managers that hold the places of those that aren't built yet, so that the game starts and changes
// modes. Whoever builds one deletes it here and includes the real one in Managers.h.
namespace game
{

class AEmptyManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AEmptyManager>& type) { type.Base<AGameModeBehaviour>(); }

protected:
    void ResetState() override {}
};

// ---- Guidance
class HelpHandManager : public AEmptyManager
{
};
class AutoHandManager : public AEmptyManager
{
};

} // namespace game
