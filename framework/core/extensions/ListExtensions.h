#pragma once

#include <algorithm>
#include <ranges>
#include <utility>
#include <vector>

#include "engine/base/Errors.h"
#include "engine/base/Random.h"
#include "framework/core/Engine.h"

// Random draws come from the engine's generator. An empty list gives the default item.
namespace velk
{

template <std::ranges::random_access_range List>
std::ranges::range_value_t<List> RandomFromList(const List& list)
{
    const auto count = static_cast<int>(std::ranges::size(list));
    return count == 0 ? std::ranges::range_value_t<List>()
                      : std::ranges::begin(list)[random::Range(0, count)];
}

// Up to `number` items from different positions, in the order drawn.
template <std::ranges::random_access_range List>
std::vector<std::ranges::range_value_t<List>> RandomFromList(const List& list, int number)
{
    const auto count = static_cast<int>(std::ranges::size(list));
    std::vector<std::ranges::range_value_t<List>> drawn;
    std::vector<bool> isTaken(static_cast<size_t>(count));
    const int wanted = std::min(number, count);
    while (static_cast<int>(drawn.size()) < wanted)
    {
        const int index = random::Range(0, count);
        if (isTaken[static_cast<size_t>(index)])
            continue;
        isTaken[static_cast<size_t>(index)] = true;
        drawn.push_back(std::ranges::begin(list)[index]);
    }
    return drawn;
}

template <std::ranges::random_access_range List>
auto SelectRandom(const List& list)
{
    return RandomFromList(list);
}

template <std::ranges::random_access_range List>
auto SelectRandom(const List& list, int number)
{
    return RandomFromList(list, number);
}

// Draws an item and removes the first one equal to it from the list.
template <class T>
T PickRandom(std::vector<T>& list)
{
    T item = RandomFromList(list);
    const auto found = std::ranges::find(list, item);
    if (found != list.end())
        list.erase(found);
    return item;
}

template <class T>
std::vector<T> PickRandom(std::vector<T>& list, int number)
{
    std::vector<T> picked;
    while (!list.empty() && static_cast<int>(picked.size()) < number)
        picked.push_back(PickRandom(list));
    return picked;
}

// Returns a new list in random order; the source stays unchanged.
template <class T>
std::vector<T> Shuffle(const std::vector<T>& list)
{
    LibraryRandom generator;
    std::vector<std::pair<int, size_t>> order;
    for (size_t i = 0; i < list.size(); ++i)
        order.emplace_back(generator.Next(), i);
    std::ranges::sort(order);
    std::vector<T> shuffled;
    for (const auto& [key, index] : order)
        shuffled.push_back(list[index]);
    return shuffled;
}

template <class T>
std::vector<T>& Swap(std::vector<T>& list, int indexA, int indexB)
{
    std::swap(list.at(static_cast<size_t>(indexA)), list.at(static_cast<size_t>(indexB)));
    return list;
}

template <class T>
std::vector<T> RemoveAt(std::vector<T> array, int index)
{
    if (index < 0 || index >= static_cast<int>(array.size()))
        throw ArgumentOutOfRange("index", std::to_string(index));
    array.erase(array.begin() + index);
    return array;
}

// Returns -1 if no item satisfies the predicate.
template <std::ranges::input_range List, class Predicate>
int IndexOf(const List& list, Predicate predicate)
{
    int index = 0;
    for (const auto& item : list)
    {
        if (predicate(item))
            return index;
        ++index;
    }
    return -1;
}

template <std::ranges::input_range List, class Action>
void ForEachWithindex(List&& list, Action action)
{
    int index = 0;
    for (auto&& item : list)
        action(item, index++);
}

// The items cast to Target as they are reached. Null stays null; an item that isn't a Target throws.
template <class Target, class T>
auto ForAll(const std::vector<T>& list)
{
    return list | std::views::transform([](const T& item) -> Target* {
               auto* object = &*item;
               auto* target = dynamic_cast<Target*>(object);
               if (object && !target)
                   throw InvalidCast("Specified cast is not valid");
               return target;
           });
}

// Removes the items of the second list, and every null, from the first, and returns how many were removed. If
// the second list is shorter, each of its items removes one match, otherwise all matches. If it is empty,
// nothing is removed.
template <class T>
int RemoveUnion(std::vector<T>& source, const std::vector<T>& itemsToRemove)
{
    if (source.empty() || itemsToRemove.empty())
        return 0;
    std::vector<bool> isRemoved(source.size());
    const bool removesAll = itemsToRemove.size() >= source.size();
    for (const T& item : itemsToRemove)
    {
        for (size_t i = 0; i < source.size(); ++i)
        {
            if (isRemoved[i] || !(source[i] == item))
                continue;
            isRemoved[i] = true;
            if (!removesAll)
                break;
        }
    }
    size_t index = 0;
    const auto isGone = [&](const T& item) {
        if constexpr (requires { item == nullptr; })
            return isRemoved[index++] || item == nullptr;
        else
            return static_cast<bool>(isRemoved[index++]);
    };
    return static_cast<int>(std::erase_if(source, isGone));
}

// Calls each callback that is set, in order.
template <class Callback>
void InvokeAll(const std::vector<Callback>& actions)
{
    for (const Callback& action : actions)
    {
        if (action)
            action();
    }
}

} // namespace velk
