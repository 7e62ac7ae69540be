#pragma once

#include <array>
#include <memory>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"
#include "game/Framework.h"

namespace game
{

class KDTreeCell;

class IKDTreeNode
{
public:
    virtual ~IKDTreeNode() = default;

    virtual int Population() const = 0; // of all cells below it
    virtual void SetPopulation(int population) = 0;
    virtual float CachedPopulationDensity() const = 0;
    virtual void SetCachedPopulationDensity(float density) = 0;
    virtual int DepthLevel() const = 0; // 0: a cell
    virtual KDTreeCell& GetCellByPoint(glm::vec2 point) = 0;
};

// Measures how crowded an area is: a grid of cells that count the animals in them, smoothed into densities.
class KDTree : public IKDTreeNode
{
public:
    // In cells: column and row, from the lower left.
    struct Coords
    {
        int X = 0, Y = 0;
        int GetCoordinate(bool vertical) const { return vertical ? Y : X; }
        Coords WithCoordinate(bool vertical, int value) const
        {
            return vertical ? Coords{X, value} : Coords{value, Y};
        }
    };
    struct CoordRange
    {
        Coords Min, Max; // both inclusive
    };

    KDTree() = default;
    KDTree(const Rect& area, int depth) { Construct(area, depth); }

    // Makes 2^`depth` cells. `depth` must be even, so that columns and rows are halved equally often.
    void Construct(const Rect& area, int depth);
    // Points outside belong to the nearest cell.
    KDTreeCell& GetCellByPoint(glm::vec2 point) override { return _root->GetCellByPoint(point); }

    int NumCols() const { return int(_cells.size()); }
    int NumRows() const { return _cells.empty() ? 0 : int(_cells.front().size()); }
    KDTreeCell& Cell(int column, int row) const { return *_cells[size_t(column)][size_t(row)]; }
    const std::vector<std::vector<KDTreeCell*>>& Cells() const { return _cells; } // [column][row]
    const IKDTreeNode& Root() const { return *_root; }

    void SetPopulationDirty() { _isPopulationDirty = true; }
    bool IsPopulationDirty() const { return _isPopulationDirty; }
    void UpdatePopulationDensities();

    int Population() const override { return _population; }
    void SetPopulation(int population) override { _population = population; }
    float CachedPopulationDensity() const override { return _density; }
    void SetCachedPopulationDensity(float density) override { _density = density; }
    int DepthLevel() const override { return _depth; }

private:
    std::unique_ptr<IKDTreeNode> Build(IKDTreeNode& parent, const Rect& area, int level,
                                       const CoordRange& range);

    std::unique_ptr<IKDTreeNode> _root;
    std::vector<std::vector<KDTreeCell*>> _cells;
    std::vector<float> _blurredColumns; // scratch buffer, reused
    int _depth = 0;
    int _population = 0;
    float _density = 0;
    bool _isPopulationDirty = false;
};

// Keeps the sums in its ancestors up to date.
class AKDTreeNonRootNode : public IKDTreeNode
{
public:
    AKDTreeNonRootNode(IKDTreeNode& parent, int depthLevel) : Parent(parent), _depthLevel(depthLevel) {}

    int Population() const override { return _population; }
    void SetPopulation(int population) override
    {
        Parent.SetPopulation(Parent.Population() + population - _population);
        _population = population;
    }
    float CachedPopulationDensity() const override { return _density; }
    void SetCachedPopulationDensity(float density) override
    {
        Parent.SetCachedPopulationDensity(Parent.CachedPopulationDensity() + density - _density);
        _density = density;
    }
    int DepthLevel() const override { return _depthLevel; }

    IKDTreeNode& Parent;

private:
    int _depthLevel;
    int _population = 0;
    float _density = 0;
};

class KDTreeInnerNode : public AKDTreeNonRootNode
{
public:
    using AKDTreeNonRootNode::AKDTreeNonRootNode;

    KDTreeCell& GetCellByPoint(glm::vec2 point) override
    {
        const bool isInFirst = (IsVerticalSplit ? point.y : point.x) <= SplitValue;
        return (isInFirst ? FirstChild : SecondChild)->GetCellByPoint(point);
    }

    std::unique_ptr<IKDTreeNode> FirstChild, SecondChild; // lower or left, upper or right
    bool IsVerticalSplit = false;                         // the children lie one above the other
    float SplitValue = 0;
};

class KDTreeCell : public AKDTreeNonRootNode
{
public:
    KDTreeCell(IKDTreeNode& parent, const Rect& bounds, KDTree::Coords coords)
        : AKDTreeNonRootNode(parent, 0), Bounds(bounds), X(coords.X), Y(coords.Y)
    {
    }
    KDTreeCell& GetCellByPoint(glm::vec2) override { return *this; }

    const Rect Bounds;
    const int X, Y; // column and row
};

} // namespace game
