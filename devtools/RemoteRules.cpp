#include "devtools/RemoteRules.h"

#include <algorithm>
#include <map>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/content/ContentFiles.h"
#include "engine/content/ContentReading.h"
#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/remote/RequestedRemoteValues.h"
#include "framework/data/rewards/RewardPool.h"
#include "framework/data/values/SerializableTime.h"
#include "game/board/bonus/ABonusManager.h"
#include "game/board/bonus/BoostBoxBonusManager.h"
#include "game/board/boxes/ChestSpawnController.h"
#include "game/board/slots/SlotConstructionConfig.h"
#include "game/economy_ui/buying/BigSaleOfferManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/meta/crosspromo/CrossPromoButtonController.h"
#include "game/meta/crosspromo/CrossPromoVid.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"
#include "game/meta/mystery/MysteryBoxManager.h"
#include "game/meta/offers/SpecialOffersConfig.h"
#include "game/meta/rewards/RewardFactory.h"
#include "game/meta/rewards/ShopFreeGems.h"
#include "game/model/economy/LevelTables.h"
#include "game/model/economy/RandomUnitDefinition.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/alerts/AlertHintGroup.h"
#include "game/shell/unlocks/FeatureManager.h"
#include "game/skins/MultiTemplates.h"
#include "game/track/OfflineEarnings.h"

