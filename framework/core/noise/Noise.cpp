#include "framework/core/noise/Noise.h"

#include "engine/base/PerlinNoise.h"

namespace velk
{
namespace
{

constexpr double F3 = 1. / 3;
constexpr double G3 = 1. / 6;

struct Corner
{
    int X, Y, Z;
};

constexpr Corner Grad3[] = {{1, 1, 0},  {-1, 1, 0},  {1, -1, 0}, {-1, -1, 0}, {1, 0, 1},  {-1, 0, 1},
                            {1, 0, -1}, {-1, 0, -1}, {0, 1, 1},  {0, -1, 1},  {0, 1, -1}, {0, -1, -1}};

// Negative whole numbers come out one too low: -2.0 gives -3.
int FastFloor(double value)
{
    const int truncated = static_cast<int>(value);
    return value < 0 ? truncated - 1 : truncated;
}

// The second and third corner of the simplex that the point lies in.
std::pair<Corner, Corner> MiddleCorners(double x, double y, double z)
{
    if (x >= y)
    {
        if (y >= z)
            return {{1, 0, 0}, {1, 1, 0}};
        if (x >= z)
            return {{1, 0, 0}, {1, 0, 1}};
        return {{0, 0, 1}, {1, 0, 1}};
    }
    if (y < z)
        return {{0, 0, 1}, {0, 1, 1}};
    if (x < z)
        return {{0, 1, 0}, {0, 1, 1}};
    return {{0, 1, 0}, {1, 1, 0}};
}

} // namespace

void Noise::Randomize(int seed)
{
    const auto bits = static_cast<uint32_t>(seed);
    const auto key = static_cast<uint8_t>(bits ^ bits >> 8 ^ bits >> 16 ^ bits >> 24);
    for (size_t i = 0; i < RandomSize; ++i)
        _random[i] = _random[i + RandomSize] = PerlinPermutation[i] ^ key;
}

float Noise::Evaluate(double x, double y, double z) const
{
    const double skew = (x + y + z) * F3;
    const int i = FastFloor(x + skew);
    const int j = FastFloor(y + skew);
    const int k = FastFloor(z + skew);
    const double unskew = (i + j + k) * G3;
    const double x0 = x - (i - unskew);
    const double y0 = y - (j - unskew);
    const double z0 = z - (k - unskew);

    const auto contribution = [&](Corner corner, double shift) {
        const double dx = x0 - corner.X + shift;
        const double dy = y0 - corner.Y + shift;
        const double dz = z0 - corner.Z + shift;
        const double reach = 0.6 - dx * dx - dy * dy - dz * dz;
        if (reach <= 0)
            return 0.;
        constexpr int Mask = static_cast<int>(RandomSize) - 1;
        const auto at = [this](int index) { return _random[static_cast<size_t>(index)]; };
        const int hash = at((i & Mask) + corner.X + at((j & Mask) + corner.Y + at((k & Mask) + corner.Z)));
        const auto& gradient = Grad3[hash % 12];
        return reach * reach * reach * reach * (gradient.X * dx + gradient.Y * dy + gradient.Z * dz);
    };
    const auto [second, third] = MiddleCorners(x0, y0, z0);
    const double sum = contribution({0, 0, 0}, 0) + contribution(second, G3) + contribution(third, 2 * G3) +
                       contribution({1, 1, 1}, 3 * G3);
    return static_cast<float>(sum) * 32;
}

} // namespace velk
