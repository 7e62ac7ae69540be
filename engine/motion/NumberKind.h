#pragma once

#include <typeindex>

#include "engine/core/Any.h"

namespace engine
{

// The types whose values can be mixed: numbers, vectors, colours, rectangles. Each is up to four numbers.
class NumberKind
{
public:
    // Null for every other type.
    static const NumberKind* Find(std::type_index type);

    int Size;
    void (*Split)(const Any& value, double* numbers);
    void (*Join)(Any& value, const double* numbers); // in place if it already holds one
};

} // namespace engine
