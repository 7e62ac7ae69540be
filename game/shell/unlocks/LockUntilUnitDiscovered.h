#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"

namespace game
{

class FeatureManager;

// The padlock over a feature's button; a tap shows the level that unlocks it.
class LockerObject : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<LockerObject>& type);

    void SetLockedState(bool isLocked);
    void SetHintBubble(const std::string& featureId);

    void OnShow() override;

private:
    void ShowHintBubble(); // hides it if it is shown

    Ref<AToggleableBehaviour> _lockedToggleState;
    Ref<AText> _levelNumberText;                                   // may be null
    std::vector<Ref<LocalizationParameters>> _levelLocalizeParams; // PARAM1: the level
    Ref<Button> _hintButton;
    Ref<SceneObject> _hintBubble;
};

// A feature's button that is visible under its lock while the feature is the next one to be unlocked.
class LockUntilUnitDiscovered : public BaseHideUntilUnitDiscovered
{
public:
    static void Describe(TypeBuilder<LockUntilUnitDiscovered>& type);

    void OnCreate() override;
    void OnDestroy() override;

protected:
    void UpdateState() override;
    void SetActive(bool active) override;

private:
    int UnlockLevel() const;
    bool IsUnlocked() const;
    bool ShouldShowLocked() const;
    void SetLockedState(bool isDisplayed);
    void FollowFeatureManager();
    void OnLocksChanged();

    Ref<LockerObject> _lockerObject;
    bool _isDisplayed = false; // under its lock
    Ref<FeatureManager> _features;
};

} // namespace game
