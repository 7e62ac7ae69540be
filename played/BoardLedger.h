#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "game/board/drag/SlotInteractionManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/model/events/WheelEvents.h"
#include "game/track/ABaseEarningArea.h"
#include "game/track/OfflineEarnings.h"

namespace game
{
struct EventQuestClaimed;
struct EventFreeGemsClaimResult;
struct EventSpecialOfferResult;
class UnitBoxController;
} // namespace game

namespace played
{

using namespace game;

// Keeps its own books of the board and the wallet while the game runs. Every unit that comes or goes and
// every coin must have a reason, and after each frame records, slots and track must agree.
class BoardLedger : public Tracked
{
public:
    BoardLedger(); // of the current mode

    void CheckFrame();
    // What was wrong, in order. After a fault the books continue from the actual state.
    const std::vector<std::string>& Faults() const { return _faults; }
    // How often each kind of entry was booked: a run that never sold anything proves nothing about sales.
    const std::map<std::string, int>& Entries() const { return _entries; }

private:
    struct Item
    {
        Ref<ASlotItemSO> Record; // kept alive, so that its address isn't reused
        int Level;
        bool IsBox;
    };
    using Board = std::map<const ASlotItemSO*, Item>;
    struct Limits
    {
        double Min = 0, Max = 0;
    };
    // Reasons and changes come in any order, at most a moment apart.
    struct Booking
    {
        CurrencyID Currency;
        Limits Difference;
        std::string Reason;
        double Since; // on the clock of Time::UnscaledNow
    };

    // Made in a window after a long absence.
    struct Offer
    {
        double Seconds;
        Limits Amount;
    };

    void OnMerge(int newLevel) { _merges.push_back(newLevel); }
    void OnPurchase(int level, int boxType, CurrencyAmount price);
    void OnGift(int level, int) { _gifts.push_back(level); }
    void OnCrateOpened(UnitBoxController& crate, bool);
    void OnLap(EarningUnit& unit, EarningLap lap);
    void OnGuest(CurrencyAmount gift);
    void OnLevelReward(int level, OrderedMap<std::string, double>);
    void OnUpgrade(UpgradeType type, int level);
    void OnUpgradePaid(EventShopUpgradePurchase& paid);
    void OnPotion(EventTimePotionBought& bought) { ExpectDiamondsSpent(bought.GemsSpent); }
    void OnTimeSkipped(EventTimePotionClaimed& skipped)
    {
        Expect(skipped.Currency.ID, skipped.Currency.Value, "time skipped");
    }
    void OnUpgradeOffer(EventFreeUpgradeResult& offer) { ExpectDiamondsSpent(offer.GemsSpent.value_or(0)); }
    void OnSpeedUp(EventSpeedUpActivated& bought) { ExpectDiamondsSpent(bought.GemsSpent); }
    void OnBonus(EventBoostBoxResult& bonus)
    {
        ExpectDiamondsSpent(bonus.GemsSpent.value_or(0));
        ++_entries["bonus"];
    }
    // Once the video has been watched, its window can only be closed by taking the diamonds.
    void OnCodeChest(EventCodeBoxResult& chest)
    {
        if (chest.AdWatched.value_or(false))
            Expect(CurrencyID::Diamonds, chest.GemsOffered, "code chest");
    }
    template <class Event>
    void OnOtherGameTried(Event& event)
    {
        Expect(CurrencyID::Diamonds, event.GemReward, "other game");
    }
    void OnOfflineClaim(EventOfflineEarningsClaimed& claim);
    void OnQuestClaim(EventQuestClaimed& claim);
    void OnFreeGems(EventFreeGemsClaimResult& claim);
    void OnBigSale(EventBigSaleResult& sale);
    void OnSpecialOffer(EventSpecialOfferResult& offer);
    void OnWheelSpin(EventLuckyWheelSpin& spin);
    void OnSmallBox(EventMysterySubBoxOpened& box);
    void OnBigBox(EventFinalMysteryBoxOpened& box);
    void OnWalletChange(CurrencyID currency, double amount, double difference, glm::vec3);

    void CheckSlots();
    void CheckUnits();
    void BookOpenedCrates();
    void BookMerges();
    void BookPurchases();
    void BookGifts();
    void BookRaisedUnits();
    void BookNewCrates();
    void BookConstruction();
    void CheckMoney();
    void OnPause(bool isPaused);
    void BookAbsence(double seconds);
    Board ReadBoard() const;
    void RecordPrices();
    void Expect(CurrencyID currency, double difference, const std::string& reason)
    {
        Expect(currency, Limits{difference, difference}, reason);
    }
    void Expect(CurrencyID currency, Limits difference, const std::string& reason);
    void ExpectDiamondsSpent(double diamonds) { Expect(CurrencyID::Diamonds, -diamonds, "diamonds spent"); }
    void Fault(const std::string& description);

    Ref<GameMode> _mode;
    Board _before;
    std::map<int, double> _coinPrices, _diamondPrices, _refunds; // before this frame, by level
    bool _arePricesStale = false;
    std::vector<Item> _added, _removed;           // in this frame, still without a reason
    std::vector<int> _merges, _purchases, _gifts; // in this frame: the new units' levels
    std::vector<Booking> _expected, _changes;
    int _waitingCrates = 0;       // until there is room on the board
    bool _areCratesDue = false;   // several may come together
    int _cratesUsedOnLanding = 0; // opened or merged in the frame in which they fell
    std::vector<int> _levelsOpenedOnLanding;
    bool _hasAutoMerged = false;
    bool _isBuilding = false; // the next slot is under construction
    DateTime _leftAt;
    double _absenceSeconds = 0;     // of the absence that has just ended
    Limits _perSecondBeforeAbsence; // without temporary boosts, and with them
    double _boostBeforeAbsence = 1; // known even if no unit was driving
    int _offersBeforeAbsence = 0;   // how many had been presented
    std::vector<Offer> _offers;
    std::set<UpgradeType> _paidUpgrades; // not finished yet
    std::vector<std::string> _faults;
    std::map<std::string, int> _entries;
};

} // namespace played
