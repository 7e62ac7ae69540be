#include "engine/draw/DistanceField.h"

#include <algorithm>
#include <cmath>

#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace engine::draw
{
namespace
{

constexpr float Far = 1e10f;

// Squared distances along one line: the lower envelope of the parabolas above each pixel.
class LineTransform
{
public:
    explicit LineTransform(int longest)
        : _values(size_t(longest)), _centers(size_t(longest)), _borders(size_t(longest) + 1)
    {
    }

    void Run(float* line, int length, int stride)
    {
        for (int i = 0; i < length; ++i)
            _values[size_t(i)] = line[i * stride];
        int hull = 0;
        _centers[0] = 0;
        _borders[0] = -Far;
        _borders[1] = Far;
        for (int i = 1; i < length; ++i)
        {
            float border = Crossing(i, _centers[size_t(hull)]);
            while (border <= _borders[size_t(hull)])
                border = Crossing(i, _centers[size_t(--hull)]);
            ++hull;
            _centers[size_t(hull)] = i;
            _borders[size_t(hull)] = border;
            _borders[size_t(hull) + 1] = Far;
        }
        for (int i = 0, at = 0; i < length; ++i)
        {
            while (_borders[size_t(at) + 1] < float(i))
                ++at;
            const int center = _centers[size_t(at)];
            line[i * stride] = float((i - center) * (i - center)) + _values[size_t(center)];
        }
    }

private:
    float Crossing(int a, int b) const
    {
        return (_values[size_t(a)] - _values[size_t(b)] + float(a * a - b * b)) / float(2 * (a - b));
    }

    std::vector<float> _values;
    std::vector<int> _centers;
    std::vector<float> _borders;
};

// Squared distances to the nearest pixel that isn't inside: rough, but not misled by edges hidden where parts
// of a shape overlap.
std::vector<float> DepthsInside(glm::ivec2 size, const std::vector<uint8_t>& coverage)
{
    std::vector<float> grid(coverage.size());
    for (size_t i = 0; i < coverage.size(); ++i)
    {
        const float depth = std::max(float(coverage[i]) / 255.f - 0.5f, 0.f);
        grid[i] = coverage[i] == 255 ? Far : depth * depth;
    }
    LineTransform transform(std::max(size.x, size.y));
    for (int x = 0; x < size.x; ++x)
        transform.Run(grid.data() + x, size.y, size.x);
    for (int y = 0; y < size.y; ++y)
        transform.Run(grid.data() + y * size.x, size.x, 1);
    return grid;
}

// Squared distances to the edge, up to `spread`. Exact, so that wide outlines are as round as they should be.
std::vector<float> DistancesToEdge(glm::ivec2 size, const std::vector<EdgePiece>& edge, int spread)
{
    std::vector<float> grid(size_t(size.x) * size_t(size.y), float(spread * spread));
    for (const EdgePiece& piece : edge)
    {
        const glm::vec2 along = piece.End - piece.Start;
        const float length = glm::dot(along, along);
        const float scale = length > 0.f ? 1.f / length : 0.f;
        const glm::ivec2 from =
            glm::max(glm::ivec2(glm::min(piece.Start, piece.End)) - spread, glm::ivec2(0));
        const glm::ivec2 to = glm::min(glm::ivec2(glm::max(piece.Start, piece.End)) + spread + 1, size);
        for (int y = from.y; y < to.y; ++y)
            for (int x = from.x; x < to.x; ++x)
            {
                const float dx = float(x) + 0.5f - piece.Start.x, dy = float(y) + 0.5f - piece.Start.y;
                const float t = std::clamp((dx * along.x + dy * along.y) * scale, 0.f, 1.f);
                const float restX = dx - along.x * t, restY = dy - along.y * t;
                float& nearest = grid[size_t(y * size.x + x)];
                nearest = std::min(nearest, restX * restX + restY * restY);
            }
    }
    return grid;
}

} // namespace

DistanceField MakeDistanceField(glm::ivec2 size, const std::vector<uint8_t>& coverage,
                                const std::vector<EdgePiece>& edge, int spread)
{
    const std::vector<float> depths = DepthsInside(size, coverage);
    const std::vector<float> distances = DistancesToEdge(size, edge, spread);
    DistanceField field{size, std::vector<uint8_t>(coverage.size())};
    for (size_t i = 0; i < coverage.size(); ++i)
    {
        float distance = std::sqrt(distances[i]);
        if (coverage[i] >= 128)
        {
            // An edge that is much nearer than the pixels say is one that the shape hides.
            const float depth = std::sqrt(depths[i]);
            distance = depth - distance > 1.f ? -depth : -distance;
        }
        field.Values[i] = uint8_t(std::clamp(128.f - distance / float(spread) * 127.f, 0.f, 255.f));
    }
    return field;
}

} // namespace engine::draw
