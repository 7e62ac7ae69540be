#include "played/BoardLedger.h"

#include <algorithm>
#include <utility>

#include <fmt/format.h>

#include "engine/core/Runtime.h"
#include "framework/data/currency/Currency.h"
#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/meta/quests/Quest.h"
#include "game/meta/rewards/RewardTypes.h"
#include "game/model/events/CrossPromotionEvents.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/QuestEvents.h"
#include "game/model/save/SaveData.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/track/AEarningArea.h"
#include "game/track/scenery/ClickableBonus.h"

namespace played
{
namespace
{

constexpr double MaxDelay = 60; // seconds between a change and its reason: a window may delay one of them
constexpr int PayoutParts = 3;
constexpr double ClockError = 0.02; // seconds: saved times are rounded

bool IsWithin(double number, double min, double max)
{
    const double error = 1e-6 * std::max(1.0, std::abs(number));
    return number >= min - error && number <= max + error;
}

// Removes the first matching item from the list. Returns false if there is none.
template <class Item, class Test>
bool Take(std::vector<Item>& items, Test isMatch, Item* taken = nullptr)
{
    const auto found = std::ranges::find_if(items, isMatch);
    if (found == items.end())
        return false;
    if (taken)
        *taken = *found;
    items.erase(found);
    return true;
}

// Conditions for `Take`.
auto LevelOf(int level)
{
    return [level](const auto& item) { return item.Level == level; };
}

auto UnitOf(int level)
{
    return [level](const auto& item) { return !item.IsBox && item.Level == level; };
}

auto IsLevel(int level)
{
    return [level](int other) { return other == level; };
}

auto Below(int level)
{
    return [level](const auto& item) { return item.Level < level; };
}

} // namespace

BoardLedger::BoardLedger() : _mode(GameMode::Current())
{
    Economy& economy = _mode->Economy();
    SlotInteractionManager::SignalOnMergeUnits().Add({this, &BoardLedger::OnMerge});
    _mode->UnitStore()->OnUnitPurchased.Add({this, &BoardLedger::OnPurchase});
    UnitBoxController::OpenSignal().Add({this, &BoardLedger::OnCrateOpened});
    EarningUnit::OnFinishReachedByAnyUnit().Add({this, &BoardLedger::OnLap});
    ClickableBonus::OnTaken().Add({this, &BoardLedger::OnGuest});
    economy.SignalOnPlayerLevelChanged.Add({this, &BoardLedger::OnLevelReward});
    economy.SignalOnShopUpgradePurchased.Add({this, &BoardLedger::OnUpgrade});
    _mode->UnitStore()->OnFreeUnitGranted.Add({this, &BoardLedger::OnGift});
    auto events = MergerGame::EventAggregator();
    events->Register<EventFreeUpgradeResult>({this, &BoardLedger::OnUpgradeOffer});
    events->Register<EventSpeedUpActivated>({this, &BoardLedger::OnSpeedUp});
    events->Register<EventShopUpgradePurchase>({this, &BoardLedger::OnUpgradePaid});
    events->Register<EventTimePotionBought>({this, &BoardLedger::OnPotion});
    events->Register<EventTimePotionClaimed>({this, &BoardLedger::OnTimeSkipped});
    events->Register<EventBoostBoxResult>({this, &BoardLedger::OnBonus});
    events->Register<EventCodeBoxResult>({this, &BoardLedger::OnCodeChest});
    events->Register<EventCrossPromoRewardClaimed>(
        {this, &BoardLedger::OnOtherGameTried<EventCrossPromoRewardClaimed>});
    events->Register<EventCrossPromoVidReward>(
        {this, &BoardLedger::OnOtherGameTried<EventCrossPromoVidReward>});
    events->Register<EventOfflineEarningsClaimed>({this, &BoardLedger::OnOfflineClaim});
    events->Register<EventQuestClaimed>({this, &BoardLedger::OnQuestClaim});
    events->Register<EventFreeGemsClaimResult>({this, &BoardLedger::OnFreeGems});
    events->Register<EventBigSaleResult>({this, &BoardLedger::OnBigSale});
    events->Register<EventSpecialOfferResult>({this, &BoardLedger::OnSpecialOffer});
    events->Register<EventLuckyWheelSpin>({this, &BoardLedger::OnWheelSpin});
    events->Register<EventMysterySubBoxOpened>({this, &BoardLedger::OnSmallBox});
    events->Register<EventFinalMysteryBoxOpened>({this, &BoardLedger::OnBigBox});
    Currency::Instance()->SignalOnCurrencyChange.Add({this, &BoardLedger::OnWalletChange});
    Runtime::OnPause().Add({this, &BoardLedger::OnPause});
    _before = ReadBoard();
    RecordPrices();
}

// ---- What the game reports ------------------------------------------------------------------------

void BoardLedger::Expect(CurrencyID currency, Limits difference, const std::string& reason)
{
    if (difference.Min != 0)
        _expected.push_back({currency, difference, reason, Time::UnscaledNow()});
}

void BoardLedger::OnPurchase(int level, int, CurrencyAmount price)
{
    _purchases.push_back(level);
    _arePricesStale = true;
    const bool isForCoins = price.ID == _mode->PrimaryCurrency();
    Expect(price.ID, -(isForCoins ? _coinPrices : _diamondPrices)[level], "unit bought");
}

// The crate may have landed under the finger in this very frame.
void BoardLedger::OnCrateOpened(UnitBoxController& crate, bool)
{
    if (!_before.contains(crate.AData()))
        _levelsOpenedOnLanding.push_back(crate.GetUnitLevel());
}

void BoardLedger::OnLap(EarningUnit&, EarningLap lap)
{
    const Ref<TemporaryMultiplier>& bonus = _mode->EarningArea()->EarningsMultiplier();
    const double factor = bonus && bonus->IsActive() ? double(bonus->MultiplierValue()) : 1;
    const double perSecond = _mode->Economy().GetUnitEarnings(lap.Level);
    // Animals take longer for a lap than the economy says.
    Expect(_mode->PrimaryCurrency(), perSecond * double(lap.Seconds) * factor, "lap");
}

void BoardLedger::OnGuest(CurrencyAmount gift)
{
    Expect(gift.ID, gift.Value, "guest");
}

void BoardLedger::OnLevelReward(int level, OrderedMap<std::string, double>)
{
    const Economy& economy = _mode->Economy();
    Expect(_mode->PrimaryCurrency(), economy.GetRewardByLevel(level, LevelUpRewardType::Coins), "level");
    Expect(_mode->RareCurrency(), economy.GetRewardByLevel(level, LevelUpRewardType::Diamonds), "level");
}

// Upgrades that take time are paid for when they start, the others when they are complete.
void BoardLedger::OnUpgradePaid(EventShopUpgradePurchase& paid)
{
    if (paid.TotalTimerSeconds <= 0)
        return;
    const CurrencyAmount price = _mode->Economy().GetShopUpgradePrice(paid.UpgradeType, paid.Level);
    Expect(price.ID, -price.Value, "upgrade");
    if (!_paidUpgrades.insert(paid.UpgradeType).second)
        Fault("an upgrade was paid twice");
}

void BoardLedger::OnUpgrade(UpgradeType type, int level)
{
    _arePricesStale = true;
    if (_paidUpgrades.erase(type) && ++_entries["upgrade claimed"])
        return;
    const CurrencyAmount price = _mode->Economy().GetShopUpgradePrice(type, level);
    Expect(price.ID, -price.Value, "upgrade");
}

void BoardLedger::OnQuestClaim(EventQuestClaimed& claim)
{
    const CurrencyAmount reward = claim.Quest->GetCompletionReward();
    Expect(reward.ID, claim.IsDoubled ? 2 * reward.Value : reward.Value, "quest");
}

void BoardLedger::OnFreeGems(EventFreeGemsClaimResult& claim)
{
    if (!claim.IsCancel)
        Expect(_mode->RareCurrency(), claim.Gems, "free diamonds");
}

// A player who declines pays too, and gets the one car that was bought.
void BoardLedger::OnBigSale(EventBigSaleResult& sale)
{
    ++_entries["big sale"];
    const BigSaleContext& offer = sale.Result.Context;
    _waitingCrates += sale.Result.ResultType == BigSaleResultType::Declined ? 1 : offer.UnitCount;
    Expect(_mode->PrimaryCurrency(), -_coinPrices[offer.UnitLevel], "big sale");
    if (sale.Result.ResultType == BigSaleResultType::BoughtForGems)
        ExpectDiamondsSpent(offer.DiamondCost);
}

void BoardLedger::OnSpecialOffer(EventSpecialOfferResult& offer)
{
    if (!offer.IsCancel.value_or(false))
        Expect(_mode->RareCurrency(), offer.GemsGained.value_or(0), "special offer");
}

// A prize of skipped time sends an event of its own.
void BoardLedger::OnWheelSpin(EventLuckyWheelSpin& spin)
{
    ++_entries["wheel"];
    ExpectDiamondsSpent(spin.GemsSpent);
    const ABaseRewardTypeDefinition& prize = *spin.Reward->RewardType;
    if (const auto* money = dynamic_cast<const RewardTypeCurrency*>(&prize))
        Expect(money->CurrencyID(), spin.Reward->Amount(), "wheel");
    else if (dynamic_cast<const RewardTypeGoldenBoxes*>(&prize) ||
             dynamic_cast<const RewardTypeLegendaryBoxes*>(&prize))
        _waitingCrates += int(spin.Reward->Amount());
}

void BoardLedger::OnSmallBox(EventMysterySubBoxOpened& box)
{
    ++_entries["small box"];
    if (box.Reward.RewardType == RewardType::TimeSkip)
        Expect(CurrencyID::Coins, box.Reward.Amount, "small box");
    if (box.Reward.RewardType == RewardType::Diamonds)
        Expect(CurrencyID::Diamonds, box.Reward.Amount, "small box");
}

void BoardLedger::OnBigBox(EventFinalMysteryBoxOpened& box)
{
    ++_entries["big box"];
    Expect(CurrencyID::Diamonds, box.Rewards[RewardType::Diamonds], "big box");
    const CurrencyAmount earnings =
        _mode->EarningArea()->ComputeEarningsAfterTimeSkip(float(box.Rewards[RewardType::TimeSkip])).Currency;
    constexpr double Rounding = 0.05; // to two digits
    Expect(earnings.ID, Limits{(1 - Rounding) * earnings.Value, (1 + Rounding) * earnings.Value}, "big box");
}

void BoardLedger::OnWalletChange(CurrencyID currency, double, double difference, glm::vec3)
{
    if (difference != 0)
        _changes.push_back({currency, {difference, difference}, {}, Time::UnscaledNow()});
}

// ---- The books ------------------------------------------------------------------------------------

void BoardLedger::Fault(const std::string& description)
{
    _faults.push_back(description);
}

void BoardLedger::OnPause(bool isPaused)
{
    if (!isPaused)
    {
        _absenceSeconds = (Time::UtcNow() - _leftAt).TotalSeconds();
        _areCratesDue = true;
        return;
    }
    _leftAt = Time::UtcNow();
    const ABaseEarningArea& area = *_mode->EarningArea();
    _perSecondBeforeAbsence = {area.GetEarningsPerSec(false), area.GetEarningsPerSec(true)};
    TemporaryMultiplier& earnings = *area.EarningsMultiplier();
    const int paymentsPerLap = dynamic_cast<const EarningAreaPuppets*>(&area) ? 2 : 1; // soccer: also a goal
    _boostBeforeAbsence = double(area.GetSpeedFactor()) * paymentsPerLap *
                          (earnings.IsActive() ? double(earnings.MultiplierValue()) : 1);
    _offersBeforeAbsence = SaveData::AppData()->NumTimesOfflineEarningsPresented;
}

void BoardLedger::CheckFrame()
{
    if (_absenceSeconds > 0)
        BookAbsence(_absenceSeconds);
    CheckSlots();
    CheckUnits();
    BookConstruction();
    CheckMoney();
    if (_arePricesStale || !_coinPrices.contains(_mode->Economy().CurrentLastUnitLevelDiscovered()))
        RecordPrices();
    _absenceSeconds = 0;
}

// One record for each slot, one item for each record, one runner for each unit on the track.
void BoardLedger::CheckSlots()
{
    const auto& slots = _mode->SlotManager()->Slots();
    const auto& saved = _mode->SaveData().Slots().Slots();
    int unitsOut = 0;
    for (size_t i = 0; i < slots.size(); ++i)
    {
        const ABaseSlotController& slot = *slots[i];
        BaseSlotItemController* item = slot.Content();
        if (&slot.Data() != saved[i].Get())
            Fault(fmt::format("slot {} shows another record", i));
        if ((item ? item->AData() : nullptr) != slot.Data().Content())
            Fault(fmt::format("slot {} and its record hold different things", i));
        if (item && (!item->IsSpawned() || !item->Owner().IsChildOf(slot.Owner())))
            Fault(fmt::format("the item of slot {} is elsewhere", i));
        auto* unit = dynamic_cast<SlotUnitController*>(item);
        const EarningUnit* runner = unit ? _mode->EarningArea()->GetEarningUnit(*unit) : nullptr;
        if (unit && unit->IsEarning() != (runner != nullptr))
            Fault(fmt::format("the unit of slot {} is {} the track", i, runner ? "still on" : "missing on"));
        if (runner && runner->Level() != unit->Level())
            Fault(fmt::format("the unit of slot {} earns as another level", i));
        unitsOut += runner ? 1 : 0;
    }
    if (unitsOut != _mode->EarningArea()->GetNumberOfUnitsOnRoad())
        Fault("a unit without a slot is on the track");
    if (unitsOut > _mode->EarningArea()->Capacity() && !_mode->EarningArea()->DisableTrackInteraction())
        Fault("more units than places on the track");
}

BoardLedger::Board BoardLedger::ReadBoard() const
{
    Board board;
    for (const Ref<ABaseSlotController>& slot : _mode->SlotManager()->Slots())
    {
        ASlotItemSO* record = slot->Data().Content();
        auto* unit = dynamic_cast<UnitSO*>(record);
        auto* box = dynamic_cast<UnitBoxSO*>(record);
        if (unit || box) // other boxes are worth nothing by themselves
            board[record] = {record, unit ? unit->Level : box ? box->UnitLevel : 0, box != nullptr};
    }
    return board;
}

// Matches everything that came or went with its reason. What is left was sold, or is a fault.
void BoardLedger::CheckUnits()
{
    Board board = ReadBoard();
    _arePricesStale |= board.size() != _before.size(); // perhaps by a new level
    for (const auto& [record, item] : board)
        if (!_before.contains(record))
            _added.push_back(item);
    for (const auto& [record, item] : _before)
        if (!board.contains(record))
            _removed.push_back(item);
    _before = std::move(board);

    BookOpenedCrates();
    BookMerges();
    BookPurchases();
    BookGifts();
    BookRaisedUnits();
    BookNewCrates();
    for (const Item& sold : std::exchange(_removed, {}))
        Expect(_mode->PrimaryCurrency(), _refunds[sold.Level], "sale");
    for (const Item& item : std::exchange(_added, {}))
        Fault(fmt::format("a {} of level {} came from nowhere", item.IsBox ? "crate" : "unit", item.Level));
}

void BoardLedger::BookOpenedCrates()
{
    std::erase_if(_removed, [this](const Item& box) {
        return box.IsBox && Take(_added, UnitOf(box.Level)) && ++_entries["crate opened"];
    });
}

void BoardLedger::BookMerges()
{
    for (int level : std::exchange(_merges, {}))
    {
        ++_entries["merge"];
        // One of them may have been bought in this very frame.
        if (!Take(_added, UnitOf(level)) || !Take(_removed, LevelOf(level - 1)))
            Fault(fmt::format("two units didn't become one of level {}", level));
        else if (!Take(_removed, LevelOf(level - 1)) && !Take(_purchases, IsLevel(level - 1)))
            ++_cratesUsedOnLanding; // a crate that landed under the finger
    }
}

void BoardLedger::BookPurchases()
{
    for (int level : std::exchange(_purchases, {}))
    {
        ++_entries["purchase"];
        // A crate may fall in the same frame.
        if (!Take(_added, UnitOf(level)) && !Take(_added, LevelOf(level)))
            Fault(fmt::format("a unit of level {} was paid for and didn't come", level));
        // On a full board, a unit bought for diamonds replaces the least useful one. Free crates go first.
        Item old;
        if (!Take(_removed, Below(level), &old))
            continue;
        ++_entries["gave way"];
        const auto* crate = dynamic_cast<const UnitBoxSO*>(old.Record.Get());
        const auto isWorthLess = [&](const auto& entry) { return entry.second.Level < old.Level; };
        if (!(crate && crate->BoxQuality == FreeBox) && std::ranges::any_of(_before, isWorthLess))
            Fault(fmt::format("a {} of level {} gave way, although others were worth less",
                              old.IsBox ? "crate" : "unit", old.Level));
    }
}

void BoardLedger::BookGifts()
{
    for (int level : std::exchange(_gifts, {}))
    {
        ++_entries["gift"];
        if (!Take(_added, UnitOf(level)) && !Take(_added, LevelOf(level)))
            Fault(fmt::format("a unit of level {} was given and didn't come", level));
        Take(_removed, Below(level)); // it may replace a weaker unit
    }
}

// Units that are too far behind the best are raised in their slots.
void BoardLedger::BookRaisedUnits()
{
    const int lowest = _mode->SlotContentManager()->GetMinViableUnitLevel();
    std::erase_if(_removed, [&](const Item& old) {
        return old.Level < lowest && Take(_added, LevelOf(lowest)) && ++_entries["raised"];
    });
}

// Free crates arrive one at a time, in addition to those that were waiting for room. After an absence all
// that are due arrive together, but not while a video holds them back. The first auto-merge fills the board.
void BoardLedger::BookNewCrates()
{
    const bool hasAutoMerged = SaveData::AppData()->HasEverActivatedAutoMerge;
    _areCratesDue |= hasAutoMerged && !std::exchange(_hasAutoMerged, hasAutoMerged);
    const SlotsSO& slots = _mode->SaveData().Slots();
    const int waiting = slots.NumQueuedUnitBoxes() + slots.NumEnqueuedGoldCrates();
    const int delivered = std::max(std::exchange(_waitingCrates, waiting) - waiting, 0);
    const auto isBox = [](const Item& item) { return item.IsBox; };
    for (int level : std::exchange(_levelsOpenedOnLanding, {}))
        _cratesUsedOnLanding += Take(_added, UnitOf(level));
    int crates = std::exchange(_cratesUsedOnLanding, 0);
    if (crates > 1 + delivered && !_areCratesDue)
        Fault("a merge took more than there was");
    while ((crates < 1 + delivered || _areCratesDue) && Take(_added, isBox))
        ++crates;
    if (crates > 0)
        _areCratesDue = false;
    _entries["crate"] += crates;
}

void BoardLedger::BookConstruction()
{
    const SlotConstructionState state = DetermineCurrentState(*_mode);
    const bool isBuilding = state == SlotConstructionState::SlotConstructionInProgress ||
                            state == SlotConstructionState::SlotConstructionCompleted;
    if (!std::exchange(_isBuilding, isBuilding) && isBuilding)
        Expect(_mode->PrimaryCurrency(),
               -NextSlotPlaceholder::Config()
                    .GetSlotConstructionLevel(NextSlotPlaceholderVisual::CurrentSlotLevel())
                    .Cost(),
               "block");
}

void BoardLedger::CheckMoney()
{
    // Exact amounts are matched first.
    std::ranges::stable_sort(_expected, {},
                             [](const Booking& b) { return b.Difference.Max - b.Difference.Min; });
    std::erase_if(_expected, [&](const Booking& expected) {
        auto isMatch = [&](const Booking& change) {
            return change.Currency == expected.Currency &&
                   IsWithin(change.Difference.Min, expected.Difference.Min, expected.Difference.Max);
        };
        return Take(_changes, isMatch) && ++_entries[expected.Reason];
    });
    auto isOverdue = [](const Booking& b) { return Time::UnscaledNow() - b.Since > MaxDelay; };
    Booking late;
    while (Take(_expected, isOverdue, &late))
        Fault(fmt::format("{} of {} is not in the wallet", late.Reason, late.Difference.Min));
    while (Take(_changes, isOverdue, &late))
        Fault(fmt::format("the wallet changed by {} for no reason", late.Difference.Min));
}

// A short absence is paid immediately, as is a long one during a tutorial. Others are offered in a window,
// which adds them up until the player answers.
//
// The exact amount is the game's business. It must be at least the pay for driving through the first minutes,
// and at most the pay for driving all the time.
void BoardLedger::BookAbsence(double seconds)
{
    constexpr double FullyPaidSeconds = 180;
    Limits perSecond = _perSecondBeforeAbsence;
    if (perSecond.Min == 0 && seconds >= FullyPaidSeconds) // then the best unit drove
    {
        const double perSecondOfBestUnit = _mode->EarningArea()->GetEarningsPerSec(false);
        perSecond = {perSecondOfBestUnit, perSecondOfBestUnit * _boostBeforeAbsence};
    }
    const Limits amount{perSecond.Min * (std::min(seconds, FullyPaidSeconds) - ClockError),
                        perSecond.Max * (seconds + ClockError)};
    if (SaveData::AppData()->NumTimesOfflineEarningsPresented != _offersBeforeAbsence)
        _offers.push_back({seconds, amount});
    else if (!_offers.empty() && seconds >= FullyPaidSeconds && !game::IsAnyTutorialActive())
        _offers.back() = {_offers.back().Seconds + seconds,
                          {_offers.back().Amount.Min + amount.Min, _offers.back().Amount.Max + amount.Max}};
    else
        Expect(_mode->PrimaryCurrency(), amount, "absence");
}

void BoardLedger::OnOfflineClaim(EventOfflineEarningsClaimed& claim)
{
    Offer offer;
    if (!Take(
            _offers,
            [&](const Offer& o) { return std::abs(o.Seconds - claim.OfflineDurationSeconds) <= ClockError; },
            &offer))
        Fault("the earnings of an absence were claimed twice");
    const double factor = double(claim.RewardMultiplier) / PayoutParts;
    for (int i = 0; i < PayoutParts; ++i)
        Expect(_mode->PrimaryCurrency(), Limits{offer.Amount.Min * factor, offer.Amount.Max * factor},
               "night");
    if (int(claim.RewardMultiplier) == OfflineEarnings::Settings().DiamondMultiplier)
        ExpectDiamondsSpent(OfflineEarnings::Settings().DiamondCost);
}

void BoardLedger::RecordPrices()
{
    _arePricesStale = false;
    const Economy& economy = _mode->Economy();
    for (int level = 1; level <= economy.CurrentLastUnitLevelDiscovered(); ++level)
    {
        _coinPrices[level] = economy.GetUnitCoinPrice(level).Value;
        _diamondPrices[level] = economy.GetUnitDiamondPrice(level).Value;
        _refunds[level] = economy.GetUnitRefund(level).Value;
    }
}

} // namespace played
