#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "framework/core/random/EngineRandom.h"

namespace velk
{

// Items with weights, for many draws from one set.
template <class T>
class BaseWeightedRandomBag
{
public:
    struct Entry
    {
        float AccumulatedWeight; // of this entry and all before it
        float Weight;
        T Item;

        bool operator==(const Entry&) const = default;
    };
    using ValueFilter = std::function<bool(const T&)>;
    using WeightGetter = std::function<float(const T&)>;

    int Count() const { return static_cast<int>(_entries.size()); }
    const std::vector<Entry>& Entries() const { return _entries; }

    void AddEntry(T item, float weight)
    {
        _accumulatedWeight += weight;
        _entries.push_back({_accumulatedWeight, weight, std::move(item)});
    }
    void AddEntries(const std::vector<T>& values, const WeightGetter& weightGetter,
                    const ValueFilter& filter = {})
    {
        for (const T& value : values)
        {
            if (!filter || filter(value))
                AddEntry(value, weightGetter(value));
        }
    }

    void RemoveEntry(const Entry& entry) { RemoveAt(std::ranges::find(_entries, entry)); }
    bool TryRemoveEntry(const T& item) { return RemoveAt(std::ranges::find(_entries, item, &Entry::Item)); }

protected:
    // `share` of the total weight, in [0, 1).
    template <class Real>
    bool Draw(Real share, bool removes, T& item)
    {
        const Real target = share * static_cast<Real>(_accumulatedWeight);
        const auto found =
            std::ranges::find_if(_entries, [&](const Entry& e) { return e.AccumulatedWeight >= target; });
        if (found == _entries.end())
        {
            item = T();
            return false;
        }
        item = found->Item;
        if (removes)
            RemoveAt(found);
        return true;
    }

private:
    bool RemoveAt(typename std::vector<Entry>::iterator at)
    {
        if (at == _entries.end())
            return false;
        _entries.erase(at);
        _accumulatedWeight = 0;
        for (Entry& entry : _entries)
            entry.AccumulatedWeight = _accumulatedWeight += entry.Weight;
        return true;
    }

    std::vector<Entry> _entries;
    float _accumulatedWeight = 0;
};

template <class T>
class WeightedRandomBag : public BaseWeightedRandomBag<T>
{
public:
    explicit WeightedRandomBag(std::shared_ptr<IRandom> generator = nullptr)
        : _randomGenerator(generator ? std::move(generator) : std::make_shared<EngineRandom>())
    {
    }

    // Makes an item from each source element. Elements that are null are skipped.
    template <class Source, class ValueGetter, class SourceWeight>
    static WeightedRandomBag GenerateFrom(const std::vector<Source>& values, ValueGetter valueGetter,
                                          SourceWeight weightGetter,
                                          const typename BaseWeightedRandomBag<T>::ValueFilter& filter = {},
                                          std::shared_ptr<IRandom> generator = nullptr)
    {
        WeightedRandomBag bag(std::move(generator));
        for (const Source& value : values)
        {
            if constexpr (requires { value == nullptr; })
                if (value == nullptr)
                    continue;
            T item = valueGetter(value);
            if (!filter || filter(item))
                bag.AddEntry(std::move(item), weightGetter(value));
        }
        return bag;
    }

    bool TryGetRandom(T& item) { return this->Draw(_randomGenerator->Next(), false, item); }
    bool TryGetRandomAndRemove(T& item) { return this->Draw(_randomGenerator->Next(), true, item); }
    // The default value for an empty bag.
    T GetRandom()
    {
        T item;
        TryGetRandom(item);
        return item;
    }
    T GetRandomAndRemove()
    {
        T item;
        TryGetRandomAndRemove(item);
        return item;
    }

private:
    std::shared_ptr<IRandom> _randomGenerator;
};

// An older kind of bag, each with its own library generator.
namespace utils
{

template <class T>
class WeightedRandomBag : public BaseWeightedRandomBag<T>
{
public:
    T GetRandom() { return Get(false); }
    T GetRandomAndRemove() { return Get(true); }

private:
    T Get(bool removes)
    {
        T item;
        this->Draw(_random.NextDouble(), removes, item);
        return item;
    }

    LibraryRandom _random;
};

} // namespace utils
} // namespace velk
