#pragma once

#include <typeinfo>
#include <vector>

#include "engine/core/Any.h"
#include "framework/core/Engine.h"

// Finds a value by its type in a list of mixed parameters.
namespace velk
{

// The first parameter that is a T, or of a class derived from it. Null when there is none.
template <class T>
T* TryGetParam(const std::vector<Any>& args)
{
    for (const Any& arg : args)
    {
        if (T* value = arg.TryGet<T>())
            return value;
    }
    return nullptr;
}

// The first parameter whose class is T itself.
template <class T>
T* TryGetExactParam(const std::vector<Any>& args)
{
    for (const Any& arg : args)
    {
        T* value = arg.TryGet<T>();
        if (value && typeid(*value) == typeid(T))
            return value;
    }
    return nullptr;
}

} // namespace velk
