#include "game/economy_ui/shop/ShopUnitEntryDisplay.h"

#include "engine/ui/Localize.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/board/UnitStore.h"
#include "game/economy_ui/buying/UnitPurchaseButton.h"
#include "game/economy_ui/buying/UnitPurchaseDisplay.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr Color UndiscoveredTint(0, 0, 0, 0.75f);
constexpr const char* UndiscoveredName = "????";

} // namespace

void ShopUnitEntryDisplay::Describe(TypeBuilder<ShopUnitEntryDisplay>& type)
{
    using Self = ShopUnitEntryDisplay;
    type.Base<ListCell>()
        .Field("level", &Self::_itemLevel)
        .Field("levelTag", &Self::_levelTag)
        .Field("name", &Self::_itemName)
        .Field("nameColor", &Self::_nameColor)
        .Field("unknownNameColor", &Self::_unknownNameColor)
        .Field("purchase", &Self::_unitPurchaseDisplay)
        .Field("earningsParent", &Self::_earningsParent)
        .Field("earnings", &Self::_earningsPerSecond)
        .Field("shadow", &Self::_shadow)
        .Field("undiscovered", &Self::_undiscovered);
}

AUnitSkinDefinition& ShopUnitEntryDisplay::Skin() const
{
    return *GameMode->GameModeSkin()->GetUnitSkinByLevel(Level());
}

void ShopUnitEntryDisplay::RefreshCellView()
{
    if (!Data)
        return;
    _unitPurchaseDisplay->Initialize(*GameMode, *GameMode->UnitStore(), GameMode->FreeUnitOfferManager(),
                                     Level());
    _unitPurchaseDisplay->SetUnitSprite(Skin().SpriteFront());
    _itemLevel->SetText(std::to_string(Level()));
    if (_levelTag)
        _levelTag->SetSprite(GameModeSkinIDs::LevelTagOf(Level()));
    ShowDiscovered(Level() <= Economy->CurrentLastUnitLevelDiscovered());
}

void ShopUnitEntryDisplay::ShowDiscovered(bool isDiscovered)
{
    _unitPurchaseDisplay->ItemImage->SetColor(isDiscovered ? Color() : UndiscoveredTint);
    if (_shadow)
        _shadow->SetActive(isDiscovered);
    if (_undiscovered)
        _undiscovered->SetActive(!isDiscovered);
    _earningsParent->SetActive(isDiscovered);
    _itemName->SetText(isDiscovered ? Localization::Translate(Skin().DisplayName) : UndiscoveredName);
    _itemName->SetColor(isDiscovered ? _nameColor : _unknownNameColor);
    if (isDiscovered)
        _earningsPerSecond->SetCurrency(
            GameMode->PrimaryCurrency(),
            Economy->GetMainEconomyDefinition().GetUnitDefinition(Level()).EarningsPerSec());
}

void ShopUnitEntryDisplay::OnEnable()
{
    if (_unitPurchaseDisplay)
        _unitPurchaseDisplay->Button->OnSpawned();
}

void ShopUnitEntryDisplay::OnDisable()
{
    if (_unitPurchaseDisplay)
        _unitPurchaseDisplay->Button->OnDespawned();
}

} // namespace game
