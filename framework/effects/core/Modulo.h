#pragma once

#include <cmath>

namespace velk
{

constexpr float ModuloTolerance = 0.00001f;

// The remainder for ranges that include their end: a whole multiple of the operator gives the operator, and
// only 0 gives 0.
inline float Modulo(float number, float moduloOperator)
{
    if (number == 0 || moduloOperator == 0)
        return 0;
    const float remainder = std::fmod(number, moduloOperator);
    return remainder == 0 || remainder + ModuloTolerance >= moduloOperator ? moduloOperator : remainder;
}

} // namespace velk
