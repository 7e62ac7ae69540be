#pragma once

#include "framework/data/conditions/Condition.h"
#include "game/Framework.h"

// What tutorials ask before they begin or leave a step out. Each answers for the moment it is asked; a number
// that can't be read yet makes its condition false, whatever the rule.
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

// 1 where the server says yes; 0 also while it hasn't answered.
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
    // Which one passes, yes or no? A rule that both of them pass or fail is an error.
    bool GetPassingBool() const;

private:
    Ref<AIntReference> _sourceVal;
    ComparisonActivationRule _activationRule = ComparisonActivationRule::GreaterOrEqualsTo;
    int _activationVal = 0;
};

// What a step means is there now.
class CanPointAt : public ABoolCondition
{
public:
    static void Describe(TypeBuilder<CanPointAt>& type);

protected:
    bool GetValue() const override;

private:
    Ref<ATutorialSceneObjectReference> _target;
};

// It stands on the quest board.
class IsQuestActive : public ABoolCondition
{
public:
    static void Describe(TypeBuilder<IsQuestActive>& type);

protected:
    bool GetValue() const override;

private:
    Ref<AQuestDefinition> _questDefinition;
};

// A road that takes units.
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

// The player has the coins for several better units than the main screen's button sells, and a place for one.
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

// A new highest unit is celebrated in its slot, not in a window.
class IsNewMaxMergeAnimationEnabled : public ABoolCondition
{
protected:
    bool GetValue() const override;
};

// The tutor would cover the board.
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
