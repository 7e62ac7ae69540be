#include "game/meta/crosspromo/CrossPromoVid.h"

#include "engine/core/RunStatic.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

constexpr float MaxConfigSeconds = 86400;

RunStatic<std::optional<CrossPromoVidConfig>> RemoteVidConfig;

} // namespace

void CrossPromoVidConfig::Describe(TypeBuilder<CrossPromoVidConfig>& type)
{
    using Self = CrossPromoVidConfig;
    type.Field("enabled", &Self::Enabled)
        .Field("exposure_sec", &Self::ExposureSeconds)
        .Field("cooldown_sec", &Self::CooldownSeconds)
        .Field("protection_sec", &Self::ProtectionSeconds)
        .Field("delay_on_tap", &Self::IdleTriggerDelayOnTapSeconds)
        .Field("timed_cooldown_sec", &Self::TimedTriggerCooldownSeconds)
        .Field("idle_cooldown_sec", &Self::IdleTriggerCooldownSeconds)
        .Field("tap_valid_sec", &Self::TapValidDurationSeconds)
        .Field("taps_interrupt", &Self::TapsToInterrupt)
        .Field("taps_protected", &Self::TapsToInterruptProtected);
}

const CrossPromoVidConfig& CrossPromoVid::Config()
{
    if (!*RemoteVidConfig)
    {
        RemoteVidConfig->emplace();
        RemoteConfigFetcher::GetValue("cross_promo_vid_config", [](const RemoteConfigValue& value) {
            const CrossPromoVidConfig builtIn;
            CrossPromoVidConfig config;
            value.TryGetTypedValue(config);
            config.ExposureSeconds =
                RemoteIfCredible("cross_promo_vid_config.exposure_sec", builtIn.ExposureSeconds,
                                 config.ExposureSeconds, 1.f, MaxConfigSeconds);
            config.CooldownSeconds =
                RemoteIfCredible("cross_promo_vid_config.cooldown_sec", builtIn.CooldownSeconds,
                                 config.CooldownSeconds, 1.f, MaxConfigSeconds);
            *RemoteVidConfig = config;
        });
    }
    return **RemoteVidConfig;
}

} // namespace game
