#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/economy_ui/popups/ANotificationDisplay.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

class CurrencyInfoPopUp : public ANotificationDisplay<EventRewardCurrencyReceived>
{
public:
    static void Describe(TypeBuilder<CurrencyInfoPopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventRewardCurrencyReceived& event, GameModeDefinition& mode) override;

private:
    Ref<Image> _rewardImage;
    Ref<CurrencyDisplay> _currencyDisplay;
    Ref<Graphic> _pulse; // tinted with the currency's colour
};

class UnitReceivedPopUp : public ANotificationDisplay<EventUnitRewardReceived>
{
public:
    static void Describe(TypeBuilder<UnitReceivedPopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventUnitRewardReceived& event, GameModeDefinition& mode) override;

private:
    Ref<Image> _unitImage;
    Ref<Localize> _unitNameDisplay;
};

class UpgradePopUp : public ANotificationDisplay<EventShopUpgradeReceived>
{
public:
    static void Describe(TypeBuilder<UpgradePopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventShopUpgradeReceived& event, GameModeDefinition& mode) override;

private:
    Ref<AText> _levelNumber;
    Ref<Image> _icon;
    Ref<Localize> _messageLocalize;                     // may be null
    Ref<LocalizationParameters> _messageLocalizeParams; // VALUE: what the upgrade gives now
};

// Shows the coins of the mode that earns more.
class EarningMultiplierPopUp : public ANotificationDisplay<EventEarningMultiplierGained>
{
public:
    static void Describe(TypeBuilder<EarningMultiplierPopUp>& type);
    using ANotificationDisplay::Display;
    void Display(const EventEarningMultiplierGained& event, GameModeDefinition& mode) override;

private:
    Ref<Image> _icon;
    Ref<GameModeSpriteID> _spriteId;
};

} // namespace game
