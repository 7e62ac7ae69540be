#include "game/shell/unlocks/FeatureUnlockPreset.h"

#include "engine/core/RunStatic.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

RunStatic<Signal<FeatureUnlockPreset&>> FeatureUnlocked;
RunStatic<Signal<const FeatureUnlockPreset&>> UnlockBannerShown;

} // namespace

void FeatureUnlockAnimLayoutPreset::Describe(TypeBuilder<FeatureUnlockAnimLayoutPreset>& type)
{
    using Self = FeatureUnlockAnimLayoutPreset;
    type.Base<Asset>()
        .Field("bar", &Self::BgBar)
        .Field("icon", &Self::Icon)
        .Field("title", &Self::Title)
        .Field("subtitle", &Self::Subtitle)
        .Field("glow", &Self::Glow)
        .Field("subtitleActive", &Self::SubtitleActive);
}

void FeatureUnlockPreset::Describe(TypeBuilder<FeatureUnlockPreset>& type)
{
    using Self = FeatureUnlockPreset;
    type.Field("feature", &Self::FeatureID)
        .Field("name", &Self::FeatureName)
        .Field("themeIcon", &Self::FeatureIconID)
        .Field("icon", &Self::FeatureIconFallback)
        .Field("iconScale", &Self::FeatureIconScale)
        .Field("hideTarget", &Self::HideTargetUntilAnimFinished)
        .Field("target", &Self::FlyInTarget)
        .Field("overrideSubtitle", &Self::OverrideSubtitleUnlockedTerm)
        .Field("subtitle", &Self::SubtitleUnlockedTermOverride)
        .Field("layout", &Self::LayoutPresetOverride);
}

Signal<FeatureUnlockPreset&>& FeatureUnlockPreset::UnlockSignal()
{
    return *FeatureUnlocked;
}

Signal<const FeatureUnlockPreset&>& FeatureUnlockPreset::ShownSignal()
{
    return *UnlockBannerShown;
}

Sprite* FeatureUnlockPreset::FeatureIcon() const
{
    const Ref<GameMode> mode = GameMode::Current();
    const Ref<AGameModeSkin> skin = FeatureIconID && mode ? mode->GameModeSkin() : Ref<AGameModeSkin>();
    const Ref<Sprite>* themed = skin ? skin->GameModeSprites.Find(FeatureIconID) : nullptr;
    return themed && *themed ? themed->Get() : FeatureIconFallback.Get();
}

void FeatureUnlockPreset::OverrideFeatureIcon(Sprite* icon)
{
    FeatureIconID = nullptr;
    FeatureIconFallback = icon;
}

} // namespace game
