#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/core/EventAggregator.h"
#include "framework/data/conditions/Condition.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/unlocks/FeatureUnlockPreset.h"
#include "game/shell/unlocks/IUnlockProvider.h"

namespace game
{

class GameMode;

// Which discoveries unlock a feature.
enum class UnlockType
{
    ExclusiveToMainGameMode = 0, // only there
    UnlockByMainGameMode = 1,    // everywhere, by discoveries in the main game
    EachGameModeSeparately = 2   // everywhere, by discoveries in the same mode
};

// Hides an element of a feature until the player has discovered the unit that unlocks it, and then lets the
// unlock banner announce it. It follows its parent view, because it may switch its own object off.
class BaseHideUntilUnitDiscovered : public AViewBehaviour, public IUnlockProvider, public IFeatureProvider
{
public:
    static void Describe(TypeBuilder<BaseHideUntilUnitDiscovered>& type);

    std::string FeatureID;
    UnlockType UnlockMode = UnlockType::ExclusiveToMainGameMode;
    HandlerPriority Priority = HandlerPriority::Normal; // of its listener for discoveries
    Signal<> SignalFirstUnlock;                         // it was unlocked during play
    Ref<game::FeatureUnlockPreset> FeatureUnlockPreset; // may be null
    Ref<ICondition> RequiredCondition;                  // may be null

    bool IsReadyToUnlock() const override;
    const std::string& GetFeatureId() const override { return FeatureID; }
    SceneObject& GetObjectTransform() override { return Owner(); }

    // Shows the banner, at most once per frame.
    void TriggerMessage();
    void ApplyMessageSkin(Sprite* icon, const std::string& subtitleTerm, const std::string& titleTerm);

    using AViewBehaviour::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;

protected:
    virtual void UpdateState();
    virtual void SetActive(bool active);

    Ref<GameMode> _gameMode; // when it was last shown
    bool _unlocked = false;
    bool IsTriggeredFromEvent = false;

private:
    void OnUnitDiscovered(EventNewUnitLevelDiscovered& event);
    void OnGameModeChanged();
    void Celebrate();

    Ref<CanvasGroup> _canvasGroup; // hides it without switching it off; may be null
    Ref<SceneObject> _placeholderToDisable;
    bool _animateAutomatically = true;
    Ref<Animator> _targetAnimator;
    std::string _animatorTrigger = "Show";
    int64_t _messageFrame = -1;
};

class HideUntilUnitDiscovered : public BaseHideUntilUnitDiscovered
{
public:
    static void Describe(TypeBuilder<HideUntilUnitDiscovered>& type)
    {
        type.Base<BaseHideUntilUnitDiscovered>();
    }
};

// For the menu that holds several features: visible as soon as one of them is unlocked.
class HideUntilAnyUnlocked : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<HideUntilAnyUnlocked>& type);

    std::vector<Ref<BaseHideUntilUnitDiscovered>> Unlockers;
    Ref<ICondition> RequiredCondition; // may be null

    using AViewBehaviour::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;

private:
    void UpdateState();
    void SetActive(bool active);
    bool IsAnyReady() const;

    Ref<SceneObject> _unlockersIn; // instead of a list: all below this object
    Ref<CanvasGroup> _canvasGroup;
    bool _unlocked = false;
};

} // namespace game
