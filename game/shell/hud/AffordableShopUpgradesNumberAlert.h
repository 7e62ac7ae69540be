#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyID.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// A badge with a number, hidden if the number is 0.
class NumberAlertHintDisplay : public Component
{
public:
    static void Describe(TypeBuilder<NumberAlertHintDisplay>& type);
    void SetAlertNumber(int number);

private:
    Ref<AText> _numberText;
    Ref<CanvasGroup> _canvasGroup;
};

// Counts the upgrades that the player could buy or claim now.
class AffordableShopUpgradesNumberAlert : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AffordableShopUpgradesNumberAlert>& type);

    Ref<game::NumberAlertHintDisplay> NumberAlertHintDisplay;

    void OnShow() override;

protected:
    void OnGameModeLinked() override { Refresh(); }

private:
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void Refresh();
};

} // namespace game
