#pragma once

#include "engine/core/Object.h"
#include "engine/core/SceneObject.h"
#include "engine/core/Signal.h"
#include "game/Framework.h"

namespace game
{

// Whether special slots come before or after the others.
enum class SpecialSlotOrder
{
    After = 0,
    Before = 1
};

struct ForcedSlotScale
{
    static void Describe(TypeBuilder<ForcedSlotScale>& type);
    int MaxSlotCount = 5;
    float Scale = 1;
};

// Arranges the cells of a board.
class ASlotLayoutCalculator : public Asset
{
public:
    static void Describe(TypeBuilder<ASlotLayoutCalculator>& type);

    // The scale of the slots' content, the same for all slots.
    static float SlotScale();
    static Signal<float>& OnSlotScaleChanged();

    virtual void Initialize() {}
    // Returns the seconds until the last animated cell arrives; 0 if nothing moves.
    virtual float Recalculate(const std::vector<Ref<SceneObject>>& cells, glm::vec2 gridSize,
                              bool animate) = 0;
    virtual game::SpecialSlotOrder SpecialSlotOrder() const { return game::SpecialSlotOrder::After; }

    float MinSlotContentScale = 0;
    float MaxSlotContentScale = 1.25f;
    float MaxHeightToWidthRatio = 1;
    float TweenDuration = 1;          // seconds
    float DelayBetweenTweens = 0.05f; // seconds
    std::vector<ForcedSlotScale> ForcedSlotScales;

protected:
    float GetSlotScale(const std::vector<Ref<SceneObject>>& cells, glm::vec2 cellSize) const;
    static void SetSlotScale(float scale);
};

struct SlotGridRow
{
    int RowIndex = 0; // from the top
    int CellsInRow = 0;
};

// Cells in centred rows. The variants differ in how many cells a row gets.
class ASlotGridCalculator : public ASlotLayoutCalculator
{
public:
    static void Describe(TypeBuilder<ASlotGridCalculator>& type);

    float Recalculate(const std::vector<Ref<SceneObject>>& cells, glm::vec2 gridSize, bool animate) override;
    // How many cells each row has, from the top.
    std::vector<int> RowsFor(int cellCount);

    int MaxRows = 5;

protected:
    virtual void SetCellCount(int count) = 0;
    virtual glm::vec2 TransformCellPos(glm::vec2 position) { return position; }
    virtual float GetCellYPos(float rowY, float /*cellX*/, int /*rowPosition*/, float /*maxRowWidth*/,
                              int /*cellCountInLongestRow*/)
    {
        return rowY;
    }

    int GetColCount() const;
    SlotGridRow* GetSlotGridRowWithLessThan(int cells);
    SlotGridRow& GetNewSlotGridRowBelow(int cells = 0);
    SlotGridRow& GetNewSlotGridRowAbove(int cells = 0);

    int _calcCellCount = 0;
    std::vector<SlotGridRow> _rows; // the top one first
};

// Fills rows of MinCols, then widens them from the top.
class StandardSlotGridCalculator : public ASlotGridCalculator
{
public:
    static void Describe(TypeBuilder<StandardSlotGridCalculator>& type);
    int MinCols = 2, MaxCols = 3;

protected:
    void SetCellCount(int count) override;
};

// Fills the rows as listed; the last entry repeats.
class ManualSlotGridCalculator : public ASlotGridCalculator
{
public:
    static void Describe(TypeBuilder<ManualSlotGridCalculator>& type);
    std::vector<int> ColumnCountByRow{2, 3, 3, 2};

protected:
    void SetCellCount(int count) override;
};

class IsometricSlotGridCalculator : public ManualSlotGridCalculator
{
public:
    static void Describe(TypeBuilder<IsometricSlotGridCalculator>& type);
    float IsometryAngleDeg = 30;

protected:
    glm::vec2 TransformCellPos(glm::vec2 position) override;
};

// Three rows at most, bent like an arena when they are long.
class ThreeRowsSlotGridCalculator : public ASlotGridCalculator
{
public:
    static void Describe(TypeBuilder<ThreeRowsSlotGridCalculator>& type);
    float BendCenter = -100, BendEdge = 20, FrontRowOffset = 0;

protected:
    void SetCellCount(int count) override;
    float GetCellYPos(float rowY, float cellX, int rowPosition, float maxRowWidth,
                      int cellCountInLongestRow) override;
};

class HexSlotGridCalculator : public ASlotGridCalculator
{
protected:
    void SetCellCount(int count) override;
};

class NewUXSlotGridCalculator : public ASlotGridCalculator
{
protected:
    void SetCellCount(int count) override;
};

} // namespace game
