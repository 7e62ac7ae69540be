#include "game/economy_ui/popups/RewardPopUps.h"

#include "framework/data/currency/Currency.h"
#include "game/model/economy/Economy.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

void CurrencyInfoPopUp::Describe(TypeBuilder<CurrencyInfoPopUp>& type)
{
    using Self = CurrencyInfoPopUp;
    type.Base<ANotificationDisplay<EventRewardCurrencyReceived>>()
        .Field("image", &Self::_rewardImage)
        .Field("amount", &Self::_currencyDisplay)
        .Field("pulse", &Self::_pulse);
}

void CurrencyInfoPopUp::Display(const EventRewardCurrencyReceived& event, GameModeDefinition&)
{
    _currencyDisplay->SetCurrency(event.CurrencyAmount);
    if (const Ref<CurrencyDefinition> currency =
            Currency::Instance()->GetCurrencyDefinition(event.CurrencyAmount.ID))
    {
        _rewardImage->SetSprite(currency->GetSprite(event.SpriteSize));
        if (_pulse)
            _pulse->SetColor(currency->BackgroundColor());
    }
}

void UnitReceivedPopUp::Describe(TypeBuilder<UnitReceivedPopUp>& type)
{
    type.Base<ANotificationDisplay<EventUnitRewardReceived>>()
        .Field("image", &UnitReceivedPopUp::_unitImage)
        .Field("name", &UnitReceivedPopUp::_unitNameDisplay);
}

void UnitReceivedPopUp::Display(const EventUnitRewardReceived& event, GameModeDefinition& mode)
{
    GameModeDefinition& unitMode = event.ForceMainGameMode && GameMode::Main() ? *GameMode::Main() : mode;
    const Ref<AGameModeSkin> skin = unitMode.GameModeSkin();
    // The level may come from a record of the time before an update removed the best units.
    const AUnitSkinDefinition* unit =
        skin->GetUnitSkinByLevel(std::min(event.UnitLevel, skin->GetUnitSkinCount()));
    if (!unit)
        return;
    if (_unitImage)
    {
        _unitImage->SetSprite(unit->SpriteFront());
        skin->ApplyUnitCenterPivotOffset(*_unitImage);
    }
    if (_unitNameDisplay)
        _unitNameDisplay->SetTerm(unit->DisplayName);
}

void UpgradePopUp::Describe(TypeBuilder<UpgradePopUp>& type)
{
    using Self = UpgradePopUp;
    type.Base<ANotificationDisplay<EventShopUpgradeReceived>>()
        .Field("level", &Self::_levelNumber)
        .Field("icon", &Self::_icon)
        .Field("message", &Self::_messageLocalize)
        .Field("parameters", &Self::_messageLocalizeParams);
}

void UpgradePopUp::Display(const EventShopUpgradeReceived& event, GameModeDefinition& mode)
{
    _levelNumber->SetText(std::to_string(event.Level));
    _icon->SetSprite(mode.GameModeSkin()->GetUpgradeIconByType(event.UpgradeType));
    const Ref<ShopUpgradeDefinition> upgrade =
        GameMode::Current()->Economy().GetShopUpgradeDefinition(event.UpgradeType);
    if (!upgrade)
        return;
    if (_messageLocalizeParams)
        _messageLocalizeParams->SetParameterValue(
            "VALUE", upgrade->ValueFormatter.FormatValue(upgrade->GetLevelDefinition(event.Level).Value),
            false);
    if (_messageLocalize)
        _messageLocalize->SetTerm(upgrade->LevelDescTerm.Term());
}

void EarningMultiplierPopUp::Describe(TypeBuilder<EarningMultiplierPopUp>& type)
{
    type.Base<ANotificationDisplay<EventEarningMultiplierGained>>()
        .Field("icon", &EarningMultiplierPopUp::_icon)
        .Field("sprite", &EarningMultiplierPopUp::_spriteId);
}

void EarningMultiplierPopUp::Display(const EventEarningMultiplierGained&, GameModeDefinition& mode)
{
    if (const Ref<Sprite>* sprite = mode.GameModeSkin()->GameModeSprites.Find(_spriteId))
        _icon->SetSprite(*sprite);
}

} // namespace game
