#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/meta/quests/AQuestDefinition.h"

// Quests that are done on the board and in the shop.
namespace game
{

class ABaseSlotController;
class UnitStore;

class QuestBuyAnyUnitDefinition : public AQuestDefinition
{
public:
    static void Describe(TypeBuilder<QuestBuyAnyUnitDefinition>& type) { type.Base<AQuestDefinition>(); }

    bool IsViable() const override { return true; }
    bool HasRedirect() const override;
    void Redirect() override;

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;
    virtual bool Counts(int /*unitLevel*/) const { return true; }

private:
    void OnUnitPurchased(int level, int boxType, CurrencyAmount price);

    Ref<UnitStore> _store; // the one it listens to
};

class QuestBuySpecificUnitDefinition : public QuestBuyAnyUnitDefinition
{
public:
    static void Describe(TypeBuilder<QuestBuySpecificUnitDefinition>& type);

    int UnitLevel = 1;
    int UnlockAtUnitLevel = 10; // offered once this level has been discovered

    bool IsViable() const override;
    bool HasLapsed() const override;
    void Redirect() override;

protected:
    bool Counts(int unitLevel) const override { return unitLevel == UnitLevel; }
};

// Counts each change after which no slot is free.
class QuestFillMergeSlotsDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override;
    bool HasRedirect() const override { return false; }

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;

private:
    void OnContentChanged(ABaseSlotController&);
};

class QuestMergeUnitsDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override;
    bool HasRedirect() const override { return false; }

protected:
    void InitializeInternal() override;
    void TerminateInternal() override;

private:
    void OnMerge(int) { IncrementSignal.Dispatch(); }
};

} // namespace game
