#pragma once

#include <array>
#include <optional>

#include "engine/base/DateTime.h"
#include "engine/core/Signal.h"
#include "framework/core/EventAggregator.h"
#include "framework/core/versions/Version.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "game/model/save/BonusType.h"
#include "game/model/save/Saved.h"

namespace game
{

enum class AvatarType
{
    Male = 0,
    Female = 1
};

enum class RewardType // of the mystery box
{
    TimeSkip = 0,
    Diamonds = 1,
    TownTools = 2,
    Cars = 3,
    SpeedUp = 4,
    Unit = 5,
    EarningsMultiplier = 6
};

struct EventAvatarChanged : IEvent
{
    explicit EventAvatarChanged(AvatarType avatar) : NewAvatar(avatar) {}
    AvatarType NewAvatar;
};

struct MysteryBoxRecordsEntry
{
    static void Describe(TypeBuilder<MysteryBoxRecordsEntry>& type);

    game::RewardType RewardType = game::RewardType::TimeSkip;
    double Amount = 0;
};

// One promoted app: when it was shown last, and the reward promised for installing it.
struct CrossPromotionCooldownRecordEntry
{
    static void Describe(TypeBuilder<CrossPromotionCooldownRecordEntry>& type);

    std::string AppPackageName;
    DateTime LastShow = DateTime::Min();
    bool IsRewardPending = false;
    std::optional<CurrencyAmount> PromisedReward;
    std::string Context;
    bool AppIsAlreadyRewarded = false;
    std::string TargetGameID, VideoID, TaglineID, TriggerType;
};

// What the player has seen of one feature, which decides on its badge. Times are UTC.
struct FeatureAlertData
{
    static void Describe(TypeBuilder<FeatureAlertData>& type);

    std::optional<DateTime> LastVisitTime, LastAlertTime, LastAlertSeenTime;
    int LastAlertNumber = 0;
    int NumTimesVisited = 0;
};

// How long the player has played. Timestamps are seconds since the tracker's epoch; the code that changes
// them must save the app's record.
struct EngagementTimeSO
{
    static void Describe(TypeBuilder<EngagementTimeSO>& type);

    std::optional<int64_t> FirstTrackingStartTimestamp() const;
    void SetFirstTrackingStartTimestamp(std::optional<int64_t> timestamp)
    {
        _firstTrackingStart = timestamp.value_or(0);
    }

