#pragma once

#include "engine/core/SceneObject.h"
#include "engine/core/Signal.h"
#include "framework/data/values/TransformSnapshot.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

// The layout of the unlock banner.
class FeatureUnlockAnimLayoutPreset : public Asset
{
public:
    static void Describe(TypeBuilder<FeatureUnlockAnimLayoutPreset>& type);

    RectTransformSnapshot BgBar, Icon, Title, Subtitle, Glow;
    bool SubtitleActive = true;
};

// How the unlocking of one feature is announced.
class FeatureUnlockPreset : public Tracked
{
public:
    static void Describe(TypeBuilder<FeatureUnlockPreset>& type);

    // The unlock banner listens to this.
    static Signal<FeatureUnlockPreset&>& UnlockSignal();
    // Dispatched when the banner's turn has come and the player sees it.
    static Signal<const FeatureUnlockPreset&>& ShownSignal();

    std::string FeatureID; // its visits tell whether the player has already found it
    GameModeTermSelector FeatureName;
    Ref<GameModeSpriteID> FeatureIconID; // may be null
    Ref<Sprite> FeatureIconFallback;
    float FeatureIconScale = 1;
    bool HideTargetUntilAnimFinished = false;
    Ref<SceneObject> FlyInTarget;
    bool OverrideSubtitleUnlockedTerm = false;
    GameModeTermSelector SubtitleUnlockedTermOverride;
    Ref<FeatureUnlockAnimLayoutPreset> LayoutPresetOverride; // may be null

    Sprite* FeatureIcon() const;
    void OverrideFeatureIcon(Sprite* icon);
    bool IsValid() const { return FeatureIcon() && FlyInTarget && !FeatureName.Term().empty(); }
    void Animate() { UnlockSignal().Dispatch(*this); }
};

} // namespace game
