#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "framework/core/Singleton.h"
#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequence.h"
#include "framework/core/sequence/TweenActions.h"
#include "framework/view/localization/LocalizableString.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/unlocks/FeatureUnlockPreset.h"

namespace game
{

// The banner that announces a feature: it unfolds, waits for a tap, and its icon flies to the feature's
// button. It takes its turn among the pop-ups and pauses behind windows.
class FeatureUnlockAnim : public Singleton<FeatureUnlockAnim>, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<FeatureUnlockAnim>& type);

    // For this run, unlocks features without an announcement, so that scripts needn't tap it away.
    static void SetSilent(bool silent);
    // The localisation term of the name of the feature being announced; empty if there is none.
    std::string Announced() const;

    // The feature is unlocked, but its announcement is still waiting for its turn.
    bool IsAnnouncementPending(const std::string& featureId) const;
    bool IsAnnouncing() const { return _icon && _icon->IsActiveSelf(); }
    // True if a touch reached the banner's background in this frame. Windows and ads above it keep their own
    // touches.
    bool WasTouched() const;

    void OnStart() override;
    void OnPointerClick(PointerRecord& pointer) override;

private:
    struct PendingAnnouncement
    {
        Ref<FeatureUnlockPreset> Preset;
        int NumVisits; // of the feature, when the announcement was requested
    };

    void OnFeatureUnlocked(FeatureUnlockPreset& preset);
    void Enqueue(const PendingAnnouncement& announcement);
    static bool IsStillRelevant(const PendingAnnouncement& pending);
    bool TryAnnounce(const Ref<FeatureUnlockPreset>& preset);
    void PostponeNextAnnouncement();
    void SetInitialState(const FeatureUnlockAnimLayoutPreset& layout);
    void ApplyLayoutPreset(const FeatureUnlockAnimLayoutPreset& layout);
    void ShowContent(const FeatureUnlockPreset& preset);
    Tween AnimateIn(const Ref<FeatureUnlockPreset>& preset);
    Tween AnimateOut(const Ref<FeatureUnlockPreset>& preset);
    const FeatureUnlockAnimLayoutPreset& LayoutOf(const FeatureUnlockPreset& preset) const;

    Ref<CanvasGroup> _bgCanvasGroup;
    Ref<SceneObject> _bgBar, _title, _subtitle, _icon, _glow;
    Ref<Localize> _titleTxtLocalize, _subtitleTxtLocalize;
    Ref<Image> _iconImage, _glowImage;
    Ref<Text> _tapToContinueText;
    LocalizableString _subtitleTermUnlocked;
    Ref<FeatureUnlockAnimLayoutPreset> _defaultLayoutPreset;
    std::vector<PendingAnnouncement> _pendingAnnouncements;
    std::optional<PendingAnnouncement> _nextAnnouncement; // its turn has come, but the board isn't free yet
    Ref<Sequence> _nextActions;                           // that show it
    Ref<FeatureUnlockPreset> _shownPreset;                // until the player taps
    int64_t _touchFrame = -1;
};

// Plays a tween, but only while no window is open.
class FeatureUnlockSequenceAction : public TweenSequenceAction
{
public:
    using TweenSequenceAction::TweenSequenceAction;
    void Play() override;
    void Dispose() override;

protected:
    void HandleTweenCompleted() override;

private:
    void StopListening();
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void UpdatePausedState();
    bool _isWindowEventListenerRegistered = false;
};

// Waits for a tap anywhere on the banner.
class WaitForTapSequenceAction : public ARoutineSequenceAction
{
protected:
    Routine RoutineMethod() override;
};

} // namespace game
