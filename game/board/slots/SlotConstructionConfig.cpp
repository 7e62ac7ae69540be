#include "game/board/slots/SlotConstructionConfig.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/core/RunStatic.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

constexpr float MaxConstructionSeconds = 30 * 86400; // anything longer is a mistake on the server

RunStatic<std::optional<SlotConstructionConfig>> TheConfig;

} // namespace

void SlotConstructionLevel::Describe(TypeBuilder<SlotConstructionLevel>& type)
{
    type.Field("sec", &SlotConstructionLevel::ConstructionDurationSeconds)
        .Field("cost", &SlotConstructionLevel::CostBase)
        .Field("cost_offset", &SlotConstructionLevel::CostOffset);
}

double SlotConstructionLevel::Cost() const
{
    return CostBase * std::pow(1000.0, CostOffset);
}

void SlotConstructionConfig::Describe(TypeBuilder<SlotConstructionConfig>& type)
{
    type.Field("enabled", &SlotConstructionConfig::Enabled)
        .Field("skip_sec_per_ad", &SlotConstructionConfig::SkipSecPerAd)
        .Field("defs", &SlotConstructionConfig::Levels);
}

const SlotConstructionConfig& SlotConstructionConfig::Remote()
{
    if (!*TheConfig)
    {
        RemoteConfigFetcher::GetValue("slot_construction_config", [](const RemoteConfigValue& value) {
            SlotConstructionConfig remote;
            if (!value.TryGetTypedValue(remote))
                return;
            remote.Enabled = remote.Enabled && !remote.Levels.empty();
            // With 0, players would watch videos for nothing.
            remote.SkipSecPerAd = RemoteIfCredible("slot_construction_config.skip_sec_per_ad",
                                                   SlotConstructionConfig().SkipSecPerAd, remote.SkipSecPerAd,
                                                   1.f, MaxConstructionSeconds);
            for (SlotConstructionLevel& level : remote.Levels)
            {
                float& seconds = level.ConstructionDurationSeconds;
                const float credible = std::clamp(seconds, 0.f, MaxConstructionSeconds);
                seconds = RemoteIfCredible("slot_construction_config.defs.sec", credible, seconds, 0.f,
                                           MaxConstructionSeconds);
            }
            *TheConfig = std::move(remote);
        });
        if (!*TheConfig)
            *TheConfig = SlotConstructionConfig();
    }
    return **TheConfig;
}

const SlotConstructionLevel& SlotConstructionConfig::GetSlotConstructionLevel(int order) const
{
    return Levels.at(size_t(std::clamp(order, 0, std::max(int(Levels.size()) - 1, 0))));
}

} // namespace game
