#pragma once

#include <algorithm>
#include <compare>
#include <vector>

#include "engine/base/Errors.h"
#include "framework/core/Engine.h"

namespace velk
{

// A list sorted by `Compare` as items are added. Equal items keep the order in which they were added.
template <class T>
class APriorityList
{
public:
    using value_type = T;
    using const_iterator = typename std::vector<T>::const_iterator;

    virtual ~APriorityList() = default;

    void Add(T item)
    {
        const auto isAfterItem = [&](const T& other) { return Compare(item, other) < 0; };
        const auto position = std::ranges::find_if(_items, isAfterItem);
        _items.insert(position, std::move(item));
    }
    template <class Items>
    void AddRange(const Items& items)
    {
        for (const T& item : items)
            Add(item);
    }
    // Would break the order.
    [[noreturn]] void Insert(int, const T&) { throw Error("Insert not allowed in PriorityList!"); }
    template <class Items>
    [[noreturn]] void InsertRange(int, const Items&)
    {
        throw Error("Insert not allowed in PriorityList!");
    }

    bool Remove(const T& item)
    {
        const auto found = std::ranges::find(_items, item);
        if (found == _items.end())
            return false;
        _items.erase(found);
        return true;
    }
    void RemoveAt(int index)
    {
        if (index < 0 || index >= Count())
            throw ArgumentOutOfRange("index", std::to_string(index));
        _items.erase(_items.begin() + index);
    }
    void Clear() { _items.clear(); }

    int Count() const { return static_cast<int>(_items.size()); }
    const T& operator[](int index) const { return _items.at(static_cast<size_t>(index)); }
    const_iterator begin() const { return _items.begin(); }
    const_iterator end() const { return _items.end(); }

protected:
    // Negative if item1 comes before item2.
    virtual int Compare(const T& item1, const T& item2) const = 0;

    std::vector<T> _items;
};

// Sorted by the items' own order.
template <class T>
class PriorityList : public APriorityList<T>
{
protected:
    int Compare(const T& item1, const T& item2) const override
    {
        const auto order = item1 <=> item2;
        return order < 0 ? -1 : order > 0 ? 1 : 0;
    }
};

// For short use within one frame: the next such list reuses its memory.
template <class T>
class TempPriorityList : public PriorityList<T>
{
public:
    TempPriorityList()
    {
        if (!Pool.empty())
        {
            this->_items = std::move(Pool.back());
            Pool.pop_back();
        }
    }
    template <class Items>
    explicit TempPriorityList(const Items& items) : TempPriorityList()
    {
        this->AddRange(items);
    }
    ~TempPriorityList() override
    {
        this->_items.clear();
        if (Pool.size() < MaxPooled && this->_items.capacity() <= MaxCount)
            Pool.push_back(std::move(this->_items));
    }
    TempPriorityList(const TempPriorityList&) = delete;
    TempPriorityList& operator=(const TempPriorityList&) = delete;

private:
    static constexpr size_t MaxPooled = 10;
    static constexpr size_t MaxCount = 254; // larger lists aren't pooled, to free their memory
    static inline std::vector<std::vector<T>> Pool;
};

class IIntPriorityItem
{
public:
    virtual ~IIntPriorityItem() = default;
    virtual int ItemPriority() const = 0;
};

// Low priorities first. Holds pointers or references to `IIntPriorityItem`s.
template <class T>
class IntPriorityList : public APriorityList<T>
{
protected:
    int Compare(const T& item1, const T& item2) const override
    {
        const int priority1 = item1->ItemPriority();
        const int priority2 = item2->ItemPriority();
        return priority1 < priority2 ? -1 : priority1 > priority2 ? 1 : 0;
    }
};

} // namespace velk
