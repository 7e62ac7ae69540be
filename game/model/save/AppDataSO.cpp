#include "game/model/save/AppDataSO.h"

#include "engine/core/Time.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/timers/TimerManager.h"

namespace game
{
namespace
{

constexpr const char* UnnamedPlayer = "Player_"; // what older versions saved
constexpr int GuestNumberMin = 100000;
constexpr int GuestNumberEnd = 999999;

template <class Map>
auto ValueOr(const Map& map, const std::string& key, typename Map::mapped_type fallback)
{
    auto found = map.find(key);
    return found == map.end() ? fallback : found->second;
}

std::optional<DateTime> TimeIn(const OrderedMap<std::string, DateTime>& times, const std::string& key)
{
    auto found = times.find(key);
    return found == times.end() ? std::nullopt : std::optional(found->second);
}

} // namespace

void MysteryBoxRecordsEntry::Describe(TypeBuilder<MysteryBoxRecordsEntry>& type)
{
    type.Field("RewardType", &MysteryBoxRecordsEntry::RewardType)
        .Field("Amount", &MysteryBoxRecordsEntry::Amount);
}

void CrossPromotionCooldownRecordEntry::Describe(TypeBuilder<CrossPromotionCooldownRecordEntry>& type)
{
    using Entry = CrossPromotionCooldownRecordEntry;
    type.Field("AppPackageName", &Entry::AppPackageName)
        .Field("LastShow", &Entry::LastShow)
        .Field("IsRewardPending", &Entry::IsRewardPending)
        .Field("PromisedReward", &Entry::PromisedReward)
        .Field("Context", &Entry::Context)
        .Field("AppIsAlreadyDownloaded", &Entry::AppIsAlreadyRewarded)
        .Field("TargetGameID", &Entry::TargetGameID)
        .Field("VideoID", &Entry::VideoID)
        .Field("TaglineID", &Entry::TaglineID)
        .Field("TriggerType", &Entry::TriggerType);
}

void FeatureAlertData::Describe(TypeBuilder<FeatureAlertData>& type)
{
    type.Field("_lastVisitTime", &FeatureAlertData::LastVisitTime)
        .Field("_lastAlertTime", &FeatureAlertData::LastAlertTime)
        .Field("_lastAlertSeenTime", &FeatureAlertData::LastAlertSeenTime)
        .Field("_lastAlertNumber", &FeatureAlertData::LastAlertNumber)
        .Field("_numTimesVisited", &FeatureAlertData::NumTimesVisited);
}

void EngagementTimeSO::Describe(TypeBuilder<EngagementTimeSO>& type)
{
    type.Field("rec", &EngagementTimeSO::RecordedTimeSeconds)
        .Field("s", &EngagementTimeSO::TrackingStartTimestamp)
        .Field("fs", &EngagementTimeSO::_firstTrackingStart)
        .Field("r", &EngagementTimeSO::LastKnownRetentionDay);
}

std::optional<int64_t> EngagementTimeSO::FirstTrackingStartTimestamp() const
{
    return _firstTrackingStart == 0 ? std::nullopt : std::optional(_firstTrackingStart);
}

void AppDataSO::Describe(TypeBuilder<AppDataSO>& type)
{
    using Self = AppDataSO;
    type.Field("_playerName", &Self::_playerName)
        .Field("_dromUserID", &Self::DromUserID)
        .Field("_rateAppShown", &Self::RateAppShown)
        .Field("_rateAppPostponedUntilLvl", &Self::RateAppPostponedUntilLvl)
        .Field("city_name", &Self::_cityName)
        .Field("_prestige_window_opened_before", &Self::PrestigeWindowOpenedBefore)
        .Field("_city_opened_before", &Self::CityOpenedBefore)
        .Field("_town_opened_before", &Self::TownOpenedBefore)
        .Field("_prestige_rank", &Self::PrestigeRank)
        .Field("prstgT", &Self::LastPrestigeUnlockTime)
        .Field("mystAds", &Self::TotalMysteryBoxAdsWatched)
        .Field("boostBoxWeightByBonusTypes", &Self::BoostBoxWeightByBonusTypes)
        .Field("boostBoxAccumulatedPityByBonusType", &Self::BoostBoxAccumulatedPityByBonusType)
        .Field("_currentSubMysteryBoxOpenedIndex", &Self::SubMysteryBoxIndexToOpenNext)
        .Field("_currentAmountOfMysteryBoxKeys", &Self::CurrentAmountOfMysteryBoxKeys)
        .Field("_latestRecordedMysteryRewards", &Self::LatestRecordedMysteryRewards)
        .Field("mbLG", &Self::_mysteryBoxUnitLevel)
        .Field("_vibrationsEnabled", &Self::VibrationsEnabled)
        .Field("_musicEnabled", &Self::MusicEnabled)
        .Field("_soundsEnabled", &Self::SoundsEnabled)
        .Field("_lowFPSModeEnabled", &Self::LowFPSModeEnabled)
        .Field("_autoLogin", &Self::AutoLogin)
        .Field("_crossPromoCooldownRewarded", &Self::CrossPromoCooldownRewarded)
        .Field("_crossPromoCooldownInterstitial", &Self::CrossPromoCooldownInterstitial)
        .Field("_crossPromoCooldownPopup", &Self::CrossPromoCooldownPopup)
        .Field("_numRewardedAdsWatched", &Self::NumRewardedAdsWatched)
        .Field("interADs", &Self::NumInterstitialAdsWatched)
        .Field("offlineCount", &Self::NumTimesOfflineEarningsPresented)
        .Field("_crossPromotionCooldownRecord", &Self::_crossPromotions)
        .Field("cpBtn", &Self::CrossPromoButtonPackageIndex)
        .Field("cpBtnExp", &Self::CrossPromoButtonExposureStart)
        .Field("cpVid", &Self::CrossPromoVidPackageIndex)
        .Field("cpVidExp", &Self::CrossPromoVidExposureStart)
        .Field("_lastFeatureVisitDict", &Self::_featureVisits)
        .Field("spec_bgt_ts", &Self::_offersBoughtAt)
        .Field("spec_bgt", &Self::_offersBought)
        .Field("spec_sta", &Self::_offersStarted)
        .Field("spec_pr", &Self::SpecialOfferLastCatchUpAtPrestigeRank)
        .Field("spec_show", &Self::_offersShownAt)
        .Field("spec_last", &Self::LastShownSpecialOfferTime)
        .Field("_appOpenCount", &Self::AppOpenCount)
        .Field("_auto", &Self::HasEverActivatedAutoMerge)
        .Field("_autoTimer", &Self::AutoHandRemainingTime)
        .Field("_avatar", &Self::_avatar)
        .Field("EnTime", &Self::EngagementTimeSO)
        .Field("smLo", &Self::IsUserTrackedBySmartLook)
        .Field("smS", &Self::NumSessionsRecordedBySmartLook)
        .Field("TutFlags", &Self::_tutorialFlags)
        .Field("tutSlotUnlck", &Self::NumTimesSlotUnlockTutorialShown)
        .Field("_isLegacyUser", &Self::IsLegacyUser)
        .Field("_playedVersions", &Self::_playedVersions);
}

// The members' initial values are the defaults, and the record is never reset during a run.
void AppDataSO::WriteDefaults() {}

const std::string& AppDataSO::PlayerName()
{
    if (_playerName.empty() || _playerName == UnnamedPlayer)
    {
        _playerName = "Guest" + std::to_string(RandomHelper::RandomRange(GuestNumberMin, GuestNumberEnd));
        SetDirty(DirtyFlag::OnApplicationPause);
    }
    return _playerName;
}

void AppDataSO::SetPlayerName(std::string name)
{
    _playerName = std::move(name);
    SetDirty(DirtyFlag::OnEndOfFrame);
    SignalPlayerNameChanged.Dispatch();
}

void AppDataSO::SetCityName(std::string name)
{
    _cityName = std::move(name);
    SetDirty(DirtyFlag::OnEndOfFrame);
    SignalCityNameChanged.Dispatch();
}

void AppDataSO::SetAvatarType(game::AvatarType avatar)
{
    if (avatar == _avatar)
        return;
    _avatar = avatar;
    SetDirty(DirtyFlag::OnEndOfFrame);
    if (Ref<EventAggregator> events = AGame::Service<EventAggregator>())
        events->Trigger(EventAvatarChanged(avatar));
}

// ---- Versions -----------------------------------------------------------------------------------

bool AppDataSO::TryRegisterPlayedVersion(const Version& version)
{
    if (HasPlayedVersion(version))
        return false;
    _playedVersions.push_back(version);
    SetDirty(DirtyFlag::OnEndOfFrame);
    return true;
}

bool AppDataSO::HasPlayedVersion(const Version& version) const
{
    return std::ranges::find(_playedVersions, version) != _playedVersions.end();
}

bool AppDataSO::HasPlayedVersion(const Version& version, Version::Category lowestTested) const
{
    return std::ranges::any_of(
        _playedVersions, [&](const Version& played) { return played.CompareTo(version, lowestTested) == 0; });
}

bool AppDataSO::HasPlayedVersionSatisfying(const Func<bool, const Version&>& predicate) const
{
    return std::ranges::any_of(_playedVersions, [&](const Version& played) { return predicate(played); });
}

// ---- Boxes and promotions -----------------------------------------------------------------------

const MysteryBoxRecordsEntry& AppDataSO::RecordMysteryBoxReward(const MysteryBoxRecordsEntry& entry,
                                                                int level, int currentUnitLevel)
{
    if (level < 0 || level >= MysteryBoxLevels)
        throw ArgumentOutOfRange("level", std::to_string(level));
    _mysteryBoxUnitLevel = currentUnitLevel;
    LatestRecordedMysteryRewards.Edit([&](auto& rewards) { rewards[size_t(level)] = entry; });
    return *LatestRecordedMysteryRewards.Get()[size_t(level)];
}

CrossPromotionCooldownRecordEntry&
AppDataSO::GetCrossPromoCooldownRecordEntry(const std::string& appPackageName)
{
    CrossPromotionCooldownRecordEntry& entry = _crossPromotions[appPackageName];
    entry.AppPackageName = appPackageName;
    return entry;
}

void AppDataSO::RecordCrossPromoCooldown(const std::string& appPackageName)
{
    GetCrossPromoCooldownRecordEntry(appPackageName).LastShow = Time::LocalNow();
    SetDirty(DirtyFlag::OnEndOfFrame);
}

void AppDataSO::FlagCrossPromoEntryAsRewardPending(const std::string& appPackageName, std::string context,
                                                   std::string targetGameId, std::string videoId,
                                                   std::string taglineId, std::string triggerType,
                                                   CurrencyAmount promisedReward)
{
    CrossPromotionCooldownRecordEntry& entry = GetCrossPromoCooldownRecordEntry(appPackageName);
    entry.IsRewardPending = true;
    entry.Context = std::move(context);
    entry.TargetGameID = std::move(targetGameId);
    entry.VideoID = std::move(videoId);
    entry.TaglineID = std::move(taglineId);
    entry.TriggerType = std::move(triggerType);
    entry.PromisedReward = promisedReward;
    SetDirty(DirtyFlag::OnEndOfFrame);
}

std::string AppDataSO::FlagCrossPromoEntryAsAlreadyRewarded(const std::string& appPackageName)
{
    CrossPromotionCooldownRecordEntry& entry = GetCrossPromoCooldownRecordEntry(appPackageName);
    entry.PromisedReward.reset();
    entry.IsRewardPending = false;
    entry.AppIsAlreadyRewarded = true;
    SetDirty(DirtyFlag::OnEndOfFrame);
    return entry.Context;
}

// ---- Features and offers ------------------------------------------------------------------------

FeatureAlertData& AppDataSO::GetFeatureVisitData(const std::string& featureId)
{
    return _featureVisits[featureId];
}

void AppDataSO::RecordFeatureVisit(const std::string& featureId)
{
    FeatureAlertData& feature = GetFeatureVisitData(featureId);
    ++feature.NumTimesVisited;
    feature.LastVisitTime = TimerManager::Now();
    SetDirty(DirtyFlag::OnApplicationPause);
    SignalFeatureVisited.Dispatch(featureId);
}

std::optional<DateTime> AppDataSO::GetSpecialOfferLastBoughtTime(const std::string& offerId) const
{
    return TimeIn(_offersBoughtAt, offerId);
}

std::optional<DateTime> AppDataSO::GetSpecialOfferLastShownTime(const std::string& offerId) const
{
    return TimeIn(_offersShownAt, offerId);
}

int AppDataSO::GetNumTimesSpecialOfferBought(const std::string& offerId) const
{
    return ValueOr(_offersBought, offerId, 0);
}

int AppDataSO::GetNumTimesSpecialOfferStarted(const std::string& offerId) const
{
    return ValueOr(_offersStarted, offerId, 0);
}

int AppDataSO::GetTotalTimesSpecialOfferBought() const
{
    int total = 0;
    for (const auto& [offer, count] : _offersBought)
        total += count;
    return total;
}

void AppDataSO::RegisterSpecialOfferBought(const std::string& offerId)
{
    _offersBoughtAt[offerId] = TimerManager::Now();
    ++_offersBought[offerId];
    SetDirty(DirtyFlag::OnEndOfFrame);
}

void AppDataSO::RegisterSpecialOfferStarted(const std::string& offerId)
{
    ++_offersStarted[offerId];
    SetDirty(DirtyFlag::OnEndOfFrame);
}

void AppDataSO::RegisterSpecialOfferShown(const std::string& offerId)
{
    _offersShownAt[offerId] = TimerManager::Now();
    LastShownSpecialOfferTime = TimerManager::Now();
}

// ---- Tutorials ----------------------------------------------------------------------------------

bool AppDataSO::IsTutorialFlagCompleted(const std::string& flag) const
{
    return _tutorialFlags && std::ranges::find(*_tutorialFlags, flag) != _tutorialFlags->end();
}

void AppDataSO::SetTutorialFlagCompleted(const std::string& flag, bool completed)
{
    if (completed && IsTutorialFlagCompleted(flag))
        return;
    if (!_tutorialFlags)
        _tutorialFlags.emplace();
    if (completed)
        _tutorialFlags->push_back(flag);
    else
        std::erase(*_tutorialFlags, flag);
    SetDirty(DirtyFlag::OnEndOfFrame);
}

void AppDataSO::ClearAllTutorialFlags()
{
    if (_tutorialFlags)
        _tutorialFlags->clear();
    SetDirty(DirtyFlag::OnEndOfFrame);
}

} // namespace game
