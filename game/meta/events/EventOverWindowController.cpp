#include "game/meta/events/EventOverWindowController.h"

#include <cmath>

#include "engine/ui/Image.h"
#include "framework/data/currency/Currency.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/model/events/OfferEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/StoreListing.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeTermOverrides.h"
#include "game/skins/SoundModel.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

void EventOverWindowController::UpgradeRow::Describe(TypeBuilder<UpgradeRow>& type)
{
    type.Field("name", &UpgradeRow::Name)
        .Field("icon", &UpgradeRow::Icon)
        .Field("level", &UpgradeRow::Level)
        .Field("percent", &UpgradeRow::Percent);
}

void EventOverWindowController::Describe(TypeBuilder<EventOverWindowController>& type)
{
    using Self = EventOverWindowController;
    type.Base<WindowControllerExtended>()
        .Field("claim", &Self::_claimRewardsButton)
        .Field("fullGame", &Self::_crossPromoButton)
        .Field("title", &Self::_eventTitle)
        .Field("bestUnit", &Self::_maxLvlCarDisplay)
        .Field("bestUnitCount", &Self::_maxLvlCarCountDisplay)
        .Field("playerLevel", &Self::_profileLevelDisplay)
        .Field("totalEarnings", &Self::_totalEarningsDisplay)
        .Field("earnings", &Self::_earnings)
        .Field("discount", &Self::_discount)
        .Field("reward", &Self::_rewardDisplay);
}

void EventOverWindowController::OnCreate()
{
    WindowControllerExtended::OnCreate();
    _claimRewardsButton->OnClick.Add({this, &EventOverWindowController::OnClaimClicked});
    _crossPromoButton->OnClick.Add({this, &EventOverWindowController::OnCrossPromoClicked});
}

void EventOverWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    const auto* statistics = context.TryGet<EventSummaryModel>();
    if (!statistics)
        return;
    _statistics = *statistics;
    EventDefinition& event = *_statistics->EventDefinition;
    // The event's mode may already have the next event's theme.
    const AGameModeSkin& skin = *event.GameModeSkin;

    _eventTitle->Owner().SetActive(event.TitleSprite() != nullptr);
    _eventTitle->SetSprite(event.TitleSprite());
    const int bestUnit = std::min(_statistics->MaxCarLevel, skin.GetUnitSkinCount());
    _maxLvlCarDisplay->SetSprite(skin.GetUnitSkinByLevel(bestUnit)->SpriteFront());
    _maxLvlCarCountDisplay->SetText("x" + std::to_string(_statistics->MaxCarLevelCount));
    _profileLevelDisplay->SetText(std::to_string(_statistics->ProfileLevel));
    ShowTotalEarnings();
    ShowUpgrade(_earnings, UpgradeType::Track, _statistics->EarningsUpgradeLvl);
    ShowUpgrade(_discount, UpgradeType::Discount, _statistics->DiscountUpgradeLvl);
    _rewardDisplay->SetCurrency(CurrencyID::Diamonds, _statistics->RewardDiamonds);

    const Ref<CrossPromotionManager> otherGames = AGame::Service<CrossPromotionManager>();
    _crossPromoButton->Owner().SetActive(otherGames && otherGames->GetFullGameToOffer(event.EventID()));
}

// Shown in the event's own coins, which the wallet no longer uses.
void EventOverWindowController::ShowTotalEarnings()
{
    const EventDefinition& event = *_statistics->EventDefinition;
    const CurrencyID currency = event.GameModeDefinition->PrimaryCurrency;
    const Ref<CurrencyDefinition> definition = Currency::Instance()->GetCurrencyDefinition(currency);
    const Ref<CurrencySkin> usualSkin = definition->CurrencySkin();
    definition->OverrideSkin(event.GameModeSkin->GetPrimaryCurrencySkin(false));
    _totalEarningsDisplay->SetCurrency(currency, _statistics->TotalEarnings);
    definition->OverrideSkin(usualSkin);
}

void EventOverWindowController::ShowUpgrade(const UpgradeRow& row, UpgradeType type, int level) const
{
    const EventDefinition& event = *_statistics->EventDefinition;
    const EconomyDefinition& economy = *event.GameModeDefinition->EconomyDefinition;
    level = std::clamp(level, 0, economy.GetShopUpgradeMaxLevel(type)); // the list may have become shorter
    const float value = economy.GetShopUpgradeValue(type, level);
    row.Icon->SetSprite(event.GameModeSkin->GetUpgradeIconByType(type));
    row.Level->SetParameterValue("PARAM2", row.Name->TermIn(*event.GameModeSkin), false);
    row.Level->SetParameterValue("PARAM1", std::to_string(level));
    row.Percent->SetParameterValue("PARAM1", std::to_string(std::lrint(value * 100))); // halves to even
}

void EventOverWindowController::OnWindowReady()
{
    WindowControllerExtended::OnWindowReady();
    SoundModel::Play(&SoundModel::CashRegister);
}

void EventOverWindowController::OnCrossPromoClicked()
{
    if (!_statistics)
        return;
    const std::string event = _statistics->EventDefinition->EventID();
    if (const auto* game = AGame::Service<CrossPromotionManager>()->GetStoreListingResourcePackage(event))
        StoreListing::OpenPage(game->AndroidUrl, "EventAd", StoreListing::OwnName() + "_EventFinished_CP");
    Report(true);
    CloseWindowImmediately();
}

void EventOverWindowController::OnWindowClosing()
{
    WindowControllerExtended::OnWindowClosing();
    Report(false);
}

// Only the first call counts.
void EventOverWindowController::Report(bool isCrossPromoClicked)
{
    const std::optional<EventSummaryModel> statistics = std::exchange(_statistics, std::nullopt);
    const Ref<EventAggregator> events = MergerGame::EventAggregator(); // null while the game quits
    if (statistics && events)
        events->Trigger(EventLiveOpsFinished(statistics->EventDefinition->EventID(), statistics->MaxCarLevel,
                                             _rewardDisplay->Amount(), isCrossPromoClicked));
}

} // namespace game
