#pragma once

#include <type_traits>
#include <vector>

#include "framework/core/Engine.h"

// Builds new lists from others.
namespace velk::ArrayHelper
{

template <class T>
std::vector<T> ConcatArrays(std::vector<T> first, const std::vector<T>& second)
{
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

template <class T>
std::vector<T> AppendToArray(std::vector<T> array, std::type_identity_t<T> item)
{
    array.push_back(std::move(item));
    return array;
}

template <class T>
std::vector<T> PrependToArray(std::vector<T> array, std::type_identity_t<T> item)
{
    array.insert(array.begin(), std::move(item));
    return array;
}

} // namespace velk::ArrayHelper
