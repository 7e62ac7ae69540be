#pragma once

#include "framework/data/conditions/Condition.h"
#include "game/Framework.h"

// Conditions that tutorials check before they start or skip a step. Each applies to the moment when it is
// checked. If a number can't be read yet, its condition is false, whatever the rule.
namespace game
{

class AQuestDefinition;
class ATutorialSceneObjectReference;
class TutorialFlag;

class IsTutorialFlagCompleted : public ABoolCondition
{
public:
    static void Describe(TypeBuilder<IsTutorialFlagCompleted>& type);

protected:
    bool GetValue() const override;

private:
    Ref<TutorialFlag> _flag;
};

// A number that conditions compare.
class AIntReference : public Tracked
{
public:
    static void Describe(TypeBuilder<AIntReference>&) {}
    virtual int GetValue() const = 0;
};

// 1 if the server says yes; 0 otherwise, and until it has answered.
class RemoteConfigTutorialCondition : public AIntReference
{
public:
    static void Describe(TypeBuilder<RemoteConfigTutorialCondition>& type);
    int GetValue() const override;

private:
    std::string _remoteConfigId;
};

class TutorialCondition : public Tracked, public ICondition
{
public:
    static void Describe(TypeBuilder<TutorialCondition>& type);

    int CurrentValue() const { return _sourceVal ? _sourceVal->GetValue() : 0; }
    bool Evaluate() const override { return Evaluate(CurrentValue()); }
    bool Evaluate(int value) const { return IsMet(_activationRule, value <=> _activationVal); }
    // Returns which value passes, true or false. It is an error if the rule accepts both or neither.
    bool GetPassingBool() const;

private:
    Ref<AIntReference> _sourceVal;
    ComparisonActivationRule _activationRule = ComparisonActivationRule::GreaterOrEqualsTo;
    int _activationVal = 0;
};

// Whether the object that a step points at is there now.
class CanPointAt : public ABoolCondition
{
public:
    static void Describe(TypeBuilder<CanPointAt>& type);

protected:
    bool GetValue() const override;

private:
    Ref<ATutorialSceneObjectReference> _target;
};

// Whether the quest is on the quest board.
class IsQuestActive : public ABoolCondition
{
public:
    static void Describe(TypeBuilder<IsQuestActive>& type);

protected:
    bool GetValue() const override;

private:
    Ref<AQuestDefinition> _questDefinition;
};

// Whether the mode has a road that takes units.
class HasEarningArea : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

class IsAnyShopUpgradeAffordable : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

// Whether the player has room, and coins for several units better than the main screen's button sells.
class IsBetterUnitForSaleInShop : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

class HasUsedAutoMerge : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

class IsHighestLevelUnitEarning : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

class IsMergingUnitsOnTrackAllowed : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

// Whether a new highest unit is celebrated in its slot, not in a window.
class IsNewMaxMergeAnimationEnabled : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

// Whether the tutor would cover the board in the usual place.
class IsUseAltTutorPositionForFirstMerge : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

class LastUnitLevelDiscovered : public AIntCondition
{
protected:
    bool TryGetValue(int& value) const override;
};

class NumMysteryBoxesOpened : public AIntCondition
{
protected:
    bool TryGetValue(int& value) const override;
};

// Boxes included.
class NumSlotOccupiedWithUnits : public AIntCondition
{
protected:
    bool TryGetValue(int& value) const override;
};

class NumTimesFeatureVisited : public AIntCondition
{
public:
    static void Describe(TypeBuilder<NumTimesFeatureVisited>& type);

protected:
    bool TryGetValue(int& value) const override;

private:
    std::string _featureID;
};

class NumUnitsBoughtAtLevel : public AIntCondition
{
public:
    static void Describe(TypeBuilder<NumUnitsBoughtAtLevel>& type);

protected:
    bool TryGetValue(int& value) const override;

private:
    int _unitLevel = 1;
};

class NumUnitsOnRoad : public AIntCondition
{
protected:
    bool TryGetValue(int& value) const override;
};

} // namespace game
