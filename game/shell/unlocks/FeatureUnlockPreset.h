#pragma once

#include "engine/core/SceneObject.h"
#include "engine/core/Signal.h"
#include "framework/data/values/TransformSnapshot.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "game/skins/elements/GameModeElements.h"

namespace game
{

// Where the parts of the unlock banner stand.
class FeatureUnlockAnimLayoutPreset : public Asset
{
public:
    static void Describe(TypeBuilder<FeatureUnlockAnimLayoutPreset>& type);

    RectTransformSnapshot BgBar, Icon, Title, Subtitle, Glow;
    bool SubtitleActive = true;
};

// How the opening of one feature is celebrated.
class FeatureUnlockPreset : public Tracked
{
public:
    static void Describe(TypeBuilder<FeatureUnlockPreset>& type);

    // The banner listens to it.
    static Signal<FeatureUnlockPreset&>& UnlockSignal();
    // The banner's turn has come: now the player sees it.
    static Signal<const FeatureUnlockPreset&>& ShownSignal();

    std::string FeatureID; // whose visits tell that the player has found it himself
    GameModeTermSelector FeatureName;
    Ref<GameModeSpriteID> FeatureIconID; // may be none
    Ref<Sprite> FeatureIconFallback;
    float FeatureIconScale = 1;
    bool HideTargetUntilAnimFinished = false;
    Ref<SceneObject> FlyInTarget;
    bool OverrideSubtitleUnlockedTerm = false;
    GameModeTermSelector SubtitleUnlockedTermOverride;
    Ref<FeatureUnlockAnimLayoutPreset> LayoutPresetOverride; // may be none

    Sprite* FeatureIcon() const;
    void OverrideFeatureIcon(Sprite* icon);
    bool IsValid() const { return FeatureIcon() && FlyInTarget && !FeatureName.Term().empty(); }
    void Animate() { UnlockSignal().Dispatch(*this); }
};

} // namespace game
