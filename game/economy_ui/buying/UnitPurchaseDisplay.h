#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class FreeUnitOfferManager;
class FreeUnitVideoButton;
class GameMode;
class UnitPurchaseButton;
class UnitStore;

// A unit for sale: its picture, its level and the button that buys it.
class UnitPurchaseDisplay : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<UnitPurchaseDisplay>& type);

    Ref<Image> ItemBackground, ItemImage;
    std::vector<Ref<Image>> SecondaryItemImages;
    Ref<LocalizationParameters> ItemLevelDisplay; // PARAM1: the level
    Ref<UnitPurchaseButton> Button;
    Ref<game::FreeUnitVideoButton> FreeUnitVideoButton; // sometimes replaces it; may be null

    virtual void Initialize(GameMode& mode, UnitStore& store, FreeUnitOfferManager* offers, int level);
    void ResetState();

    void SetUnitLevel(int level);
    void SetUnitSprite(Sprite* sprite);

private:
    Ref<GameMode> _mode;
};

} // namespace game
