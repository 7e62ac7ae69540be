#pragma once

#include "framework/data/currency/CurrencyID.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

class UnitPurchaseDisplay;

// A large button on the main screen that always sells the level best suited to the player.
class ABaseUnitInstantBuyController : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ABaseUnitInstantBuyController>& type);

    Ref<UnitPurchaseDisplay> PurchaseDisplay; // if null, the one on the same object
    int CurrentLvl() const { return _currentLvl; }

protected:
    void Initialize() override;
    void ResetState() override;
    virtual void OnUnitInstantBuyAttempt();
    virtual int GetInstantBuyLevel() const = 0;

private:
    void UpdateDisplay();
    void PunchPicture();
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void OnNewUnitDiscovered(const EventNewUnitLevelDiscovered& event);

    int _currentLvl = 0;
};

// For coins: the level that the economy recommends.
class UnitInstantBuyController : public ABaseUnitInstantBuyController
{
public:
    static void Describe(TypeBuilder<UnitInstantBuyController>& type)
    {
        type.Base<ABaseUnitInstantBuyController>();
    }

protected:
    int GetInstantBuyLevel() const override;
};

// For diamonds: the highest level that they can buy.
class UnitInstantDiamondBuyController : public ABaseUnitInstantBuyController
{
protected:
    int GetInstantBuyLevel() const override;
};

// Where other components find the two buttons.
class MainButtons : public Component
{
public:
    static void Describe(TypeBuilder<MainButtons>& type);

    Ref<game::UnitInstantBuyController> UnitInstantBuyController;
    Ref<UnitInstantDiamondBuyController> InstantDiamondBuyController;
};

} // namespace game
