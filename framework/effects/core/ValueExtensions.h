#pragma once

#include <string_view>

#include "engine/core/JsonSerializer.h"
#include "framework/core/Engine.h"

namespace velk
{

// The first run of digits: "level 12 of 30" is 12. 0 if there is none, or if it is too large.
int ExtractNumber(std::string_view text);
float ExtractDecimalNumber(std::string_view text); // also ends at a decimal point

// Adds the entries of `other`. Keys that `map` already has keep their values unless `sameKeyOverride` is set.
template <class Map>
void Merge(Map& map, const Map& other, bool sameKeyOverride)
{
    for (const auto& [key, value] : other)
        if (const auto [entry, isNew] = map.emplace(key, value); !isNew && sameKeyOverride)
            entry->second = value;
}

// Copies an object together with all objects that it refers to. Only described fields are copied.
template <class T>
Ref<T> DeepClone(const Ref<T>& object)
{
    Ref<T> copy;
    JsonSerializer serializer;
    serializer.Fill(copy, serializer.Write(object));
    return copy;
}

} // namespace velk
