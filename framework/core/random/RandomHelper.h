#pragma once

#include <algorithm>
#include <cstdint>
#include <memory>
#include <ranges>
#include <span>
#include <vector>

#include <glm/vec3.hpp>

#include "engine/base/Errors.h"
#include "framework/core/random/IRandom.h"
#include "framework/core/random/RandomIndices.h"

namespace velk
{

// Random picks, shuffles and distributions. Without a generator they draw from the shared one.
namespace RandomHelper
{

// The shared generator: the engine's until another one is set. Null restores the engine's.
IRandom& GlobalRng();
void SetGlobalRng(std::shared_ptr<IRandom> rng);
inline IRandom& GlobalRNGIfNull(IRandom* rng)
{
    return rng ? *rng : GlobalRng();
}

// These draw from a separate library generator and never reach `max`.
int64_t RandomRange(int64_t min, int64_t max);
int RandomRange(int min, int max);

class IWeightedItem
{
public:
    virtual ~IWeightedItem() = default;
    virtual float Weight() const = 0;
};

// Items with zero weight are picked only if there are no others. -1 if there are no weights at all.
int RandomWeighted(std::span<const float> weights, IRandom* rng = nullptr);

// For items, pointers or references to items that have a Weight(). 0 for an empty list.
template <std::ranges::random_access_range List>
int RandomWeightedIndex(const List& items, IRandom* rng = nullptr)
{
    const auto weightOf = [](const auto& item) -> float {
        if constexpr (requires { item.Weight(); })
            return item.Weight();
        else
            return item->Weight();
    };
    std::vector<float> sums;
    float sum = 0;
    for (const auto& item : items)
        sums.push_back(sum += weightOf(item));
    if (sums.empty())
        return 0;
    const float drawn = GlobalRNGIfNull(rng).NextFloat(0, sum);
    const auto found = std::ranges::find_if(sums, [&](float upTo) { return drawn < upTo; });
    return static_cast<int>(std::min(found, sums.end() - 1) - sums.begin());
}

template <std::ranges::random_access_range List>
std::ranges::range_value_t<List> RandomWeightedItem(const List& items, IRandom* rng = nullptr)
{
    return std::ranges::empty(items) ? std::ranges::range_value_t<List>()
                                     : std::ranges::begin(items)[RandomWeightedIndex(items, rng)];
}

template <std::ranges::random_access_range List>
std::ranges::range_value_t<List> RandomItem(const List& items, IRandom* rng = nullptr)
{
    const auto count = static_cast<int>(std::ranges::size(items));
    return count == 0 ? std::ranges::range_value_t<List>()
                      : std::ranges::begin(items)[GlobalRNGIfNull(rng).NextInt(0, count)];
}

// Removes the item from the list. Returns false if the list is empty.
template <class T>
bool TryPopRandomItem(std::vector<T>& list, T& item, IRandom* rng = nullptr)
{
    item = T();
    if (list.empty())
        return false;
    const auto at = list.begin() + GlobalRNGIfNull(rng).NextInt(0, static_cast<int>(list.size()));
    item = std::move(*at);
    list.erase(at);
    return true;
}

template <class T>
void ShuffleList(std::vector<T>& list, IRandom* rng = nullptr)
{
    if (list.size() < 2)
        return;
    for (auto i = static_cast<int>(list.size()) - 1; i >= 0; --i)
        std::swap(list[static_cast<size_t>(i)],
                  list[static_cast<size_t>(GlobalRNGIfNull(rng).NextInt(i + 1))]);
}

inline RandomIndexEnumerable RandomIndexEnumerate(int length, IRandom* rng = nullptr)
{
    return {length, GlobalRNGIfNull(rng)};
}

inline RandomUshortIndexEnumerable RandomUshortIndexEnumerate(uint16_t length, IRandom* rng = nullptr)
{
    return {length, GlobalRNGIfNull(rng)};
}

inline RandomIndexEnumerator GetRandomIndexEnumerator(uint16_t length)
{
    return {length, GlobalRng()};
}

inline RandomUshortIndexEnumerator GetRandomUshortIndexEnumerator(uint16_t length)
{
    return {length, GlobalRng()};
}

// The list's items in random order, drawn as they are asked for. The list must outlive the loop.
template <class T>
auto RandomItemEnumerate(const std::vector<T>& list, IRandom* rng = nullptr)
{
    struct Items
    {
        struct Iterator : RandomIndexEnumerable::Iterator
        {
            const std::vector<T>* List;
            const T& operator*() const
            {
                return (*List)[static_cast<size_t>(RandomIndexEnumerable::Iterator::operator*())];
            }
        };
        Iterator begin() const { return {Indices.begin(), List}; }
        std::default_sentinel_t end() const { return {}; }

        RandomIndexEnumerable Indices;
        const std::vector<T>* List;
    };
    return Items{RandomIndexEnumerate(static_cast<int>(list.size()), rng), &list};
}

// `count` items from different positions in [startIndex, endIndex); -1 is the end of the list. Throws
// ArgumentError if there are too few.
template <class T>
std::vector<T> RandomItems(const std::vector<T>& list, int count, int startIndex = 0, int endIndex = -1,
                           IRandom* rng = nullptr)
{
    const int size = static_cast<int>(list.size());
    const int end = endIndex == -1 ? size : endIndex;
    if (count < 0 || startIndex < 0 || end > size || startIndex > end || end - startIndex < count)
        throw ArgumentError("Value does not fall within the expected range.");
    std::vector<T> items;
    RandomIndexEnumerator indices(end - startIndex, GlobalRNGIfNull(rng));
    while (static_cast<int>(items.size()) < count && indices.MoveNext())
        items.push_back(list[static_cast<size_t>(startIndex + indices.Current())]);
    return items;
}

// The same, written into `destArray` from `destStartIndex` on. There must not be more room than items to
// choose from.
template <class T>
void RandomItems(const std::vector<T>& list, int count, std::span<T> destArray, int destStartIndex,
                 int sourceStartIndex = 0, int sourceEndIndex = -1, IRandom* rng = nullptr)
{
    const int room = static_cast<int>(destArray.size()) - destStartIndex;
    const int sourceEnd = sourceEndIndex == -1 ? static_cast<int>(list.size()) : sourceEndIndex;
    if (destStartIndex < 0 || room < count || room > sourceEnd - sourceStartIndex)
        throw ArgumentError("Value does not fall within the expected range.");
    std::ranges::move(RandomItems(list, count, sourceStartIndex, sourceEndIndex, rng),
                      destArray.begin() + destStartIndex);
}

// Different numbers from [minValue, maxValue): sorted, or in the order drawn.
std::vector<int> RandomSortedUniqueRangedArray(int arrayLength, int minValue, int maxValue,
                                               IRandom* rng = nullptr);
std::vector<int> OptimizedUniqueRangedArray(int arrayLength, int minValue, int maxValue,
                                            IRandom* rng = nullptr);

// `value` split into random shares.
std::vector<int> RandomValueDistribution(int value, int bucketCount, IRandom* rng = nullptr);

// Normally distributed around `mu`.
float NextGaussian(IRandom& rng, float mu = 0, float sigma = 1);
float NextGaussian(float mu = 0, float sigma = 1);
void NextSphericalRandom(glm::vec3& point); // on the unit sphere

} // namespace RandomHelper
} // namespace velk
