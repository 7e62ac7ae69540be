#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/shell/mode/AGameModeBehaviour.h"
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

// ---- Economy and HUD
class FreeUnitOfferManager : public AEmptyManager
{
public:
    Signal<> RefreshSignal;
    bool IsFreeUnitReady() const { return false; }
    int GetBestAvailableFreeUnitLevel() const { return -1; }
};
class BigSaleOfferManager : public Tracked // a service of the mode
{
public:
    bool IsEnabled() const { return false; }
    bool TryTriggerBigSale(int /*unitLevel*/) { return false; }
};

// ---- Quests
class QuestsManager : public AEmptyManager
{
};

} // namespace game
