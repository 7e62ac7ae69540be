#pragma once

#include <vector>

#include "engine/core/Component.h"
#include "engine/ui/ScrollView.h"

namespace engine
{

class RecyclingList;

// One visible row. Its object is reused for other rows made from the same template.
class ListCell : public Component
{
public:
    static void Describe(TypeBuilder<ListCell>& type);

    int DataIndex() const { return _dataIndex; } // -1 while parked
    // Draws the data again; called by `RecyclingList::RefreshCells`.
    virtual void RefreshCellView() {}

private:
    friend class RecyclingList;
    int _dataIndex = -1;
    int _lastDataIndex = -1; // also while parked
    Ref<const SceneObject> _template;
};

// Provides the rows.
class IListSource
{
public:
    virtual ~IListSource() = default;
    virtual int GetNumberOfCells(RecyclingList& list) = 0;
    virtual float GetCellViewSize(RecyclingList& list, int dataIndex) = 0;
    // Must take a cell from `list.GetCell(template)` and fill it.
    virtual ListCell* GetCellView(RecyclingList& list, int dataIndex) = 0;
};

// A long list that has objects only for the rows in view. Sits next to a ScrollView and uses its content.
class RecyclingList : public Component
{
public:
    static void Describe(TypeBuilder<RecyclingList>& type);

    IListSource* Source() const { return _source; }
    void SetSource(IListSource* source);

    // A parked cell of that template, or a new copy.
    ListCell* GetCell(const SceneObject& cellTemplate);

    // Leaves the visible cell of a removed row where it is and doesn't reuse it: for callers that make it
    // disappear in their own way. Call this before `ReloadData`.
    void Release(ListCell& cell);

    // Asks the source for everything again. The visible cells exist when this returns.
    void ReloadData(float normalizedPosition = 0.f);
    // Redraws the visible cells.
    void RefreshCells();
    const std::vector<Ref<ListCell>>& VisibleCells() const { return _visible; }
    ListCell* CellAt(int dataIndex) const;

    float ScrollPosition() const; // canvas units from the start
    void SetScrollPosition(float position);
    float ScrollSize() const;               // the largest position
    float NormalizedScrollPosition() const; // 0 the start, 1 the end
    void SetNormalizedScrollPosition(float position);
    void JumpTo(int dataIndex);

    ScrollView& Scroller() const;
    float Spacing() const { return _spacing; } // between two rows

    void OnLateFrame() override;

private:
    bool IsVertical() const;
    int Along() const { return IsVertical() ? 1 : 0; }
    void ShowVisible();
    void Place(ListCell& cell, float start) const;
    void Park(ListCell& cell);

    Ref<IListSource> _source;
    float _spacing = 0.f;
    float _paddingBefore = 0.f, _paddingAfter = 0.f;
    std::vector<float> _ends; // of each row, spacing included
    std::vector<Ref<ListCell>> _visible;
    std::vector<Ref<ListCell>> _parked;
    float _shownPosition = -1.f, _shownRoom = -1.f;
    bool _showing = false;
};

} // namespace engine
