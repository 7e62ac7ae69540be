#pragma once

#include <compare>
#include <concepts>
#include <limits>
#include <type_traits>

#include "framework/core/Engine.h"

namespace velk
{

// Arithmetic that never fails: whole numbers wrap around, and divided by zero they give 0.
template <class T>
struct OperatorBundle
{
    static constexpr T Zero = 0, One = 1;

    static T Add(T a, T b)
    {
        return Wrap([](auto x, auto y) { return x + y; }, a, b);
    }
    static T Subtract(T a, T b)
    {
        return Wrap([](auto x, auto y) { return x - y; }, a, b);
    }
    static T Multiply(T a, T b)
    {
        return Wrap([](auto x, auto y) { return x * y; }, a, b);
    }
    static T Divide(T a, T b)
    {
        if constexpr (std::integral<T>)
        {
            if (b == 0)
                return 0;
            if (b == -1)
                return Subtract(0, a);
        }
        return a / b;
    }

    static bool Equals(T a, T b) { return a == b; }
    // -1, 0 or 1. NaN is below every number and equals itself.
    static int CompareTo(T a, T b)
    {
        if (a < b || (a != a && b == b))
            return -1;
        return a > b || (b != b && a == a) ? 1 : 0;
    }

private:
    template <class Operation>
    static T Wrap(Operation operation, T a, T b)
    {
        if constexpr (std::integral<T>)
        {
            using U = std::make_unsigned_t<T>;
            return T(U(operation(U(a), U(b))));
        }
        else
            return operation(a, b);
    }
};

using IntOperatorBundle = OperatorBundle<int>;
using FloatOperatorBundle = OperatorBundle<float>;
using DoubleOperatorBundle = OperatorBundle<double>;

} // namespace velk
