#pragma once

#include "game/meta/quests/AQuestDefinition.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/model/events/PlayerLevelEvents.h"
#include "game/model/events/QuestEvents.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/WheelEvents.h"
#include "game/model/tutorials/TutorialFlag.h"
#include "game/shell/mode/GameModeDefinition.h"

// Quests about upgrades, levels, videos, the wheel, and quests themselves.
namespace game
{

// ---- Upgrades -----------------------------------------------------------------------------------

class AQuestPurchaseUpgrades : public AEventBasedQuestDefinition<EventShopUpgradePurchase>
{
public:
    static void Describe(TypeBuilder<AQuestPurchaseUpgrades>& type);

    double MaxExpectedTimeUntilAffordable = 300; // seconds

    bool HasRedirect() const override { return true; }
    void Redirect() override;

protected:
    static bool IsUpgradeDefined(UpgradeType type);
    static bool CanBeBoughtAgain(UpgradeType type); // now, or when the level being built is ready
    // Based on what the newest unit earns.
    bool IsUpgradeExpectedToBeAffordableSoon(UpgradeType type) const;
};

class QuestPurchaseUpgrades : public AQuestPurchaseUpgrades
{
public:
    bool IsViable() const override;
    bool HasLapsed() const override;
};

class QuestPurchaseSpecificUpgradeDefinition : public AQuestPurchaseUpgrades
{
public:
    static void Describe(TypeBuilder<QuestPurchaseSpecificUpgradeDefinition>& type);

    game::UpgradeType UpgradeType{}; // none

    bool IsViable() const override;
    bool IsValid() const override { return IsUpgradeDefined(UpgradeType); }
    bool HasLapsed() const override { return !CanBeBoughtAgain(UpgradeType); }

protected:
    void OnEventTriggered(EventShopUpgradePurchase& event) override;
};

// ---- Levels, videos, the wheel ------------------------------------------------------------------

class QuestReachNextXPLevelDefinition : public AEventBasedQuestDefinition<EventProfileLvlIncreased>
{
public:
    static void Describe(TypeBuilder<QuestReachNextXPLevelDefinition>& type);

    int ApproxMaxMergeCountNeeded = 25; // to the next level; not offered if it takes more

    bool IsViable() const override;
    bool HasRedirect() const override { return false; }
};

class QuestWatchVideosDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override { return true; }
    bool HasRedirect() const override { return false; }
    bool HasWatchAdButton() const override { return true; }

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;

private:
    void OnVideoCompleted(std::string) { IncrementSignal.Dispatch(); }
};

class QuestSpinLuckyWheelDefinition : public AEventBasedQuestDefinition<EventLuckyWheelSpinFinished>
{
public:
    bool IsViable() const override;
    bool HasRedirect() const override { return true; }
    void Redirect() override;
};

// Counted as soon as the change to the event begins.
class QuestVisitEventDefinition : public AQuestDefinition
{
public:
    static void Describe(TypeBuilder<QuestVisitEventDefinition>& type);

    Ref<GameModeDefinition> Event;
    int MinEventSecondsRemaining = 1200; // not offered if there is less

    bool IsViable() const override;
    bool HasLapsed() const override;
    bool HasRedirect() const override { return IsEventRunning(); }
    void Redirect() override;

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;

private:
    static bool AreEventsOpen();
    bool IsEventRunning() const;
    void OnGameModeStartChanging(GameModeDefinition* mode);
};

// ---- Quests about quests ------------------------------------------------------------------------

class QuestCompleteQuests : public AEventBasedQuestDefinition<EventQuestCompleted>
{
public:
    bool IsViable() const override { return true; }
    bool HasRedirect() const override { return false; }

protected:
    void OnEventTriggered(EventQuestCompleted& event) override;
};

// Finished as soon as it is received, and offered once per player: for their first claim.
class QuestUnlockQuests : public AQuestDefinition
{
public:
    static void Describe(TypeBuilder<QuestUnlockQuests>& type);

    Ref<TutorialFlag> FlagQuestReceived;

    bool IsViable() const override;
    bool HasRedirect() const override { return false; }
    bool SuppressQuestCompletedPopUp() const override { return true; }
    void OnActivated() override;

protected:
    void InitializeInternal() override {}
    void TerminateInternal() override {}
};

// ---- Never offered ------------------------------------------------------------------------------

class QuestResetGameProgress : public APrestigeRelatedQuestDefinition
{
};

class QuestShareNewUnitDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override { return false; }
    bool IsValid() const override { return false; }
    bool HasRedirect() const override { return false; }

protected:
    void InitializeInternal() override {}
    void TerminateInternal() override {}
};

} // namespace game
