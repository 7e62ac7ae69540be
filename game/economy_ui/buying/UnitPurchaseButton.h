#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "framework/view/progress/DeltaProgressBarController.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/Framework.h"

namespace game
{

class ABaseSlotController;
class Economy;
class FreeUnitOfferManager;
class GameMode;
class GameModeSpriteID;
class UnitPriceDisplay;
class UnitStore;

// Buys one unit of its level: for coins, for diamonds, or not at all while the level is locked. It frees a
// slot when the board is full, if the player has something there that is worth less.
class UnitPurchaseButton : public AViewBehaviour,
                           public ISpawnable,
                           public IPointerDownHandler,
                           public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<UnitPurchaseButton>& type);

    // With `offers` it gives way to the free unit of its level, and may offer free upgrades.
    void Initialize(GameMode& mode, UnitStore& store, FreeUnitOfferManager* offers);
    void ResetState();

    int Level() const { return _level; }
    void SetLevel(int level);
    Button& GetButton() const { return *_button; }

    void OnShow() override;
    void OnSpawned() override;                       // from a pool
    void OnDespawned() override { StopListening(); } // back into it
    virtual CurrencyAmount GetUnitPrice(int level) const;
    // Refuses taps on the greyed-out button, which reports its own clicks only while it can be used.
    void OnPointerDown(PointerRecord&) override { _wasInteractable = _button->IsInteractable(); }
    void OnPointerClick(PointerRecord&) override;

protected:
    Economy& GetEconomy() const { return *_economy; }

private:
    void RegisterListeners();
    void FollowOffer();

    void UpdateState();
    void Apply(const Ref<GameModeSpriteID>& themePicture, Sprite* picture, const Color& tint,
               const Color& priceTint);
    static float AffordabilityProgressToFill(float progress);
    void ShowAffordability(const CurrencyAmount& price);
    bool HasFreeUnit() const;
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);

    void OnClick();
    ABaseSlotController* FindSlotToClear(bool forDiamonds) const; // cleared for the new unit on a full board
    void OnPurchased(const CurrencyAmount& price, ABaseSlotController* slot);
    void ConfirmDelivery();
    bool TryToGetFreeUpgrade();
    void OfferFreeUpgrade(ABaseSlotController* slot);
    // The bought unit is in the slot that the answer names, unless it was merged meanwhile.
    static void OnFreeUpgradeWindowResult(GameMode& mode, int boughtLevel, int boxType, glm::vec3 origin,
                                          const WindowReturnData& answer);
    void ShowAllSlotsOccupied();

    Ref<Button> _button;
    Ref<Image> _graphic;
    Ref<UnitPriceDisplay> _priceDisplay;
    Ref<SceneObject> _lock;
    Ref<DeltaProgressBarController> _affordabilityBar; // how much money is missing; may be null
    // How it looks while it can be used, can't be afforded, or is locked. Without a picture it keeps the
    // previous one; themes may have their own.
    Ref<Sprite> _spriteInteractable, _spriteUnaffordable, _spriteLocked;
    Ref<GameModeSpriteID> SpriteInteractableID, SpriteUnaffordableID, SpriteLockedID;
    Color ColorInteractable, ColorUnaffordable, ColorLocked;
    Color PriceColorInteractable, PriceColorUnaffordable;
    Ref<Sprite> _pictureForDiamonds;                 // while the price is in diamonds; may be null
    Ref<AToggleableBehaviour> _nextToFreeUnitToggle; // on while it is next to a free unit; may be null
    Ref<SceneObject> _boughtPicture; // in windows, which hide the board: confirms that the unit has arrived
    int _boxType = 1;                // the crate that it arrives in; -1: none

    Ref<GameMode> _mode;
    Ref<Economy> _economy;
    Ref<UnitStore> _unitStore;
    Ref<FreeUnitOfferManager> _offers;
    int _level = 0;
    Listening _listeningToOffer;   // also while it is hidden: it may come back
    float _lastAffordability = 0;  // fraction of the price that the player had
    bool _wasInteractable = false; // when the tap began: the purchase itself may turn it grey
};

class UnitPurchaseButtonForDiamonds : public UnitPurchaseButton
{
public:
    CurrencyAmount GetUnitPrice(int level) const override;
};

} // namespace game
