#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/shell/mode/AGameModeBehaviour.h"
#include "game/skins/AGameModeSkin.h"

// Empty managers that hold the places of those that aren't built yet, so that the game starts and changes
// modes. Whoever builds one deletes it here and includes the real one in Managers.h.
namespace game
{

class Quest;

class AEmptyManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AEmptyManager>& type) { type.Base<AGameModeBehaviour>(); }

protected:
    void ResetState() override {}
};

// ---- Board
class ChestSpawnController : public AEmptyManager
{
};
class NextSlotPlaceholder : public Component
{
public:
    static void Describe(TypeBuilder<NextSlotPlaceholder>& type) { type.Base<Component>(); }
};

// ---- Track
class BoostBoxBonusManager : public AEmptyManager
{
public:
    void OnBoostBoxDestroyed(bool /*isUsed*/) {}
};
class RateAppManager : public AEmptyManager
{
};

// ---- Guidance and quests
class HelpHandManager : public AEmptyManager
{
};
class AutoHandManager : public AEmptyManager
{
};
class QuestsManager : public AEmptyManager
{
public:
    // Quests belong to the main game.
    static bool IsAllowedInCurrentGameMode() { return false; }
    bool IsQuestsUnlocked() const { return false; }
    bool IsReady() const { return false; }
    int MaxActiveQuestCount() const { return 0; }

    std::vector<Ref<Quest>> ActiveQuests;
    Signal<> SignalOnQuestboardChanged;
};

} // namespace game
