#pragma once

#include "framework/data/conditions/Condition.h"
#include "game/Framework.h"

// What tutorials ask before they begin or leave a step out. Each answers for the moment it is asked; a number
// that can't be read yet makes its condition false, whatever the rule.
namespace game
{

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