namespace devtools
{
namespace
{

using namespace game;

template <class T>
void CheckKind(const Json& json)
{
    T record{};
    ContentReading reading;
    reading.Form = DataForm::Save;
    reading.Converters = &velk::JsonDataStorageUtils::GetJsonSerializer().Converters();
    if (!ValueTypeOf<T>().Read(json, &record, reading))
        ContentFiles::Report(json, "expected " + ValueTypeOf<T>().Name());
}

using BoxLevels = OrderedMap<std::string, std::vector<RandomUnitDefinition>>; // "free" and "golden"
using ByMode = OrderedMap<std::string, float>;

// Every value that the game asks the server for, with a check of its type.
const std::vector<std::pair<std::string, void (*)(const Json& json)>>& RemoteValues()
{
    static const std::vector<std::pair<std::string, void (*)(const Json& json)>> values{
        {"ads_per_day", &CheckKind<velk::RegeneratingCurrencyConfig>},
        {"allow_drag_units_on_track", &CheckKind<bool>},
        {"allow_manual_speed_boosting", &CheckKind<bool>},
        {"allow_merge_into_box", &CheckKind<bool>},
        {"allow_merge_tolerance_assist", &CheckKind<bool>},
        {"allow_merge_units_on_track", &CheckKind<bool>},
        {"allow_mysterybox_coin_reward_refresh", &CheckKind<bool>},
        {"allow_overwrite_low_units", &CheckKind<bool>},
        {"allow_quest_coin_reward_refresh", &CheckKind<bool>},
        {"allow_send_to_earn_tolerance_assist", &CheckKind<bool>},
        {"allow_skip_merge_anim", &CheckKind<bool>},
        {"auto_merge", &CheckKind<AutoMergeConfig>},
        {"backgrounds_config_v2", &CheckKind<MultiTemplatesGlobalConfig>},
        {"banner_min_lvl", &CheckKind<int>},
        {"big_sale_config", &CheckKind<BigSaleConfig>},
        {"boost_box", &CheckKind<BoostBoxConfig>},
        {"boost_box_bonus_types_with_weight", &CheckKind<std::vector<BonusTypeWithWeight>>},
        {"box_levels", &CheckKind<BoxLevels>},
        {"chest_manager", &CheckKind<ChestManagerConfig>},
        {"code_box_reward", &CheckKind<ConfigRewardDefinition>},
        {"cross_promo_ad_cooldown_in_seconds", &CheckKind<int>},
        {"cross_promo_button", &CheckKind<CrossPromoButtonConfig>},
        {"cross_promo_cooldown_num_ads", &CheckKind<int>},
        {"cross_promo_materials", &CheckKind<CrossPromoMaterials>},
        {"cross_promo_order", &CheckKind<std::vector<CrossPromoOrderItem>>},
        {"cross_promo_rewarded_chance", &CheckKind<float>},
        {"cross_promo_vid_config", &CheckKind<CrossPromoVidConfig>},
        {"cross_promotion_store_urls_dict",
         &CheckKind<OrderedMap<std::string, EventCrossPromotionResourcePackage>>},
        {"cross_promotion_windows_resources_urls_list",
         &CheckKind<std::vector<Ref<InjectedAdCrossPromotionResourcePackage>>>},
        {"developer_languages", &CheckKind<bool>},
        {"diamond_price_growth_rate", &CheckKind<float>},
        {"disable_track_interaction", &CheckKind<bool>},
        {"drag_damping", &CheckKind<float>},
        {"economy_definition", &CheckKind<FirebaseEconomyDefinition>},
        {"economy_definition_event", &CheckKind<FirebaseEconomyDefinition>},
        {"event_box_levels", &CheckKind<BoxLevels>},
        {"event_duration_days", &CheckKind<float>},
        {"event_interval_max_days", &CheckKind<float>},
        {"event_interval_min_days", &CheckKind<float>},
        {"EVENT_leaderboard_entities_data", &CheckKind<LeaderboardPopulation>},
        {"event_priority_order", &CheckKind<std::vector<std::string>>},
        {"event_unlock_delay_days", &CheckKind<float>},
        {"feature_display_lvls_new", &CheckKind<FeatureLockState>},
        {"free_unit_box_frequency", &CheckKind<float>},
        {"free_unit_frequency", &CheckKind<float>},
        {"free_unit_instant", &CheckKind<velk::RegeneratingCurrencyConfig>},
        {"free_unit_primary", &CheckKind<velk::RegeneratingCurrencyConfig>},
        {"free_unit_secondary", &CheckKind<velk::RegeneratingCurrencyConfig>},
        {"help_hand_config", &CheckKind<HelpHandConfig>},
        {"instant_unit_button_swapping", &CheckKind<bool>},
        {"interstitial_config", &CheckKind<InterstitialConfig>},
        {"leaderboards_enabled", &CheckKind<velk::PlatformDependentBool>},
        {"live_ops_alert_config", &CheckKind<LiveOpsAlertHintConfig>},
        {"lucky_game_unlock_unit_lvl", &CheckKind<int>},
        {"lucky_wheel_rewards", &CheckKind<std::vector<velk::WeightedRewardEntry>>},
        {"MAIN_leaderboard_entities_data", &CheckKind<LeaderboardPopulation>},
        {"merge_tolerance_angle", &CheckKind<float>},
        {"offline_earnings_settings", &CheckKind<OfflineEarningsSettings>},
        {"popup_delay_seconds", &CheckKind<float>},
        {"promo_code_button_type", &CheckKind<std::string>},
        {"promo_code_min_unit_lvl", &CheckKind<int>},
        {"promo_refresh_times", &CheckKind<std::vector<int>>},
        {"quest_coin_reward_multiplier", &CheckKind<float>},
        {"quest_refill_times", &CheckKind<std::vector<int>>},
        {"quest_reward_video_multiplier", &CheckKind<int>},
        {"replace_shop", &CheckKind<bool>},
        {"reverse_slots_priority_order", &CheckKind<bool>},
        {"shop_free_gems", &CheckKind<ShopFreeGemsConfig>},
        {"shop_upgrade_levels", &CheckKind<OrderedMap<std::string, std::vector<ShopUpgradeLevelDefinition>>>},
        {"shopupgrades_cost_ads", &CheckKind<bool>},
        {"shopupgrades_enable_standalone_window", &CheckKind<bool>},
        {"shopupgrades_enable_timers", &CheckKind<bool>},
        {"shopupgrades_skip_duration", &CheckKind<velk::UTimeSpan>},
        {"short_event_box_levels", &CheckKind<BoxLevels>},
        {"should_injected_ad_use_countdown", &CheckKind<bool>},
        {"show_new_max_merge_in_slot_animation", &CheckKind<bool>},
        {"skip_new_unit_discovered_window", &CheckKind<bool>},
        {"slot_construction_auto_finish_on_skip", &CheckKind<bool>},
        {"slot_construction_config", &CheckKind<SlotConstructionConfig>},
        {"special_offers_v2", &CheckKind<SpecialOffersConfig>},
        {"speedup_sec_per_activation", &CheckKind<int>},
        {"start_coins", &CheckKind<int64_t>},
        {"start_diamonds", &CheckKind<int64_t>},
        {"start_event_coins", &CheckKind<int64_t>},
        {"tap_to_merge", &CheckKind<bool>},
        {"townversion_mystery_box_rewards", &CheckKind<MysteryBoxSystemRewardsObject>},
        {"track_reminder_seconds", &CheckKind<int>},
        {"tutorial_hand_drag_allow_interrupt", &CheckKind<bool>},
        {"tutorial_shadow_alpha", &CheckKind<float>},
        {"ui_scale", &CheckKind<float>},
        {"unit_speed_multiplier", &CheckKind<ByMode>},
        {"unit_start_boost_speed", &CheckKind<ByMode>},
        {"unit_tap_boost_speed", &CheckKind<ByMode>},
        {"unlock_lvls", &CheckKind<OrderedMap<std::string, std::vector<int>>>},
        {"use_dragged_obj_scale_multiplier", &CheckKind<bool>},
        {"use_hand_drag_preview", &CheckKind<bool>},
        {"use_instant_free_unit_limit", &CheckKind<bool>},
        {"use_window_reveal_anims", &CheckKind<bool>},
    };
    return values;
}

void CheckRemoteValue(const std::string& name, const Json& json)
{
    for (const auto& [listedName, check] : RemoteValues())
        if (listedName == name)
            return check(json);
    ContentFiles::Report(json, UnknownRemoteValue(name));
}

} // namespace

std::string UnknownRemoteValue(const std::string& name)
{
    std::vector<std::string> names;
    for (const auto& [listedName, check] : RemoteValues())
        names.push_back(listedName);
    return std::ranges::find(names, name) == names.end()
               ? fmt::format("there is no remote value \"{}\"{} (a new one must be added to "
                             "devtools/RemoteRules.cpp)",
                             name, DidYouMean(name, names))
               : "";
}

void CheckRemoteValues(std::vector<std::string>& mistakes)
{
    std::map<std::string, Json> defined; // nodes know their line in the file
    for (const ContentFile* file : ContentFiles::In("remote"))
        if (const auto json = ContentFiles::Read(*file))
            for (const auto& [name, value] : json->Members())
            {
                CheckRemoteValue(name, value);
                if (const auto [first, isNew] = defined.emplace(name, value); !isNew)
                    ContentFiles::Report(
                        value, fmt::format("\"{}\" is already defined in {}, and only one of them is used",
                                           name, ContentFiles::LocationOf(first->second)));
            }
    for (LogLine& line : log::TakeLines())
        mistakes.push_back(std::move(line.Text));
}

std::vector<std::string> UnlistedRemoteValues()
{
    std::vector<std::string> unlisted;
    std::ranges::copy_if(velk::RequestedRemoteValues(), std::back_inserter(unlisted),
                         [](const std::string& name) {
                             return std::ranges::none_of(
                                 RemoteValues(), [&](const auto& value) { return value.first == name; });
                         });
    return unlisted;
}

} // namespace devtools
