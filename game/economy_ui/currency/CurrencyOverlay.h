#pragma once

#include "game/economy_ui/currency/CurrencyFlyInAnimator.h"
#include "game/economy_ui/currency/CurrencyOverlayItem.h"
#include "game/model/events/GameModeEvents.h"
#include "game/shell/windows/ICurrencyOverlay.h"

namespace game
{

// The bar with the currencies that the frontmost window or screen asks for. It also starts the gains that fly
// as a single icon.
class CurrencyOverlay : public Component, public ICurrencyOverlay
{
public:
    static void Describe(TypeBuilder<CurrencyOverlay>& type);

    static CurrencyOverlay* Current(); // the game's own; may be null

    void WillRequireCurrencies(const std::vector<GameModeCurrencyID>&) override {}
    void SetWindowCurrencies(const std::optional<std::vector<GameModeCurrencyID>>& currencies) override;
    void AnimateNotEnoughCurrency(GameModeCurrencyID currency) override;

    // Null if the bar doesn't show it.
    CurrencyOverlayItem* GetCurrencyOverlayItemByCurrencyID(CurrencyID id) const;
    SceneObject& FlyInsParent() const;

    void OnStart() override;
    void OnEnable() override;

protected:
    static bool IsDisplayedInBar(GameModeCurrencyID id);
    // Creates the item if it is missing.
    CurrencyOverlayItem& GetCurrencyOverlayItemByCurrencyID(GameModeCurrencyID id);
    CurrencyOverlayItem& AddCurrencyOverlayItem();
    // Shows the requested items and tells the flying icons where to go.
    virtual void ShowCurrencies();
    void AimFlyIns();

    SceneObject& ItemParent() const { return _itemParentTransform ? *_itemParentTransform : Owner(); }

    std::vector<Ref<CurrencyOverlayItem>> CurrencyItems;

private:
    void ListenToWallet();
    void OnGameModeTransition(const EventGameModeTransition& transition);
    void OnCurrencyChange(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void StartFlyIn(const CurrencyAmount& amount, glm::vec3 position);
    void OnFlyInFinished(CurrencyFlyInAnimator& flyIn);
    void Drop(CurrencyFlyInAnimator& flyIn);

    Ref<SceneObject> _currencyItemTemplate, _currencyFlyInTemplate;
    Ref<SceneObject> _itemParentTransform, _flyInsParentTransform;
    std::vector<GameModeCurrencyID> _windowCurrencies;
    std::vector<Ref<CurrencyFlyInAnimator>> _activeFlyInAnimators;
};

} // namespace game
