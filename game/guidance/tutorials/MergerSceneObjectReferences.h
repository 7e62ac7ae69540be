#pragma once

#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/guidance/tutorials/TutorialSceneObjectReference.h"

// What tutorials point at on and around the board. Each reference finds the object that fits at the moment.
namespace game
{

class ABaseSlotController;
class AQuestDefinition;
class QuestEntryDisplay;

class SlotReference : public ATutorialSceneObjectReference
{
public:
    static void Describe(TypeBuilder<SlotReference>& type);
    SceneObject* GetValue() override;

private:
    int _slotIndex = 0; // in order of priority
    Ref<SceneObject> _storedReference;
};

// A slot of the highest level that has two items, boxes included.
class MergeableSlot : public ATutorialSceneObjectReference
{
public:
    static void Describe(TypeBuilder<MergeableSlot>& type);
    SceneObject* GetValue() override;

private:
    int _order = 0; // index among those of that level; clamped to the last one
};

class HighestLevelSlot : public ATutorialSceneObjectReference
{
public:
    SceneObject* GetValue() override;
    // Null if there is no unit on the board.
    static ABaseSlotController* Get();
};

// Another slot with a unit of the highest level.
class HighestLevelCompatibleSlot : public ATutorialSceneObjectReference
{
public:
    SceneObject* GetValue() override;
};

// One of two equal best units, of which one earns on the road and the other is on the board.
class TwinsReference : public ATutorialSceneObjectReference
{
public:
    static void Describe(TypeBuilder<TwinsReference>& type);
    SceneObject* GetValue() override;

private:
    bool _isOnRoad = false;
};

// Where a unit is dropped to send it on its way.
class EarningAreaReference : public ATutorialSceneObjectReference
{
public:
    static void Describe(TypeBuilder<EarningAreaReference>& type);
    SceneObject* GetValue() override;

private:
    bool _includesAllSides = false; // all its sides, not only the one to point at
};

class UnitBoxFromShopReference : public ATutorialSceneObjectReference
{
public:
    static void Describe(TypeBuilder<UnitBoxFromShopReference>& type);
    SceneObject* GetValue() override;

private:
    int _boxQuality = 1;
};

// The next slot's current button: build it, speed it up, or open it.
class NextSlotButtonReference : public ATutorialSceneObjectReference
{
public:
    SceneObject* GetValue() override;
};

// The button of the first upgrade in the list that the player can afford.
class AffordableShopUpgradeEntryReference : public ATutorialSceneObjectReference
{
public:
    SceneObject* GetValue() override;
};

// The row of a quest in the open list.
class QuestEntryReference : public ATutorialSceneObjectReference
{
public:
    static void Describe(TypeBuilder<QuestEntryReference>& type);
    SceneObject* GetValue() override;

protected:
    QuestEntryDisplay* TryGetQuestEntry() const;

private:
    Ref<AQuestDefinition> _questDefinition;
};

class QuestEntryClaimButtonReference : public QuestEntryReference
{
public:
    SceneObject* GetValue() override;
};

class UnitPurchaseButtonReference : public ATutorialSceneObjectReferenceByType<UnitInstantBuyController>
{
};

} // namespace game
