#pragma once

#include <cmath>
#include <cstdlib>
#include <vector>

#include "engine/base/Errors.h"
#include "game/Framework.h"

namespace game
{

// Weights around a centre.
class Kernel2D
{
public:
    explicit Kernel2D(std::vector<std::vector<float>> weights) : _weights(std::move(weights))
    {
        if (_weights.size() % 2 == 0 || _weights.size() != _weights.front().size())
            throw ArgumentError("array must be square, with odd number of columns and rows");
    }

    int Radius() const { return int(_weights.size()) / 2; }
    float GetWeight(int xOffset, int yOffset) const
    {
        if (std::abs(xOffset) > Radius() || std::abs(yOffset) > Radius())
            return 0;
        return _weights[size_t(xOffset + Radius())][size_t(yOffset + Radius())];
    }

private:
    std::vector<std::vector<float>> _weights;
};

} // namespace game
