#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/model/save/AppDataSO.h"
#include "game/shell/unlocks/IUnlockProvider.h"

namespace game
{

enum class FeatureAlertState
{
    Locked = 0,
    Inactive = 1,
    ActiveSeen = 2,
    ActiveUnseen = 3,
    New = 4 // open, and never visited
};

// The badges of a feature's button: new, a number, recommended. What the player has seen is saved; visits are
// recorded by the feature's window, under the same id.
class AAlertHint : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AAlertHint>& type);

    std::string UniqueID;
    Signal<> RefreshSignal; // the count may have changed

    virtual int GetNumAlerts() const = 0;

    int SortingPriority() const; // the level that opens the feature
    bool IsUnlocked() const;
    DateTime LastVisitTime() const { return Data().LastVisitTime.value_or(DateTime::Min()); }
    DateTime LastAlertTime() const { return Data().LastAlertTime.value_or(DateTime::Min()); }
    DateTime LastAlertSeenTime() const { return Data().LastAlertSeenTime.value_or(DateTime::Min()); }

    void UpdateState();
    FeatureAlertState EvaluateState() const;
    void SetVisualState(bool isNew, bool isRecommended);
    void OnRolloutOpened();

    // Badges that exclude one another ask their group first.
    static void SetHintActive(SceneObject* badge, bool active);

private:
    // Looked up each time, because the list of records may move in memory.
    FeatureAlertData& Data() const;

    Ref<SceneObject> _newHint, _numberHint, _recommendedHighlight; // each may be null
    Ref<AText> _numberText;
    Ref<IUnlockProvider> _unlockLevelProvider;
};

class SimpleAlertHint : public AAlertHint
{
public:
    int GetNumAlerts() const override { return 0; }
};

// Counts the spins that are available for videos, also while the menu around it is closed.
class LuckyWheelAlertHint : public AAlertHint
{
public:
    int GetNumAlerts() const override;
    using AAlertHint::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;

private:
    void Refresh() { RefreshSignal.Dispatch(); }
};

} // namespace game
