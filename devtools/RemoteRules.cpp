#include "devtools/RemoteRules.h"

#include <algorithm>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/content/ContentFiles.h"
#include "engine/content/ContentReading.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/values/SerializableTime.h"
#include "game/board/bonus/BoostBoxBonusManager.h"
#include "game/board/slots/SlotConstructionConfig.h"
#include "game/economy_ui/buying/BigSaleOfferManager.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/meta/crosspromo/CrossPromoButtonController.h"
#include "game/meta/crosspromo/CrossPromoVid.h"
#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/meta/offers/SpecialOffersConfig.h"
#include "game/model/economy/LevelTables.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/track/OfflineEarnings.h"

namespace devtools
{
namespace
{

using namespace game;

template <class T>
void CheckRecord(const Json& json)
{
    T record{};
    ContentReading reading;
    reading.Form = DataForm::Save;
    reading.Converters = &velk::JsonDataStorageUtils::GetJsonSerializer().Converters();
    if (!ValueTypeOf<T>().Read(json, &record, reading))
        ContentFiles::Report(json, "expected " + ValueTypeOf<T>().Name());
}

struct RemoteRecord
{
    std::string Name;
    void (*Check)(const Json& json);
};

const std::vector<RemoteRecord>& RemoteRecords()
{
    static const std::vector<RemoteRecord> records{
        {"big_sale_config", &CheckRecord<BigSaleConfig>},
        {"boost_box", &CheckRecord<BoostBoxConfig>},
        {"cross_promo_button", &CheckRecord<CrossPromoButtonConfig>},
        {"cross_promo_materials", &CheckRecord<CrossPromoMaterials>},
        {"cross_promo_order", &CheckRecord<std::vector<CrossPromoOrderItem>>},
        {"cross_promo_vid_config", &CheckRecord<CrossPromoVidConfig>},
        {"cross_promotion_store_urls_dict",
         &CheckRecord<OrderedMap<std::string, EventCrossPromotionResourcePackage>>},
        {"economy_definition", &CheckRecord<FirebaseEconomyDefinition>},
        {"economy_definition_event", &CheckRecord<FirebaseEconomyDefinition>},
        {"help_hand_config", &CheckRecord<HelpHandConfig>},
        {"interstitial_config", &CheckRecord<InterstitialConfig>},
        {"leaderboards_enabled", &CheckRecord<velk::PlatformDependentBool>},
        {"offline_earnings_settings", &CheckRecord<OfflineEarningsSettings>},
        {"shopupgrades_skip_duration", &CheckRecord<velk::UTimeSpan>},
        {"slot_construction_config", &CheckRecord<SlotConstructionConfig>},
        {"special_offers_v2", &CheckRecord<SpecialOffersConfig>},
    };
    return records;
}

void CheckRemoteValue(const std::string& name, const Json& json)
{
    if (!json.IsObject() && !json.IsArray())
        return;
    const std::vector<RemoteRecord>& records = RemoteRecords();
    if (const auto known = std::ranges::find(records, name, &RemoteRecord::Name); known != records.end())
        return known->Check(json);
    std::vector<std::string> names;
    for (const RemoteRecord& record : records)
        names.push_back(record.Name);
    ContentFiles::Report(json, fmt::format("there is no remote record \"{}\"{} (a new one must stand in "
                                           "devtools/RemoteRules.cpp)",
                                           name, DidYouMean(name, names)));
}

} // namespace

void CheckRemoteValues(std::vector<std::string>& mistakes)
{
    for (const ContentFile* file : ContentFiles::In("remote"))
        if (const auto json = ContentFiles::Read(*file))
            for (const auto& [name, value] : json->Members())
                CheckRemoteValue(name, value);
    for (LogLine& line : log::TakeLines())
        mistakes.push_back(std::move(line.Text));
}

} // namespace devtools
