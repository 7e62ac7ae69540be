#include "game/economy_ui/buying/UnitPurchaseDisplay.h"

#include "game/economy_ui/buying/FreeUnitVideoButtons.h"
#include "game/economy_ui/buying/UnitPurchaseButton.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/Managers.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void UnitPurchaseDisplay::Describe(TypeBuilder<UnitPurchaseDisplay>& type)
{
    using Self = UnitPurchaseDisplay;
    type.Base<ParentViewBehaviour>()
        .Field("background", &Self::ItemBackground)
        .Field("image", &Self::ItemImage)
        .Field("secondaryImages", &Self::SecondaryItemImages)
        .Field("level", &Self::ItemLevelDisplay)
        .Field("button", &Self::Button)
        .Field("freeButton", &Self::FreeUnitVideoButton);
}

void UnitPurchaseDisplay::Initialize(GameMode& mode, UnitStore& store, FreeUnitOfferManager* offers,
                                     int level)
{
    _mode = &mode;
    Button->Initialize(mode, store, offers);
    SetUnitLevel(level);
    if (FreeUnitVideoButton)
        FreeUnitVideoButton->Initialize(mode, level);
}

void UnitPurchaseDisplay::ResetState()
{
    Button->ResetState();
    _mode = nullptr;
}

void UnitPurchaseDisplay::SetUnitLevel(int level)
{
    Button->SetLevel(level);
    if (ItemLevelDisplay)
        ItemLevelDisplay->SetParameterValue("PARAM1", std::to_string(level));
}

void UnitPurchaseDisplay::SetUnitSprite(Sprite* sprite)
{
    std::vector<Ref<Image>> images = SecondaryItemImages;
    if (ItemImage)
        images.push_back(ItemImage);
    for (const Ref<Image>& image : images)
    {
        image->SetSprite(sprite);
        _mode->GameModeSkin()->ApplyUnitCenterPivotOffset(*image);
    }
}

} // namespace game