    int64_t RecordedTimeSeconds = 0;
    int64_t TrackingStartTimestamp = 0; // of the current measurement; -1 or 0 if there is none
    int LastKnownRetentionDay = 0;

private:
    int64_t _firstTrackingStart = 0; // 0 if there is none
};

// Everything about the player and this installation that doesn't belong to one game mode. Each feature
// owns the meaning of its members.
class AppDataSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<AppDataSO>& type);

    // A player without a name gets one: "Guest" and six digits.
    const std::string& PlayerName();
    void SetPlayerName(std::string name);
    const std::string& CityName() const { return _cityName; }
    void SetCityName(std::string name);
    game::AvatarType AvatarType() const { return _avatar; }
    void SetAvatarType(game::AvatarType avatar);

    Saved<std::string> DromUserID{this};

    // Settings
    Saved<bool> VibrationsEnabled{this, false};
    Saved<bool> MusicEnabled{this, true};
    Saved<bool> SoundsEnabled{this, true};
    Saved<bool> LowFPSModeEnabled{this, false};
    int TargetFps() const { return LowFPSModeEnabled ? 30 : 60; }
    Saved<bool> AutoLogin{this};

    // Starts, versions, time played
    Saved<int> AppOpenCount{this};
    Saved<bool> IsLegacyUser{this}; // started before played versions were recorded
    const std::vector<Version>& PlayedVersions() const { return _playedVersions; }
    bool TryRegisterPlayedVersion(const Version& version);
    bool HasPlayedVersion(const Version& version) const;
    bool HasPlayedVersion(const Version& version, Version::Category lowestTested) const;
    bool HasPlayedVersionSatisfying(const Func<bool, const Version&>& predicate) const;
    game::EngagementTimeSO EngagementTimeSO;

    // Asking for a rating
    Saved<bool> RateAppShown{this};
    Saved<int> RateAppPostponedUntilLvl{this};

    // Town and prestige
    Saved<bool> PrestigeWindowOpenedBefore{this};
    Saved<bool> CityOpenedBefore{this};
    Saved<bool> TownOpenedBefore{this};
    Saved<int> PrestigeRank{this};
    Saved<std::optional<int64_t>> LastPrestigeUnlockTime{this, 0};

    // Ads
    Saved<int> NumRewardedAdsWatched{this};
    Saved<int> NumInterstitialAdsWatched{this};
    Saved<int> NumTimesOfflineEarningsPresented{this};

    // Boxes
    Saved<OrderedMap<BonusType, int>> BoostBoxWeightByBonusTypes{this};
    Saved<OrderedMap<BonusType, std::optional<int>>> BoostBoxAccumulatedPityByBonusType{this};
    Saved<int> TotalMysteryBoxAdsWatched{this};
    Saved<int> SubMysteryBoxIndexToOpenNext{this};
    Saved<int> CurrentAmountOfMysteryBoxKeys{this};
    static constexpr int MysteryBoxLevels = 6;
    Saved<std::array<std::optional<MysteryBoxRecordsEntry>, MysteryBoxLevels>> LatestRecordedMysteryRewards{
        this};
    int MysteryBoxLastGeneratedAtUnitLevel() const { return _mysteryBoxUnitLevel; }
    const MysteryBoxRecordsEntry& RecordMysteryBoxReward(const MysteryBoxRecordsEntry& entry, int level,
                                                         int currentUnitLevel);

    // Promoting other games
    Saved<int> CrossPromoCooldownRewarded{this};
    Saved<int> CrossPromoCooldownInterstitial{this};
    Saved<int> CrossPromoCooldownPopup{this};
    Saved<int> CrossPromoButtonPackageIndex{this, -1};
    Saved<DateTime> CrossPromoButtonExposureStart{this, DateTime::Min()};
    Saved<int> CrossPromoVidPackageIndex{this, -1};
    Saved<DateTime> CrossPromoVidExposureStart{this, DateTime::Min()};
    const OrderedMap<std::string, CrossPromotionCooldownRecordEntry>& CrossPromotionCooldownRecords() const
    {
        return _crossPromotions;
    }
    CrossPromotionCooldownRecordEntry& GetCrossPromoCooldownRecordEntry(const std::string& appPackageName);
    void RecordCrossPromoCooldown(const std::string& appPackageName);
    void FlagCrossPromoEntryAsRewardPending(const std::string& appPackageName, std::string context,
                                            std::string targetGameId, std::string videoId,
                                            std::string taglineId, std::string triggerType,
                                            CurrencyAmount promisedReward);
    // Returns the context in which the reward was promised.
    std::string FlagCrossPromoEntryAsAlreadyRewarded(const std::string& appPackageName);

    // Features and their badges
    FeatureAlertData& GetFeatureVisitData(const std::string& featureId);
    void RecordFeatureVisit(const std::string& featureId);

    // Special offers; times are UTC
    std::optional<DateTime> GetSpecialOfferLastBoughtTime(const std::string& offerId) const;
    std::optional<DateTime> GetSpecialOfferLastShownTime(const std::string& offerId) const;
    int GetNumTimesSpecialOfferBought(const std::string& offerId) const;
    int GetNumTimesSpecialOfferStarted(const std::string& offerId) const;
    int GetTotalTimesSpecialOfferBought() const;
    void RegisterSpecialOfferBought(const std::string& offerId);
    void RegisterSpecialOfferStarted(const std::string& offerId);
    void RegisterSpecialOfferShown(const std::string& offerId);
    Saved<int> SpecialOfferLastCatchUpAtPrestigeRank{this};
    Saved<std::optional<DateTime>> LastShownSpecialOfferTime{this};

    // Guidance
    Saved<bool> HasEverActivatedAutoMerge{this};
    Saved<std::optional<double>> AutoHandRemainingTime{this}; // seconds
    Saved<int> NumTimesSlotUnlockTutorialShown{this};
    bool IsTutorialFlagCompleted(const std::string& flag) const;
    void SetTutorialFlagCompleted(const std::string& flag, bool completed);
    void ClearAllTutorialFlags();

    Saved<std::optional<bool>> IsUserTrackedBySmartLook{this};
    Saved<int> NumSessionsRecordedBySmartLook{this};

    Signal<> SignalPlayerNameChanged, SignalCityNameChanged;
    Signal<const std::string&> SignalFeatureVisited; // with the feature's id

    void WriteDefaults() override;

private:
    std::string _playerName;
    std::string _cityName = "MyCity";
    game::AvatarType _avatar = game::AvatarType::Male;
    std::vector<Version> _playedVersions;
    int _mysteryBoxUnitLevel = 0;
    OrderedMap<std::string, CrossPromotionCooldownRecordEntry> _crossPromotions;
    OrderedMap<std::string, FeatureAlertData> _featureVisits;
    OrderedMap<std::string, DateTime> _offersBoughtAt, _offersShownAt;
    OrderedMap<std::string, int> _offersBought, _offersStarted;
    std::optional<std::vector<std::string>> _tutorialFlags;
};

} // namespace game
